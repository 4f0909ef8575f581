import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete' },
  reports: {
    deleteChartConfirmMessage: 'It’s gone for everyone who uses this view.',
    deleteChartConfirmTitle: 'Delete the chart?',
    deleteChartsConfirmMessage: 'They are gone for everyone who uses this view.',
    deleteChartsConfirmTitle: 'Delete {0} charts?',
    manageCharts: 'Manage charts',
  },
});
