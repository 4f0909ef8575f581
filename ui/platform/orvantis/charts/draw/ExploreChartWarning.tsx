import { localize } from '@tovu/i18n';
import { WarningInlineAlert } from '../../../components/messages/InlineAlert';
import { PAGE_LOCALE } from '../../../core/i18n/localize';
import { PIVOT_CHART_TYPES } from '../../contract/chartRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import type { ChartWarning } from '../../rules/chartWarning';
import './ExploreChartWarning.css';
import './texts';

/** Stands in place of a chart that can't be drawn. */
export const ExploreChartWarning = ({ warning }: { warning: ChartWarning }) => (
  <div className="c-insights-explorer-chart-error">
    <WarningInlineAlert>{describeChartWarning(warning)}</WarningInlineAlert>
  </div>
);

/** Names the chart type and how many dimensions and metrics it needs at least. */
function describeChartWarning({ type, template }: ChartWarning) {
  const { displayName, minDimensions, minMetrics } = PIVOT_CHART_TYPE_CONFIG[type];
  // Chart types are written in lower case within a sentence, except "KPI" and German nouns.
  const isWrittenAsItStands = type === PIVOT_CHART_TYPES.KPI || PAGE_LOCALE.startsWith('de');
  const parts = [
    isWrittenAsItStands ? displayName : displayName.toLocaleLowerCase(PAGE_LOCALE),
    ...[minDimensions, minMetrics].map((least) =>
      localize('charts.chartWarningMessagePhrase', [least]),
    ),
  ];
  return template.replace(/\{([012])\}/g, (_, place) => parts[Number(place)] ?? '');
}
