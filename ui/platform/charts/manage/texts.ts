/*
 * Adds the panel's English texts on import; `localize` finds them by paths such as `core.moveUp`
 * and fills in `{0}`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { save: 'Save' },
  core: {
    addNew: 'Add new',
    display: 'Show',
    moveDown: 'Move down',
    moveUp: 'Move up',
    name: 'Name',
  },
  reports: {
    delete: 'Delete selected charts',
    maxChartsOnReport: 'A view shows up to {0} charts. Hide one to show another.',
    showChart: 'Show “{0}”',
  },
});
