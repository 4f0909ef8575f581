/*
 * Registers the English texts of these kinds under nested keys, which lookups name with dots, as
 * in `core.browseAndSelectAccounts`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    browseAndSelectAccounts: 'Choose accounts',
    browseAndSelectCostCenters: 'Choose cost centers',
    browseAndSelectEmployee: 'Choose an employee',
    employeeLookup: 'Find an employee',
    level: 'level',
    name: 'Name',
  },
  survey: {
    editorStrings: {
      pe: {
        path: 'Path',
      },
    },
  },
  time: {
    costCenters: 'Cost centers',
  },
});
