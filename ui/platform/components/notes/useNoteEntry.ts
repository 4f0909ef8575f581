/*
 * Keeps the draft of a new note, from typing through validation to saving with onNoteAdd.
 */
import { useState } from 'react';
import type { useNotes } from './useNotes';

/** The state of a new note. Its text stays until the note is saved. */
export function useNoteEntry(
  { isAddingAllowed, isSaving, onNoteAdd }: ReturnType<typeof useNotes>,
  { onSaved, onChangeDirty }: { onSaved?: () => void; onChangeDirty?: (dirty: boolean) => void },
) {
  const [newNoteText, handleTextAreaChange] = useState('');
  const [displayErrors, setDisplayErrors] = useState(false);
  const [isFormValid, setIsFormValid] = useState(true);
  // A text of spaces counts as empty, but a valid text is sent untrimmed.
  const isValid = isAddingAllowed && isFormValid && newNoteText.trim() !== '';
  return {
    newNoteText,
    handleTextAreaChange,
    displayErrors,
    isAddDisabled: !isValid,
    handleFormChange(valid: boolean, dirty: boolean) {
      setIsFormValid(valid);
      onChangeDirty?.(dirty);
    },
    async handleNoteSave() {
      if (isSaving) return;
      if (!isValid) return setDisplayErrors(true);
      // onNoteAdd resolves with false on failure rather than throwing, so the draft survives for
      // another try.
      if (!(await onNoteAdd(newNoteText))) return;
      handleTextAreaChange('');
      onSaved?.();
    },
  };
}
export type NoteEntry = ReturnType<typeof useNoteEntry>;
