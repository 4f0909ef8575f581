/*
 * Exports an empty set of editors for recruiting.
 */
import type { Editors } from '../../editors/editorChunks';

export const recruitingEditors: Editors = {};
