/*
 * Passes the English words for buttons and notices to `addTexts`, in groups such as `actions` and
 * `reports`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  core: {
    apply: 'Apply',
    browse: 'Browse…',
    moveDown: 'Move down',
    moveUp: 'Move up',
  },
  reports: {
    cannotShowParameter: 'These settings can’t be shown.',
    removeFilter: 'Remove filter',
  },
});
