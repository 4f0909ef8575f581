/*
 * Exports a map of accrual editors that has no entries.
 */
import type { Editors } from '../../editors/editorChunks';

export const accrualsEditors: Editors = {};
