import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  insights_explorer: {
    tooLargeForExcel:
      'This table is too large for an Excel file. Fold some groups or add a filter, and try again.',
  },
  reports: { insightExplorerTitle: 'Explorer: {0}' },
});
