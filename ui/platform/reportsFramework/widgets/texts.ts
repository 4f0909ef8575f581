import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { print: 'Print', processing: 'Processing...' },
  actions: { cancel: 'Cancel' },
  reports: { savingReportsSettings: 'Saving the view' },
});
