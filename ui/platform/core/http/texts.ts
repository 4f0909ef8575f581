import { addTexts } from '../i18n/addTexts';

export const texts = addTexts({
  core: {
    connectionLost: 'The service can’t be reached. Check your connection, then try again.',
    serviceUnavailable: 'The service can’t be reached right now. Try again in a moment.',
    saveUnanswered:
      'The service didn’t answer, so nobody knows whether this was saved. Check that before you try again.',
    serverError: 'Something went wrong on our side. Try again in a moment.',
    requestId: 'request id',
    errorCode: 'code',
    sessionReplaced:
      'You signed in to another session in this browser, so this page has to reload. Changes that you haven’t saved will be lost.',
  },
});
