/*
 * Registers the interface texts for quick find and resume search, grouped by the prefix with which
 * their keys start.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { close: 'Close' },
  core: { additionalInformation: 'Additional information', apply: 'Apply', search: 'Search' },
  reports: {
    quickFind: 'Quick find',
    resumeSearch: 'Search in resumes',
    resumeSearchToolTip:
      'Finds applicants by what their resumes say. Put words in quotes to find them side by side.',
  },
});
