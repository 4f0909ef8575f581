import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    selectAll: 'Select all',
    all: 'All',
    choiceRequired: 'This is required.',
    browse: 'Browse...',
    IN_PROGRESS: 'In progress',
    costCenters: 'cost centers',
    costCenterEmptyOptionLabel: 'None',
  },
});
