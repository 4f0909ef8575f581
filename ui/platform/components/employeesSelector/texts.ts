/*
 * Hands the selector's texts to `addTexts` when the module loads, so a bare import is enough.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    browse: 'Browse…',
    employeesSelectorAllEmployees: 'All employees',
    employeesSelectorTitle: 'Employees {0}',
    oauthAccountsSelectorTitle: 'OAuth applications {0}',
    serviceAccountsSelectorTitle: 'Service accounts {0}',
  },
});
