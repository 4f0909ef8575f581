import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    loading: 'Loading',
    pageNotLoaded: 'This page didn’t load',
    reloadClient: 'There may be a new version. Reload to get it.',
    checkConnection: 'Check your connection, then try again.',
    fileUploadFailed: 'The file couldn’t be uploaded. Try again.',
    chooseFromMenu: 'Choose a page from the menu.',
    securityViolationContactSysAdmin:
      'You don’t have access to this page. Ask your administrator if you need it.',
    articleNotLoaded: 'The article couldn’t be loaded.',
    startFailed: 'Worvio couldn’t start',
    sessionEnded: {
      title: 'You’re signed out',
      text: 'Your session has ended, so nothing more can be loaded here. If signing in again doesn’t help, tell your administrator.',
      unsaved:
        'Your session has ended, so nothing more can be saved or loaded here. Copy what you typed, then sign in again.',
    },
    companySwitched: {
      title: 'This page can’t go on',
      text: 'You switched companies or signed in again in another tab, so nothing more can be saved or loaded here. Go on from the home page.',
    },
  },
  actions: {
    tryAgain: 'Try again',
    reloadPage: 'Reload the page',
    openHomePage: 'Open the home page',
    notNow: 'Not now',
    signInAgain: 'Sign in again',
  },
});
