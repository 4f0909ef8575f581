/*
 * A map of editors without entries, so a lookup finds none here.
 */
import type { Editors } from '../../editors/editorChunks';

export const surveysEditors: Editors = {};
