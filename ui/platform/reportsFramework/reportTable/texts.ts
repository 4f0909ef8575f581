import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    actions: 'Actions',
  },
  reports: {
    collapse: 'Collapse',
    expand: 'Expand',
  },
});
