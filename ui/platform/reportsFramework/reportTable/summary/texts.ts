/*
 * Adds the English texts of the summary; `{0}` takes the label of a group without figures.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { close: 'Close' },
  core: { count: 'Count', percent: 'Percent', summary: 'Summary' },
  reports: {
    avgLength: 'Average length',
    metrics: 'Metrics',
    summaryGroupNoData: '{0} has no figures.',
  },
});
