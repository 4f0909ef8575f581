/*
 * Registers the chat's texts, which other modules look up by paths such as
 * "navixAI.errors.internalServer". They import this module for that effect alone.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * Numbers in braces are places in the array given to `localize`: ["a.pdf", 5] turns `fileTooLarge`
 * into "**a.pdf** is larger than 5 MB."
 */
export const texts = addTexts({
  core: {
    deleteValueQuestion: 'Delete {0}?',
  },
  navixAI: {
    chatHistory: 'this conversation',
    clearConversation: 'Your whole conversation with the assistant will be deleted.',
    duplicateFilesAttached: '**{0}** is already attached.',
    tooManyFiles: 'You can attach up to {0} files.',
    fileTooLarge: '**{0}** is larger than {1} MB.',
    operationCancelled: 'Canceled',
    operationMayGoOn: 'This couldn’t be canceled. The assistant may continue with it.',
    pleaseConfirmAction: 'Confirm this to continue.',
    answerNotReceived: 'The answer didn’t arrive in full.',
    answerNotSent: 'Your answer couldn’t be sent.',
    errors: { internalServer: 'Something went wrong. Try again later.' },
    feedback: {
      successMessage: 'Thank you for your feedback.',
      errorMessage: 'Your feedback couldn’t be sent. Try again.',
    },
  },
});
