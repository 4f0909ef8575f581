import type { ComponentType } from 'react';

/** The addresses of what can be done with a record, by action. */
export type LinksModel = Record<string, unknown>;

export interface NotesProps {
  linksModel?: LinksModel;
  onChangeLinksModel?: (linksModel: LinksModel) => void;
  isNotesReadOnly?: boolean;
}

/** The button for a record's notes, filled in by the part that has them. Without it there is none. */
export const notesSlot: {
  load?: () => Promise<{ default: ComponentType<NotesProps> }>;
} = {};
