import { withoutNulls } from '../../core/collections/withoutNulls';
import { PIVOT_CHART_TYPES, type PivotChartRecord } from './chartRecords';

const KNOWN_TYPES: readonly unknown[] = Object.values(PIVOT_CHART_TYPES);

/** The stored charts with all required properties. Charts of unknown types are left out. */
export const readCharts = (stored?: readonly PivotChartRecord[] | null) =>
  (withoutNulls(stored ?? []) as Partial<PivotChartRecord>[]).flatMap(
    ({ name = '', chart, slice = {}, ...record }): PivotChartRecord[] =>
      chart && KNOWN_TYPES.includes(chart.type) ? [{ ...record, name, chart, slice }] : [],
  );
