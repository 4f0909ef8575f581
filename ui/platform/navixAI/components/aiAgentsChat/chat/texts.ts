import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    accept: 'Accept',
    Reject: 'Reject',
    deleteValueQuestion: 'Delete {0}?',
  },
  navixAI: {
    chatHistory: 'this conversation',
    clearConversation: 'All that you and the assistant have said to each other will be gone.',
    duplicateFilesAttached: '**{0}** is attached already.',
    tooManyFiles: 'No more than {0} files can be attached.',
    fileTooLarge: '**{0}** is larger than {1} MB.',
    operationCancelled: 'Operation cancelled',
    operationMayGoOn: 'This couldn’t be cancelled. The assistant may go on with it.',
    pleaseConfirmAction: 'Please confirm this.',
    answerNotSent: 'Your answer couldn’t be sent.',
    errors: { internalServer: 'Something went wrong. Try again later.' },
    feedback: {
      successMessage: 'Thank you for your feedback.',
      errorMessage: 'Your feedback couldn’t be sent. Try again.',
    },
  },
});
