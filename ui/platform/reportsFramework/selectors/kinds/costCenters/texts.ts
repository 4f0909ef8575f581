/*
 * Registers the texts of the cost center selectors when imported; `{0}` takes the count or name
 * that the caller passes.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { name: 'Name' },
  reports: {
    browseAndSelectJob: 'Choose a job',
    costCenters: 'Cost centers',
    nCostCentersSelected: 'Cost centers: {0}',
  },
  schedule: { additionalCostCenter: 'Additional cost center' },
});
