/*
 * Registers the English texts for managing charts; `{0}` in a title is replaced by the number of
 * charts to be deleted.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete' },
  reports: {
    deleteChartConfirmMessage: 'It will be deleted for everyone who uses this view.',
    deleteChartConfirmTitle: 'Delete this chart?',
    deleteChartsConfirmMessage: 'They will be deleted for everyone who uses this view.',
    deleteChartsConfirmTitle: 'Delete {0} charts?',
    manageCharts: 'Manage charts',
  },
});
