import type { Editors } from '../../editors/editorChunks';

export const monthsEditors: Editors = {};
