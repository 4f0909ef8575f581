import { localize } from '@tovu/i18n';
import { Complaint } from '../../core/http/Complaint';
import { messagePort } from '../../core/http/messagePort';
import '../../core/http/texts';
import type { NoteRecord } from './NotesService';

interface NoteList {
  /** Those that were there before. */
  known: readonly NoteRecord[];
  /** The notes as the service has them now. Tells people when they don't come. */
  read: () => Promise<readonly NoteRecord[]>;
  write: (text: string) => Promise<Partial<NoteRecord> | null>;
}

/**
 * Adds a note, and never a second one like it, though answers may get lost. Resolves with whether the
 * service has confirmed it by itself, or the list had to be read for it.
 */
export function createNoteAdder() {
  /** They may have been added by a try that wasn't answered. */
  const tried = new Set<string>();

  return async (text: string, { known, read, write }: NoteList) => {
    const isThere = async () => {
      const ids = new Set(known.map(({ id }) => id));
      return (await read()).some((note) => !ids.has(note.id) && note.text.trim() === text.trim());
    };
    if (tried.has(text) && (await isThere())) return false;
    tried.add(text);
    const answer = await write(text);
    if (answer?.id !== undefined) return true;
    if (await isThere()) return false;
    const complaint = new Complaint(localize('core.serverError'));
    messagePort.error({ content: complaint.message });
    throw complaint;
  };
}
