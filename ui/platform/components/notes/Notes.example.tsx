import { NotesButton } from './NotesButton';

export const NotesButtons = () => (
  <div style={{ display: 'flex', gap: 16 }}>
    <NotesButton title="Notes" />
    <NotesButton title="Notes" counter={3} unread />
    <NotesButton title="Notes" counter={12} disabled />
  </div>
);
