/*
 * Registers the English texts for charts and their cards through `addTexts`; other modules import
 * this one just for that effect.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * `localize` fills {0}, {1} from its list by position. In `notSupportedColumnsMessage`, {0} is the
 * chart's title and {1} the missing columns, so callers must keep that order.
 */
export const texts = addTexts({
  actions: { delete: 'Delete', edit: 'Edit', saveACopy: 'Save a copy', tryAgain: 'Try again' },
  charts: {
    actions: 'Actions for {0}',
    chartDataDataPointsLimitMessage:
      'This chart has {0} values or more, too many to show clearly. Narrow the filters, or read the rows in the table.',
  },
  core: { adjustSize: 'Adjust size', hide: 'Hide' },
  reports: {
    deleteChartConfirmMessage: 'It will be deleted for everyone who uses this view.',
    deleteChartConfirmTitle: 'Delete this chart?',
    hideChartConfirmMessage: 'You can show it again under “Manage charts”.',
    hideChartConfirmTitle: 'Hide this chart?',
    noChartsToDisplay: 'There is no data for this chart.',
    notSupportedColumnsMessage: 'The chart “{0}” can’t be shown: the report no longer has {1}.',
    recommendedChart: 'Suggested',
    runCharts: 'Show charts',
  },
});
