/*
 * Registers the wording of the form controls with `addTexts` as soon as the module is loaded. That
 * is why components import it without using a name from it, and then read the texts through
 * `localize`.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * The nesting forms the key: `noResultsFound` under `core` is read as `core.noResultsFound`, so a
 * renamed key needs the same change in its callers. Names in braces, such as `{length}`, are
 * placeholders and have to survive rewording.
 */
export const texts = addTexts({
  core: {
    dateOutOfRange: '{fieldLabel} is outside the allowed dates.',
    incorrectEmail: 'Enter an email address such as name@example.com.',
    effectiveDateDuplicate: 'Another entry starts on the same date.',
    invalidBSNValue: 'This is not a valid citizen service number (BSN).',
    search: 'Search',
    noResultsFound: 'No results found',
    openInBrowser: 'Open in browser',
    openInEmail: 'Write an email',
    calendarControl: 'Month',
    showPrevious: 'Show previous',
    showNext: 'Show next',
    selectDays: 'Choose a day',
    day: 'Day',
    close: 'Close',
    passwordInput: {
      followCriteria: 'Your new password needs:',
      errorMetCriteria: 'Not met:',
      successMetCriteria: 'Met:',
      example: 'For example, four words that only you would put together.',
      limitation: 'Your last {length} passwords can’t be used again.',
    },
    keypad: {
      name: 'Keypad',
      decimalSign: 'Decimal sign',
      colon: 'Colon',
      minus: 'Minus',
      clearAll: 'Clear',
      backspace: 'Delete last character',
      ok: 'Done',
    },
    icons: { clearField: 'Clear', showAriaLabel: 'Show {name}' },
  },
  time: {
    editedTime: 'Edited',
    changeTimeAM: 'Change to am',
    changeTimePM: 'Change to pm',
  },
  actions: { clearSearch: 'Clear search' },
});
