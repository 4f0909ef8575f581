/*
 * Exports an empty set of editors for places.
 */
import type { Editors } from '../../editors/editorChunks';

export const placesEditors: Editors = {};
