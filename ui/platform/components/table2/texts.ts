/*
 * Adds the English texts that tables look up by keys such as core.yes.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    allRows: 'All rows',
    attributes: 'Attributes',
    previousItem: 'Previous',
    nextItem: 'Next',
    no: 'No',
    yes: 'Yes',
  },
  actions: { apply: 'Apply' },
});
