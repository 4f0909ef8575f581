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
  /** Whether the parent component allows adding notes. The service's response can allow it, too. */
  isAddingAllowed?: boolean;
  onGetNotes: () => Promise<NotesListResponse | NoteRecord[] | null>;
  onNoteDelete: (link: string, id: number) => Promise<unknown>;
  /** Called with the new note's text, and with the link for adding notes from the service's response. */
  onNoteSave: (text: string, addLink: string) => Promise<unknown>;
  /** Called after a note has been added or deleted. */
  onUpdateCounter?: () => void;
}

/** Loads the notes on a record, and provides functions for adding and deleting notes. */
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
    /** Why the notes couldn't be loaded. If the reason is unknown, this is an empty object. */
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

    /** Resolves with whether the note has been saved. */
    async onNoteAdd(text: string) {
      setIsSaving(true);
      try {
        await owner.onNoteSave(text, addLink);
      } catch {
        // Returns without a message, since the user has already seen the error.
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
