import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { export: 'Export' },
  insights_explorer: {
    exportFailed: 'The file couldn’t be made. Please try again.',
    exporting: 'Your file is being made.',
    tooLargeForExcel:
      'This table is too large for an Excel file. Fold some groups or add a filter, and try again.',
  },
  reports: { insightExplorerTitle: 'Explorer: {0}' },
});
