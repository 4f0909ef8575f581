import type { Editors } from '../../editors/editorChunks';

export const timeEditors: Editors = {};
