/*
 * Passes the table's texts to `addTexts` as soon as it's imported.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    actions: 'Actions',
  },
  reports: {
    collapseNamed: 'Collapse {0}',
    expandNamed: 'Expand {0}',
  },
});
