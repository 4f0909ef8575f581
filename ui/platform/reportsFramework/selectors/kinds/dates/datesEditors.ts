import type { Editors } from '../../editors/editorChunks';

export const datesEditors: Editors = {};
