import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useRef, useState } from 'react';
import { readRecords } from '../../core/collections/readRecords';
import { fDateUtc } from '../../core/dates/userDates';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useAsync } from '../../core/react/hooks/useAsync';
import { buildMessage } from '../../core/text/stringUtils';
import type { FormControlHandle } from '../formControls/control/FormControl';
import { Modal } from '../modals/Modal';
import type { NoteRecord, NotesListResponse } from './NotesService';
import './texts';

export interface NotesOwner {
  /** The owner's word; the service can allow it, too. */
  isAddingAllowed?: boolean;
  onGetNotes: () => Promise<NotesListResponse | NoteRecord[] | null>;
  onNoteDelete: (link: string, id: number) => Promise<unknown>;
  /** Gets the text, and the link of the list's answer. */
  onNoteSave: (text: string, addLink: string) => Promise<unknown>;
  /** Called when a note has come or gone. */
  onUpdateCounter?: () => void;
}

/** The notes on a record, and what can be done with them. */
export function useNotes(owner: NotesOwner) {
  const load = useEvent(owner.onGetNotes);
  const { data, isLoading, isError, error, refresh } = useAsync(useCallback(() => load(), [load]));
  const [notes, setNotes] = useState<readonly NoteRecord[]>([]);
  const [isSaving, setIsSaving] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const [successMessages, setSuccessMessages] = useState<readonly string[]>([]);
  const formRef = useRef<FormControlHandle>(null);

  const answer = Array.isArray(data) ? { notes: data } : data;
  const addLink = answer?._links?.add ?? '';
  useEffect(() => setNotes(readRecords(answer?.notes)), [answer?.notes]);

  return {
    notes,
    isLoading,
    isSaving,
    isDeleting,
    successMessages,
    formRef,
    isAddingAllowed: Boolean(owner.isAddingAllowed || addLink),
    /** A failure may come without a reason. */
    loadFailure: isError ? (error ?? {}) : undefined,
    reload: () => {
      refresh().catch(() => {});
    },
    handleSuccessDismiss: () => setSuccessMessages([]),

    async onNoteDelete(note: NoteRecord) {
      const link = note._links?.delete;
      const date = [fDateUtc(note.created_at)];
      setIsDeleting(true);
      setSuccessMessages([]);
      try {
        if (!link || !(await askToDelete(date))) return;
        await owner.onNoteDelete(link, note.id);
        setNotes((old) => old.filter(({ id }) => id !== note.id));
        setSuccessMessages([buildMessage(localize('core.removeNoteSuccess'), date)]);
        owner.onUpdateCounter?.();
      } catch (reason) {
        console.error(reason);
      } finally {
        setIsDeleting(false);
      }
    },

    /** Whether the note is saved. */
    async onNoteAdd(text: string) {
      setIsSaving(true);
      try {
        await owner.onNoteSave(text, addLink);
      } catch {
        // The person has heard of it.
        return false;
      } finally {
        setIsSaving(false);
      }
      await formRef.current?.markAsClean();
      owner.onUpdateCounter?.();
      return true;
    },
  };
}

const askToDelete = (date: readonly string[]) =>
  new Promise<boolean>((resolve) =>
    Modal.delete({
      title: localize('core.titleOfDeleteNotePopup'),
      content: buildMessage(localize('core.defaultConfirmationToDeleteNote'), date),
      onOk: () => resolve(true),
      onCancel: () => resolve(false),
    }),
  );
