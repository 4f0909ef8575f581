import type { ComponentType } from 'react';

/** The addresses for a record's actions, by the action's id. */
export type LinksModel = Record<string, unknown>;

export interface NotesProps {
  linksModel?: LinksModel;
  onChangeLinksModel?: (linksModel: LinksModel) => void;
  isNotesReadOnly?: boolean;
}

/** Loads the button for a record's notes. As long as it isn't set, there is no button. */
export const notesSlot: {
  load?: () => Promise<{ default: ComponentType<NotesProps> }>;
} = {};
