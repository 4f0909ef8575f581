import type { ComponentType } from 'react';

/** The addresses for a record's actions, by the action's id. */
export type LinksModel = Record<string, unknown>;

export interface NotesProps {
  linksModel?: LinksModel;
  onChangeLinksModel?: (linksModel: LinksModel) => void;
  isNotesReadOnly?: boolean;
}

/** The function that loads the button for a record's notes. Without this function, there is no button. */
export const notesSlot: {
  load?: () => Promise<{ default: ComponentType<NotesProps> }>;
} = {};
