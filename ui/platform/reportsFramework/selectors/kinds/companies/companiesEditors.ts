/*
 * Exports a map of company editors that has no entries.
 */
import type { Editors } from '../../editors/editorChunks';

export const companiesEditors: Editors = {};
