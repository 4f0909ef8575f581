import { ChartSettingTransformer, type ServerChartField } from './model/ChartSettingTransformer';
import type { ChartDataRow, ChartFields, ReportChartSetting } from './model/chartRecords';

/** For tests and the gallery: the possible categories of the charts in a report on working time. */
const CATEGORIES: ServerChartField[] = [
  { id: 'Team', label: 'Team', data_type: 'STRING', do_sort: true },
  { id: 'Day', label: 'Day', data_type: 'DATE', do_sort: true },
  { id: 'Grade', label: 'Grade', data_type: 'NUMERIC', do_sort: true },
  { id: 'Site', label: 'Site', data_type: 'STRING' },
  { id: 'Skill', label: 'Skill', data_type: 'STRING' },
  { id: 'Potential', label: 'Potential', data_type: 'STRING' },
];
const METRICS: ServerChartField[] = [
  { id: 'Hours', label: 'Hours', data_type: 'TIME' },
  { id: 'Extra', label: 'Extra hours', data_type: 'TIME' },
  { id: 'Pay', label: 'Pay', data_type: 'MONEY' },
  {
    id: 'Abroad',
    label: 'Paid abroad',
    data_type: 'MONEY',
    pivot_type: 'Currency',
    pivot_object_id: 'GBP',
  },
  { id: 'People', label: 'People', data_type: 'NUMERIC' },
];

export const fakeChartFields: ChartFields = ChartSettingTransformer.transformChartFields({
  categories: CATEGORIES,
  metrics: METRICS,
});

type Field = string | readonly [id: string, operation: string];

interface FakeChart extends Partial<Omit<ReportChartSetting, 'categories' | 'metrics'>> {
  categories?: readonly Field[];
  metrics?: readonly Field[];
}

/** A chart for tests. Its columns are given as "Team", or with an operation as ["Day", "YEAR"]. */
export function fakeChart({ categories = ['Team'], metrics = [], ...others }: FakeChart = {}) {
  const toField = (field: Field, operation: string) => {
    const [id, own = operation] = [field].flat();
    return { id: id ?? '', operation: own };
  };
  const setting = {
    id: 1,
    chart_type: 'VBAR',
    chart_title: 'Working time',
    categories: categories.map((field) => toField(field, 'NONE')),
    metrics: metrics.map((field) => toField(field, 'SUM')),
    ...others,
  } as ReportChartSetting;
  return ChartSettingTransformer.transformChartSetting({ setting, chartFields: fakeChartFields });
}

/** Rows for a chart in tests, as texts with spaces. The first text contains the column names. */
export function fakeRows(...[names = '', ...lines]: string[]): ChartDataRow[] {
  const columns = names.split(' ');
  return lines.map((line) => {
    const values = line.split(' ');
    return Object.fromEntries(columns.map((column, i) => [column, values[i]]));
  });
}
