/*
 * Shows the notes button in several states, and `Notes` with links that load or fail.
 */
import { useState } from 'react';
import { Notes } from './Notes';
import { NotesButton } from './NotesButton';
import type { LinksModel } from './notesSlot';

export const NotesButtons = () => (
  <div style={{ display: 'flex', gap: 16 }}>
    <NotesButton title="Notes" />
    <NotesButton title="Notes" counter={3} unread />
    <NotesButton title="Notes" counter={12} disabled />
  </div>
);

const PATH = '/ui/employees/1004/notes';

/** The notes on a colleague. Some are the user's own, and can be deleted. */
export function NotesOnSomebody() {
  // Kept in state because `Notes` reports a changed count through `onChangeLinksModel`; with a
  // fixed object the button would stay at 3.
  const [linksModel, setLinksModel] = useState<LinksModel>({
    notes: PATH,
    add_note: PATH,
    _counters: { notes: 3 },
  });
  return <Notes linksModel={linksModel} onChangeLinksModel={setLinksModel} />;
}

export const NotesThatDontCome = () => <Notes linksModel={{ notes: '/ui/employees/0/notes' }} />;
