/*
 * Checks the rules around a pivot chart apart from its drawing: changing and listing filters,
 * writing its numbers out as a table, and building KPI cards. Most tests pass a slice through
 * createExampleModel, which joins it with a new test table into a chart model, and hand that model
 * or its metrics to the function under test. They share the field constants and the locale that is
 * set again before each test, but no table, so one test can change its table without touching the
 * next.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import type { PivotChartRecord } from '../contract/chartRecords';
import type { PivotSlice } from '../contract/tableRecords';
import { createTestTable } from '../table/createTestTable';
import { changeFilters, listFilteredFields } from './chartFilterRules';
import { toWrittenTable } from './chartGrid';
import { createExampleModel } from './draw/exampleCharts';
import { listKpiCards } from './kpi/kpiCards';

beforeEach(() => {
  User.set({ locale: { group_separator: ',', decimal_separator: '.', currency_code: 'USD' } });
});

const DEPARTMENT = { uniqueName: 'Department' };
const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
const COST = { uniqueName: 'Cost', aggregation: 'sum' };

const ONLY_SALES = { members: ['Sales'] };

test('only real filters are stored, each where its field stands, and others stay', () => {
  const { allMetrics } = createExampleModel(createTestTable(), 'column', {
    slice: { rows: [DEPARTMENT], measures: [HOURS] },
  });
  // Neither entry is named in the first change. Gone must survive it because it has a real filter,
  // while Employee must vanish because its filter is empty.
  const slice: PivotSlice = {
    rows: [DEPARTMENT],
    reportFilters: [
      { uniqueName: 'Gone', filter: { members: ['Somebody'] } },
      { uniqueName: 'Employee', filter: {} },
    ],
  };
  const filtered = changeFilters(
    slice,
    [
      { uniqueName: 'Department', filter: ONLY_SALES },
      { uniqueName: 'Project', filter: { members: ['Website'] } },
      { uniqueName: 'Cost', filter: {} },
    ],
    allMetrics,
  );
  // Department stands in the rows, so its filter goes there and not into the report filters.
  expect(filtered.rows).toEqual([{ ...DEPARTMENT, filter: ONLY_SALES }]);
  // For arrays, toMatchObject also compares the length. So this shows too that Employee was
  // dropped and that the empty filter of Cost added nothing.
  expect(filtered.reportFilters).toMatchObject([
    { uniqueName: 'Gone', filter: { members: ['Somebody'] } },
    { uniqueName: 'Project', name: 'Project', filter: { members: ['Website'] } },
  ]);
  const cleared = changeFilters(
    filtered,
    [
      { uniqueName: 'Department', filter: {} },
      { uniqueName: 'Gone', filter: {} },
    ],
    allMetrics,
  );
  expect(cleared.rows).toEqual([DEPARTMENT]);
  // Of Gone and Project, just Gone was cleared, so Project remains.
  expect(cleared.reportFilters).toHaveLength(1);
});

test('the filters of a chart are listed, also one of a column that is gone', () => {
  const slice: PivotSlice = {
    rows: [DEPARTMENT],
    columns: [{ uniqueName: 'Project', filter: { members: ['No longer there'] } }],
    measures: [HOURS],
    reportFilters: [{ uniqueName: 'Gone', name: 'Former job', filter: { members: ['Boss'] } }],
  };
  const model = createExampleModel(createTestTable(), 'column', { slice });
  const fields = listFilteredFields(slice, model);
  const find = (name: string) => fields.find(({ uniqueName }) => uniqueName === name);
  expect(find('Department')?.filterType).toBe('metrics');
  expect(find('Project')).toEqual({ uniqueName: 'Project', caption: 'Project' });
  // The table has no such field to give a caption, so the name stored with the filter serves.
  expect(find('Gone')?.caption).toBe('Former job');
  expect(find('CalculatedMetric-1')).toBeUndefined();
});

test('the numbers of a chart leave as numbers, in a column of its own for each metric', () => {
  const tableApi = createTestTable();
  const { metaFields } = tableApi.getDataModel();
  const { Hours, Cost } = metaFields;
  // Gives two metrics the same caption. Their columns must still be kept apart.
  if (Hours && Cost) {
    tableApi.setDataModelProp('metaFields', { ...metaFields, Cost: { ...Cost, caption: 'Hours' } });
  }
  const model = createExampleModel(tableApi, 'column', {
    slice: { rows: [DEPARTMENT], measures: [HOURS, COST] },
  });
  const { columns, rows } = toWrittenTable(model, 'Chart');
  expect(columns.map(({ format }) => format?.type)).toEqual([undefined, 'TIME', 'MONEY']);
  // Without any row, all three are undefined and the next expectation fails, instead of the
  // destructuring throwing.
  const [department, hours, cost] = rows[0] ?? [];
  expect(department).toBe('Development');
  // Text such as "1,200" would become NaN and fail here. Cells mixed up through the shared caption
  // would be equal and fail as well.
  expect(Number(cost)).toBeGreaterThan(Number(hours));
});

const listCards = (slice: PivotSlice, further?: Partial<PivotChartRecord>) => {
  const record = { slice, ...further };
  return listKpiCards(createExampleModel(createTestTable(), 'kpi', record));
};

test('without a dimension there is one card, for all', () => {
  expect(listCards({ measures: [HOURS] })).toMatchObject([
    { dimensionLabel: undefined, metricTitle: 'Sum of Hours' },
  ]);
});

test('the last condition that a value meets colours it', () => {
  const values = listCards({ rows: [DEPARTMENT], measures: [{ ...HOURS, aggregation: 'count' }] });
  const [limit = 0, ...others] = values.map(({ metricValue }) => Number(metricValue));
  // If the first card counts 5 and another 3, then 5 meets "> 0" and "= 5" and ends green, while 3
  // meets just "> 0" and stays red. The condition without a value must match nothing, or blue,
  // being last, would win.
  const conditions = [
    { condition: '>', value: 0, color: 'red' },
    { condition: '=', value: limit, color: 'green' },
    { condition: '<', value: undefined, color: 'blue' },
  ] as const;
  const coloured = listCards(
    { rows: [DEPARTMENT], measures: [{ ...HOURS, aggregation: 'count' }] },
    { thresholdSettings: { valueSettings: { conditions: [...conditions] } } },
  );
  expect(coloured.map(({ valueColor }) => valueColor)).toEqual([
    'green',
    ...others.map((value) => (value === limit ? 'green' : 'red')),
  ]);
});

test('tips tell further metrics, but none that are gone', () => {
  // The card itself shows Hours, so Cost can reach the tooltip only through these settings.
  const measures = [{ uniqueName: 'Gone', aggregation: 'sum' }, COST];
  const [card] = listCards({ measures: [HOURS] }, { tooltipSettings: { measures } });
  expect(card?.cardTooltip).toEqual([
    { measureName: 'Sum of Cost', value: expect.stringMatching(/^\$[\d,.]+$/) },
  ]);
});
