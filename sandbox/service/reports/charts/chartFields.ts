import type { ServerChartField } from '../../../../ui/platform/reportsFramework/reportCharts/model/ChartSettingTransformer';
import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import { calculateCustomColumns } from '../customColumns/customColumns';
import { translate } from '../engine/describeColumn';
import type { Asked, ColumnFacts, Report, ReportRun } from '../engine/reportTypes';
import { PLAIN_TYPES } from './chartTypes';

export const GROUP_BYS = ['DATE', 'YEAR', 'MONTH', 'YEAR_MONTH'];
const AGGREGATES = ['SUM', 'AVG', 'MIN', 'MAX', 'COUNT'];

const DATA_TYPES: Partial<Record<ServerDataType, string>> = {
  int: 'NUMERIC',
  long: 'NUMERIC',
  double: 'NUMERIC',
  float: 'NUMERIC',
  zmoney: 'MONEY',
  date: 'DATE',
  'time(ms)': 'TIME',
  boolean: 'BOOLEAN',
};
const getDataType = ({ type = 'varchar' }: Pick<ColumnFacts, 'type'>) =>
  DATA_TYPES[type] ?? 'STRING';

/** The chart types that every report offers. */
const PLAIN = PLAIN_TYPES.map(({ type }) => type);

/** Whether the column contains amounts that can be added up. */
const isMetric = (column: ColumnFacts) =>
  ['NUMERIC', 'MONEY', 'TIME'].includes(getDataType(column));
const isCategory = (column: ColumnFacts) => !['MONEY', 'TIME'].includes(getDataType(column));

/** Amounts in different currencies can't be added up, so there is a metric for each currency. */
export const toMoneyName = (name: string, currency: string) => `${name}_${currency}`;

/**
 * The columns that charts can be made of. Columns that users add to a view are only offered if the view shows
 * them. Charts can't use the parts of a repeatable column, such as the hours of each week, since all have the
 * same name. Instead, they use the additional column with the same label, which has a name of its own.
 */
export function listChartFields<Row>(report: Report<Row>, asked: Asked, run: ReportRun) {
  const own = report.listColumns(run);
  const all = [...own, ...calculateCustomColumns(own, asked, run, () => 0)];
  const isOffered = ({ name, isExtra }: ColumnFacts) => !isExtra || asked.fields?.includes(name);
  const getLabel = ({ label }: ColumnFacts) => translate(label, run.language);
  const offered = new Set(all.filter(isOffered).map(getLabel));
  const columns = all.filter(
    (column) =>
      !column.control &&
      column.type !== 'image' &&
      column.index === undefined &&
      offered.has(getLabel(column)),
  );
  const named = columns.map((column) => {
    const format = asked.formats?.find(({ field_name }) => field_name === column.name)?.format;
    const label = format?.label || getLabel(column);
    return { column, field: { id: column.name, label, data_type: getDataType(column) } };
  });
  const ownTypes = report.charts?.ownTypes;
  const category_fields = named
    .filter(({ column }) => isCategory(column))
    .map(
      ({ field }): ServerChartField => ({
        ...field,
        available_operations: field.data_type === 'DATE' ? GROUP_BYS : [],
        chart_types: ownTypes ? [...PLAIN, ...(ownTypes[field.id] ?? [])] : [],
        // Clients don't sort texts, since the rows arrive in the order in which the chart shows them.
        do_sort: field.data_type !== 'STRING',
      }),
    );
  const metric_fields = named
    .filter(({ column }) => isMetric(column))
    .flatMap(({ column, field }): ServerChartField[] => {
      const metric = { ...field, available_operations: AGGREGATES, chart_types: PLAIN };
      const { getCurrency } = column;
      if (!getCurrency) return [metric];
      return [...new Set(report.listRows(run).map(getCurrency))].sort().map((currency) => ({
        ...metric,
        id: toMoneyName(field.id, currency),
        label: `${field.label} (${currency})`,
        pivot_type: 'PayCategoryByCurrency',
        pivot_object_id: `${field.id}_${currency}`,
      }));
    });
  const others = report.charts?.listMetrics?.(run.language) ?? [];
  return { category_fields, metric_fields: [...metric_fields, ...others] };
}
