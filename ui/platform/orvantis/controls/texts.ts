import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { filters: 'Filters' },
  reports: { toggleFullScreen: 'Full screen' },
});
