import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    deleteNamed: 'Delete {0}',
    selectAll: 'Select all',
    all: 'All',
    choiceRequired: 'This is required.',
    browse: 'Browse...',
    yes: 'Yes',
    no: 'No',
    currency_is_overriden: 'This differs from the default. Clear it to use the default again.',
    currency_can_be_overriden: 'This is the default. You can choose another currency.',
    IN_PROGRESS: 'In progress',
    costCenters: 'cost centers',
    costCenterEmptyOptionLabel: 'None',
    noCostCentersToBrowse: 'There are no cost centers that you can choose here.',
  },
  employee: { default: 'default' },
});
