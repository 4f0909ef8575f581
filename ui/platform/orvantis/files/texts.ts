/*
 * Registers the wording for exports and prints, which localize finds by key. ExplorePrintService
 * and followExport import it for that effect alone.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { export: 'Export' },
  insights_explorer: {
    exportFailed: 'That didn’t work. Try again.',
    exporting: 'This may take a moment.',
    tooLargeForExcel:
      'This table is too large for an Excel file. Collapse some groups or add a filter, and try again.',
  },
  reports: { insightExplorerTitle: 'Insights Explorer: {0}' },
});
