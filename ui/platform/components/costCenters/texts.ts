/*
 * Adds the texts of the cost center components; modules that use them through `localize` import
 * this one for that effect.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    employeesSelectorClearSelections: 'Clear selection',
    browse: 'Browse…',
    IN_PROGRESS: 'In progress',
    costCenters: 'cost centers',
    costCenterEmptyOptionLabel: 'None',
    noCostCentersToBrowse: 'There are no cost centers that you can choose here.',
  },
  reports: { nCostCentersSelected: 'Cost centers: {0}' },
});
