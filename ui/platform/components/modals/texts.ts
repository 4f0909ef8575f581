/*
 * Hands the English texts of the dialogs to `addTexts` when the module loads, which is why other
 * modules import it without using a name from it. The path to a text is its key for `localize`,
 * such as `core.dialogs.titleCompleted`.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Callers hold the keys as plain strings, so a renamed key must be changed there, too. A name in
 * braces is a placeholder, not wording.
 */
export const texts = addTexts({
  core: {
    yes: 'Yes',
    no: 'No',
    done: 'Done',
    saving: 'Saving…',
    processing: 'Processing…',
    whoops: 'Note',
    alertTitleOhNo: 'That didn’t work',
    comingSoon: 'Coming soon',
    discardChanges: 'Discard your changes?',
    dialogs: { titleCompleted: 'All done' },
    positiveDirtyCheck: {
      saveConfirmation: 'You’ve changed what this report shows. Save the view?',
      title: 'Unsaved changes',
    },
    messageType: {
      inProgress: 'In progress',
      complete: 'Complete',
      warning: 'Warning',
      information: 'Information',
      error: 'Error',
    },
  },
  actions: {
    ok: 'OK',
    cancel: 'Cancel',
    save: 'Save',
    keepEditing: 'Keep editing',
    discard: 'Discard',
    delete: 'Delete',
  },
  modals: {
    autoCloseNote: 'This closes by itself when it’s done.',
    typeToConfirm: 'Type “{confirmationText}” to confirm',
    nonEditableText: 'This can’t be undone.',
    timeHasExpired: 'Your time is up.',
    secondUntilSignOut: 'second until you are signed out',
    secondsUntilSignOut: 'seconds until you are signed out',
  },
});
