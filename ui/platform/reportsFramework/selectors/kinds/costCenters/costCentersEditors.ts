/*
 * Exports an empty table of editors, with no components behind it.
 */
import type { Editors } from '../../editors/editorChunks';

export const costCentersEditors: Editors = {};
