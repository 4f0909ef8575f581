import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { export: 'Export' },
  insights_explorer: {
    exportFailed: 'That didn’t work. Please try again.',
    exporting: 'This takes a moment.',
    tooLargeForExcel:
      'This table is too large for an Excel file. Fold some groups or add a filter, and try again.',
  },
  reports: { insightExplorerTitle: 'Explorer: {0}' },
});
