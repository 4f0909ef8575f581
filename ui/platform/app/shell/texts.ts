/*
 * Registers the shell's wording when the module is loaded. Files such as the push handler import
 * it for that effect alone, then read a text by group and name, as in
 * `localize('core.articleNotLoaded')`, so renaming a key affects those calls.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    loading: 'Loading',
    pageNotLoaded: 'This page couldn’t be loaded',
    reloadClient: 'There may be a new version. Reload to get it.',
    checkConnection: 'Check your connection, then try again.',
    fileUploadFailed: 'The file couldn’t be uploaded. Try again.',
    chooseFromMenu: 'Choose a page from the menu.',
    securityViolationContactSysAdmin:
      'You don’t have access to this page. Ask your administrator if you need it.',
    articleNotLoaded: 'The article couldn’t be loaded.',
    startFailed: 'Worvio couldn’t start',
  },
  actions: {
    tryAgain: 'Try again',
    reloadPage: 'Reload page',
    openHomePage: 'Open home page',
    notNow: 'Not now',
    signInAgain: 'Sign in again',
  },
});
