import type { ChartOptions } from '../../../charts/ChartOptions';
import { mergeOptions } from '../../../charts/model/mergeOptions';
import { COLON } from '../../../core/text/punctuation';
import type { ThresholdSettings } from '../../contract/chartRecords';
import type { ChartModel } from '../../rules/chartModel';
import { EXPLORE_DEFAULT_CHART_OPTIONS } from '../../rules/chartTypes';
import { addThreshold } from './addThreshold';
import { CHART_OPTION_ENRICHERS } from './chartOptionEnrichers';

/** The whole tree of a chart; nothing for cards, and until the chart has data. */
export function buildExploreChartOptions(
  model: ChartModel,
  threshold: ThresholdSettings | undefined = model.savedChartSettings?.thresholdSettings,
): ChartOptions | undefined {
  const { chartType, data } = model;
  if (!data || chartType === 'kpi') return undefined;
  const options = CHART_OPTION_ENRICHERS[chartType].reduce(
    (enriched, enrich) => enrich(enriched, model),
    data,
  );
  return mergeOptions(
    EXPLORE_DEFAULT_CHART_OPTIONS,
    { title: { text: describeChart(model), enabled: Boolean(options.title?.text) } },
    addThreshold(options, model, threshold),
  );
}

/** For screen readers: what it shows, unless somebody gave it a name. */
function describeChart({ savedChartSettings, rawData: { meta } }: ChartModel) {
  const metrics = Array.from({ length: meta.vAmount }, (_, i) => meta[`v${i}Name`]);
  const fields = [meta.r0Name, meta.c0Name].filter(Boolean);
  return savedChartSettings?.name || `${metrics.join(', ')}${COLON} ${fields.join(', ')}`;
}
