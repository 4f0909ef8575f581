/*
 * Holds the English texts for messages and toasts and hands them to `addTexts` when the module is
 * loaded, so importing it for that effect is enough.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * The nesting forms the key, as in `core.pageNofM`. Numbered placeholders are filled by position:
 * 2 and 3 give "2 of 3".
 */
export const texts = addTexts({
  core: {
    error: 'Error',
    info: 'Information',
    warning: 'Warning',
    close: 'Close',
    dismiss: 'Dismiss',
    next: 'Next',
    pageNofM: '{0} of {1}',
    notLoaded: 'This couldn’t be loaded',
    unableToProcessRequest: 'Something went wrong.',
    retryLimitExceededMessage: 'Try again in a few minutes.',
    contactSystemAdmin: 'If it happens again, tell your administrator.',
    nonSupportedBrowserTitle: 'Your browser is out of date',
    nonSupportedBrowserMsg: 'Some pages may not work. Update it, or use another browser.',
    automatedRoleChange: {
      toastTitle: 'Your role has changed',
      toastDescription: 'You may see other pages and actions than before.',
    },
    userRoleOptInGlobalMessage: 'A new role is ready for you. {more}',
    sharedContentMessage: 'Someone shared content with you. {more}',
    viewContent: 'View it',
  },
  actions: { learnMore: 'Learn more', previous: 'Previous', tryAgain: 'Try again' },
});
