import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: {
    addNote: 'New note',
    defaultConfirmationToDeleteNote: 'The note of {0} will be gone for everyone.',
    deleteNote: 'Delete note',
    noNotes: 'There are no notes yet.',
    notes: 'notes',
    removeNoteSuccess: 'The note of {0} is deleted.',
    titleOfDeleteNotePopup: 'Delete this note?',
    unread: 'unread',
  },
});
