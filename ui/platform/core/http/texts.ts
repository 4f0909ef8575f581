import { addTexts } from '../i18n/addTexts';

export const texts = addTexts({
  core: {
    connectionLost: 'The service can’t be reached. Check your connection, then try again.',
    serviceUnavailable: 'The service can’t be reached right now. Try again in a moment.',
    saveUnanswered:
      'The service didn’t answer, so this may or may not be saved. Check before you try again.',
    serverError: 'Something went wrong on our side. Try again in a moment.',
    requestId: 'request id',
    errorCode: 'code',
    sessionReplaced:
      'You signed in to another session in this browser, so this page has to reload. Unsaved changes will be lost.',
    sessionEnded: {
      title: 'You’re signed out',
      text: 'Your session has ended, so nothing more can be loaded here. If signing in again doesn’t help, tell your administrator.',
      unsaved:
        'Your session has ended, so nothing more can be saved or loaded here. Copy what you typed, then sign in again.',
    },
    companySwitched: {
      title: 'This page can’t continue',
      text: 'You switched companies or signed in again in another tab, so nothing more can be saved or loaded here. Continue from the home page.',
    },
  },
});
