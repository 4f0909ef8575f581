/*
 * Registers the wording of the notes under keys such as `core.deleteNote`, for localize to find;
 * buildMessage puts the note's date at {0}.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: {
    addNote: 'New note',
    countedNotes: 'notes',
    defaultConfirmationToDeleteNote: 'The note from {0} will be deleted for everyone.',
    deleteNote: 'Delete note',
    noNotes: 'There are no notes yet.',
    notes: 'notes',
    removeNoteSuccess: 'The note from {0} was deleted.',
    titleOfDeleteNotePopup: 'Delete this note?',
    unread: 'unread',
  },
});
