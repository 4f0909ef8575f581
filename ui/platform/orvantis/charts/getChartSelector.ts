import type { StoredChart } from '../contract/chartRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';

/** The CSS selector of the element in which a card shows its chart. */
export const getChartSelector = ({ id, chart }: Pick<StoredChart, 'id' | 'chart'>) =>
  PIVOT_CHART_TYPE_CONFIG[chart.type].getSelector?.(id) ?? `#explore-plot-${id}`;
