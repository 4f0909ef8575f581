/*
 * Registers the texts of the employee links under nested keys, which `localize` takes as paths
 * such as `core.actions`. Modules import this one for that side effect alone.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    employeeQuickLinksAndActions: 'Employee quick links and actions',
    quickLinksNotLoaded: 'The links couldn’t be loaded',
    actionNotLoaded: 'This part couldn’t be loaded. Check your connection, then try again.',
    actions: 'Actions',
    job: 'Job',
    employeeId: 'Employee number',
    loginAsEmployee: 'Sign in as this employee',
  },
  employee: { nameAndProfile: '{NAME}, profile' },
  learning: { links: 'Links' },
  pallo: { orvantis: 'Orvantis' },
  actions: { close: 'Close', communicate: 'Write an email' },
});
