/*
 * Exports a typed set of editors that has no entries.
 */
import type { Editors } from '../../editors/editorChunks';

export const optionsEditors: Editors = {};
