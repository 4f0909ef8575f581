import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete', save: 'Save' },
  core: {
    addNew: 'Add new',
    display: 'Show',
    moveDown: 'Move down',
    moveUp: 'Move up',
    name: 'Name',
  },
  reports: {
    delete: 'Delete the selected charts',
    deleteChartConfirmMessage: 'It’s gone for everyone who uses this view.',
    deleteChartConfirmTitle: 'Delete the chart?',
    deleteChartsConfirmMessage: 'They are gone for everyone who uses this view.',
    deleteChartsConfirmTitle: 'Delete {0} charts?',
    manageCharts: 'Manage charts',
    maxChartsOnReport: 'A view shows up to {0} charts. Hide one to show another.',
    showChart: 'Show “{0}”',
  },
});
