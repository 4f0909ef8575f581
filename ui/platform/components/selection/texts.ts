/*
 * Passes the texts of the selection components to `addTexts`. Modules such as the currency wrapper
 * import this file for its effect and then read keys like `employee.default` through `localize`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    deleteNamed: 'Delete {0}',
    selectAll: 'Select all',
    all: 'All',
    choiceRequired: 'This is required.',
    yes: 'Yes',
    no: 'No',
    notAnswered: 'Not answered',
    currency_is_overriden: 'This differs from the default. Clear it to use the default again.',
    currency_can_be_overriden: 'This is the default. You can choose another currency.',
  },
  employee: { default: 'default' },
});
