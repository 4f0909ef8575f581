/*
 * Pairs the metrics of a view with its text columns and turns the pairs into ready-made bar
 * charts. The fields come from the report's listChartFields, are narrowed to what the view shows,
 * and pairs that existing charts cover are dropped.
 */
import type { ChartSettingDto } from '../../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { text } from '../../data/languages';
import type { Asked, OpenReport, ReportRun } from '../engine/reportTypes';

const BY = text('by', 'nach', 'par');

interface Known {
  charts: readonly Pick<ChartSettingDto, 'categories' | 'metrics'>[];
  limit: number;
}

/** Recommends charts of the view's columns, except for charts that the view already has. */
export function recommendCharts(
  report: OpenReport,
  asked: Asked,
  run: ReportRun,
  { charts, limit }: Known,
): ChartSettingDto[] {
  const { category_fields, metric_fields } = report.listChartFields(asked, run);
  // Without a list of fields, all count as shown. The prefix lets the shown column "Cost" admit
  // its metric "Cost_EUR".
  const isShown = ({ id }: { id: string }) =>
    !asked.fields || asked.fields.some((name) => id === name || id.startsWith(`${name}_`));
  const categories = category_fields.filter(
    (field) => isShown(field) && field.data_type === 'STRING',
  );
  // Counts rows instead of reading a column. Its empty label makes the title the category's label
  // alone.
  const counted = { id: 'RowCount', label: '', available_operations: ['COUNT'], data_type: '' };
  const metrics = [...metric_fields.filter(isShown), counted];
  const isKnown = (category: string, metric: string) =>
    charts.some(
      (chart) =>
        chart.categories.some(({ id }) => id === category) &&
        chart.metrics.some(({ id }) => id === metric),
    );
  // Metrics A and B with categories X and Y give AX, AY, BX, BY, then the row counts. Known pairs
  // go before the cut, so they don't use up the limit.
  return metrics
    .flatMap((metric) => categories.map((category) => ({ metric, category })))
    .filter(({ metric, category }) => !isKnown(category.id, metric.id))
    .slice(0, limit)
    .map(({ metric, category }, index) => ({
      chart_type: index % 2 ? 'HBAR' : 'VBAR',
      chart_title: metric.label
        ? `${metric.label} ${BY[run.language]} ${category.label}`
        : category.label,
      categories: [{ id: category.id, operation: 'NONE' }],
      metrics: [{ id: metric.id, operation: metric.id === 'RowCount' ? 'COUNT' : 'SUM' }],
      show_category_title: true,
      show_metric_title: true,
      visible: true,
      popular: true,
      recent: true,
    }));
}
