import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { employeesSelectorClearSelections: 'Clear selection' },
  reports: { nCostCentersSelected: 'Cost centers: {0}' },
});
