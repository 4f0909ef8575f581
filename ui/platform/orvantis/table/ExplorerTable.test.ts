/*
 * Tests the model of the pivot table without its grid: what it saves, filters, calculates, hands
 * out and announces. Tables come from `createTestTable`, are changed through their methods, and
 * are read back through the current drawing, mostly as lines of text made by `readLines`.
 * Listeners for report changes are called before a changing call returns, while drawings and chart
 * updates come later, so tests of those wait with `nextMoment`. The last test checks memory and
 * needs a browser whose garbage collector it can start.
 */
import { User } from '@tovu/runtime';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import { emptyEachPart } from '../../runtime/objects/emptyEachPart';
import { PIVOT_EVENTS } from '../contract/TableApi';
import type { PivotSlice, SavedTableView } from '../contract/tableRecords';
import { TOTAL_PLACE } from '../engine/axis';
import { listLines } from '../engine/folding';
import { createTestData, createTestTable, TEST_TABLE_VIEW } from './createTestTable';
import type { ExplorerTable } from './ExplorerTable';

// The patterns for texts below, such as the one for "€", a comma for thousands and a point for
// decimals, depend on this locale.
beforeEach(() => {
  User.set({
    locale: { group_separator: ',', decimal_separator: '.', currency_code: 'EUR' },
  });
});

const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };

/** The visible rows of the table, each with the total of the first metric. */
function readLines(table: ExplorerTable) {
  // Without a drawing the result is `undefined`, and with a drawing that has no rows it is an
  // empty list, so tests can tell the two apart.
  const drawing = table.getDrawing();
  if (!drawing) return undefined;
  // Rows in collapsed groups are left out, so the number of lines also shows which groups are
  // open.
  return listLines(drawing.table.rows, drawing.folding.rows).map((place) => {
    const [metric] = drawing.metrics;
    const text = metric && drawing.getCell(metric, place, TOTAL_PLACE).text;
    return `${drawing.getMemberText('rows', place)} ${text}`;
  });
}

const openTable = (slice: PivotSlice, more: SavedTableView = {}) =>
  createTestTable({ tableViewData: { ...more, slice } });

/**
 * The extra `then` matters: callbacks that are already queued run before the test goes on, and so
 * do those that they queue in turn. Awaiting a plain resolved promise would only wait for the
 * first.
 */
const nextMoment = () => Promise.resolve().then(() => {});

describe('what is saved', () => {
  test('opens as it was left', () => {
    const table = createTestTable();
    const columns = table.getDrawing()?.table.columns ?? [];
    // All groups start collapsed, so this opens one and brings its employees into the lines.
    table.toggleGroup('rows', { level: 1, group: 0 });
    // `order` leads from a position among the sorted headers to the number of the group there, so
    // this sorts by the second column, whatever its number is.
    table.sortBy('rows', HOURS, { level: 1, group: columns[1]?.order[1] ?? 0 }, 'desc');
    table.setFilter('Project', { exclude: ['Training'] });
    table.setFormat({ type: 'TIME', isTimeDecimal: true, isUseCompDefaults: false }, 'Hours');
    const lines = readLines(table);
    // The five departments alone give 5 lines, so more than 8 means that employees are visible,
    // too.
    expect(lines?.length).toBeGreaterThan(8);
    expect(lines?.[0]).toMatch(/^Sales \d+\.\d\d$/);

    // The way through JSON drops whatever a stored text can't hold, such as undefined properties,
    // so the second table opens from what would really be stored.
    const stored = JSON.parse(JSON.stringify(table.tableApiAdapterService.buildTableDataForSave()));
    expect(readLines(createTestTable({ tableViewData: stored }))).toEqual(lines);
    expect(stored).toMatchObject({
      grid: TEST_TABLE_VIEW.grid,
      contentHeight: 8,
      conditions: TEST_TABLE_VIEW.conditions,
    });
    // The lists of possible aggregations belong to `getAllMeasures` and would only bloat the
    // stored slice.
    expect(JSON.stringify(stored.slice)).not.toContain('availableAggregations');
  });

  test('keeps what can’t be shown now, until somebody changes it', () => {
    // The five departments of the test data include no "it", so this group can't be opened now,
    // but has to outlive the changes below.
    const expands = { rows: [{ tuple: ['department.[it]'] }] };
    const gone = { uniqueName: 'Gone', aggregation: 'sum', format: 'Gone' };
    const table = openTable({
      rows: [{ uniqueName: 'GoneField', filter: { members: ['a'] } }, { uniqueName: 'Department' }],
      measures: [gone, HOURS],
      expands,
    });
    const readSlice = () => table.tableApiAdapterService.buildTableDataForSave().slice;
    // The filter of the missing field hides nothing: all five departments are there.
    expect(readLines(table)).toHaveLength(5);
    // Neither a filter on another field nor a report that is read and set again may drop the parts
    // that can't be shown.
    table.setFilter('Department', { members: ['Sales'] });
    table.setReport(table.getReport());
    expect(readSlice()).toMatchObject({
      rows: [{ uniqueName: 'GoneField', filter: { members: ['a'] } }, { uniqueName: 'Department' }],
      measures: [gone, HOURS],
      expands,
    });
    // This changes the folding itself, so the stored groups give way to the new state.
    table.setAllOpen('rows', true);
    expect(readSlice()?.expands).toMatchObject({ rows: { isOpen: true } });
  });

  test('is empty for a table that nobody has laid out', () => {
    const table = createTestTable({ tableViewData: null });
    const { slice, conditions } = table.tableApiAdapterService.buildTableDataForSave();
    expect([slice?.measures, conditions]).toEqual([[], []]);
    expect(table.getMeasures()).toEqual([]);
    // An empty list, not `undefined`: there is a drawing even if nothing is laid out.
    expect(readLines(table)).toEqual([]);
  });
});

describe('filters', () => {
  // All members of the field, in the order in which the table sorts them, regardless of case. The
  // tags are part of the name.
  const everybody = [
    'development',
    'Human Resources',
    'Quality <b>Assurance</b>',
    'Sales',
    'Support',
  ];

  // Each case has the filter that is set, the filter that is kept and the number of lines left.
  // Filters that exclude nothing are dropped, but an empty list of members is a filter that lets
  // nobody through. "sales" finds "Sales", yet is kept as it was written.
  test.each([
    ['a list of all members', { members: everybody }, undefined, 5],
    ['a metric without a condition', { measure: HOURS }, undefined, 5],
    ['nothing', {}, undefined, 5],
    ['an empty list', { members: [] }, { members: [] }, 0],
    ['two members', { members: ['sales', 'Support'] }, { members: ['sales', 'Support'] }, 2],
    ['the best', { query: { top: 1 }, measure: HOURS }, { query: { top: 1 }, measure: HOURS }, 1],
  ])('%s', (_, filter, kept, count) => {
    const table = createTestTable();
    table.setFilters([{ uniqueName: 'Department', filter }]);
    expect(table.getFilter('Department')).toEqual(kept);
    expect(readLines(table)).toHaveLength(count);
    // The list of members ignores the field's own filter. Otherwise a user couldn't choose the
    // hidden ones again.
    expect(table.getMembers('Department')).toHaveLength(5);
  });

  // Unlike the same list in `setFilters` above, which is dropped, this one comes with the stored
  // slice.
  test('a stored list of all members stays, or tomorrow’s would be shown', () => {
    const filter = { members: everybody };
    const table = openTable({ rows: [{ uniqueName: 'Department', filter }], measures: [HOURS] });
    expect(table.getFilter('Department')).toEqual(filter);
  });
});

test('members are named by what the report sent, and shown as one reads them', () => {
  const table = createTestTable();
  const getMember = (uniqueName: string, place = 0) => table.getMembers(uniqueName).at(place);
  expect(getMember('WorkDate')).toEqual({
    uniqueName: '2025-11-03',
    caption: '2025-11-03',
    hierarchyCaption: 'Work date',
  });
  // Months are sorted by their number, not by time: March is third, although the first work date
  // is in November.
  expect(getMember('WorkDateSplit.Month', 2)).toMatchObject({ uniqueName: '3', caption: 'March' });
  // Work without a project forms a member with an empty name, which is sorted to the end.
  expect(getMember('Project', -1)).toMatchObject({ uniqueName: '', caption: '' });
  expect(table.getMembers('Gone')).toEqual([]);
});

describe('calculated metrics', () => {
  const rate = { uniqueName: 'CalculatedMetric-2', caption: 'Rate', formula: 'sum("Cost") / 2' };

  // `getMeasures` has the metrics that are shown, and `getAllMeasures` also those that can be
  // chosen, so both have to change before the call returns.
  test('are in the table and in the list at once, and go at once', () => {
    const table = openTable({ measures: [HOURS] });
    table.addCalculatedMeasure(rate);
    expect(table.getMeasures().map(({ caption }) => caption)).toEqual(['Sum of Hours', 'Rate']);
    expect(table.getAllMeasures().at(-1)).toMatchObject({
      calculated: true,
      aggregation: 'none',
      availableAggregations: [],
      name: 'Rate',
    });
    table.removeCalculatedMeasure(rate.uniqueName);
    expect(table.getMeasures()).toHaveLength(1);
    expect(table.getAllMeasures().some(({ calculated }) => calculated)).toBe(false);
  });

  // The same `uniqueName` makes the call a change of the hidden metric instead of a new one. Only
  // the full list shows its new name.
  test('stay hidden when they are changed', () => {
    const table = openTable({ measures: [HOURS, { ...rate, active: false }] });
    table.addCalculatedMeasure({ ...rate, caption: 'Half' });
    expect(table.getMeasures()).toHaveLength(1);
    expect(table.getAllMeasures().at(-1)).toMatchObject({ name: 'Half' });
  });

  // The metric keeps its place in the drawing and carries the reason, so the table still opens.
  test('that can’t be worked out say why', () => {
    const table = openTable({ measures: [{ ...rate, formula: 'sum("Gone") + 1' }] });
    expect(table.getDrawing()?.metrics[0]?.error).toBe('The report has no field called “Gone”.');
  });
});

// `JSON.parse` returns `any`, which lets null past the types. `nothing.rows` passes null as the
// list of conditions, too.
test('null in a stored table is nothing', () => {
  const nothing = JSON.parse('{"rows":null,"columns":null,"measures":null,"reportFilters":null}');
  const table = createTestTable({ tableViewData: { slice: nothing, conditions: nothing.rows } });
  expect(table.getMeasures()).toEqual([]);
  expect(table.getAllConditions()).toEqual([]);
});

test.each([null, {}, []])('a stored table with %j anywhere in it opens all the same', (odd) => {
  const { formats: _, ...view } = TEST_TABLE_VIEW;
  const filter = { exclude: ['department.[Sales]'] };
  const rows = [{ uniqueName: 'Department', filter }, { uniqueName: 'Employee' }];
  const slice = { ...view.slice, rows };
  for (const { record: tableViewData } of emptyEachPart({ ...view, slice }, [odd])) {
    // There is no `expect`: the test fails if opening a table throws. The total of each metric is
    // read as well, since this also takes formats and conditions into account.
    const drawing = createTestTable({ tableViewData }).getDrawing();
    for (const metric of drawing?.metrics ?? []) {
      drawing?.getCell(metric, TOTAL_PLACE, TOTAL_PLACE);
    }
  }
});

test.each([5, null, [], { toString: 1 }])(
  'a formula that is stored as %j colours and counts nothing, and stays',
  (stored) => {
    // The cast imitates stored data that breaks the type. The same value is used for a metric and
    // for a condition, as both have formulas.
    const formula = stored as unknown as string;
    const metric = { uniqueName: 'CalculatedMetric-1', formula };
    const condition = { id: '1', formula, measure: '', format: { color: 'red' } };
    const slice = { rows: [{ uniqueName: 'Department' }], measures: [HOURS, metric] };
    const table = createTestTable({ tableViewData: { slice, conditions: [condition] } });
    const drawing = table.getDrawing();
    const [hours, ...others] = drawing?.metrics ?? [];
    const total = hours && drawing?.getCell(hours, TOTAL_PLACE, TOTAL_PLACE);
    // The metric beside the odd one still has its number, and the odd condition gives it no
    // format.
    expect(total).toMatchObject({ value: expect.any(Number), format: undefined });
    expect(others.every(({ error }) => error)).toBe(true);
    // `{}` matches any first metric. What counts is that the odd formula is handed out as it was
    // stored, so that saving doesn't lose it.
    expect(table.getReport()).toMatchObject({
      slice: { measures: [{}, metric] },
      conditions: [condition],
    });
  },
);

// All three use the same field, but only the sum is an amount of money. The count is a plain
// number of rows, and the total's share of itself is 100%.
test('each metric is written by what it counts', () => {
  const aggregations = ['sum', 'count', 'percent'];
  const measures = aggregations.map((aggregation) => ({ uniqueName: 'Cost', aggregation }));
  const drawing = openTable({ rows: [{ uniqueName: 'Department' }], measures }).getDrawing();
  const texts = drawing?.metrics.map(
    (metric) => drawing.getCell(metric, TOTAL_PLACE, TOTAL_PLACE).text,
  );
  expect(texts).toEqual([expect.stringMatching(/^€\d+,\d{3}\.\d+$/), '400', '100.00%']);
});

// In the row of totals, both metrics are at least 100: the cost is in the thousands, and the share
// is exactly 100. Only the share turns red, as the condition names its aggregation. A single
// department has a share below 100 and stays plain.
test('a rule colours the cells of its own metric that meet it, and no others', () => {
  const measures = ['sum', 'percent'].map((aggregation) => ({ uniqueName: 'Cost', aggregation }));
  const table = openTable({ rows: [{ uniqueName: 'Department' }], measures });
  const rule = { formula: '#value >= 100', format: { color: 'red' } };
  table.addCondition({ ...rule, measure: 'Cost', aggregation: 'percent' });
  const drawing = table.getDrawing();
  const readColors = (row: Parameters<NonNullable<typeof drawing>['getCell']>[1]) =>
    drawing?.metrics.map((metric) => drawing.getCell(metric, row, TOTAL_PLACE).format?.color);
  expect(readColors(TOTAL_PLACE)).toEqual([undefined, 'red']);
  expect(readColors({ level: 1, group: 0 })).toEqual([undefined, undefined]);
});

test('the rows behind a number are those of the report', () => {
  const drawing = createTestTable().getDrawing();
  // Sales is the fourth department in sorted order, and `order[3]` gives the number of its group.
  const sales = { level: 1, group: drawing?.table.rows[1]?.order[3] ?? 0 };
  const behind = drawing?.getRowsBehind(sales, TOTAL_PLACE);
  const readRow = (row: number) => behind?.columns.map((_, column) => behind.getText(row, column));
  // Only the rows of Sales, out of the 400 in the report.
  expect(behind?.rowCount).toBe(126);
  expect(readRow(0)?.[0]).toBe('Sales');
  expect(behind?.columns.map(({ caption }) => caption)).not.toContain('WorkDateSplit');
  expect(readRow(0)?.[6]).toMatch(/^€\d+/);
});

describe('what is handed out', () => {
  test('can be written into without changing the table', () => {
    const table = createTestTable();
    const report = table.getReport();
    // These lines write into the grid options, a nested list of fields and the conditions, as a
    // shallow copy would protect only the outermost object.
    report.options.grid.type = 'classic';
    report.slice.rows?.pop();
    report.conditions.pop();
    table.getOptions().grid.showTotals = 'off';
    expect(table.getOptions().grid).toEqual(TEST_TABLE_VIEW.grid);
    expect(table.getRows()).toHaveLength(2);
    expect(table.getAllConditions()).toHaveLength(1);
    // Changes to a report take effect only once it is set.
    table.setReport(report);
    expect(table.getOptions().grid.type).toBe('classic');
  });

  // The test view has one condition. One is added with a negative id and one without an id, and
  // all three must end up with different ids above 0, so "-1" is replaced.
  test('has ids that popups don’t take for new conditions', () => {
    const table = createTestTable();
    const condition = { id: '-1', formula: '#value > 1', measure: '', format: {} };
    table.addCondition(condition);
    table.addCondition({ ...condition, id: undefined });
    const ids = table.getAllConditions().map(({ id }) => Number(id));
    expect(new Set(ids).size).toBe(3);
    expect(Math.min(...ids)).toBeGreaterThan(0);
  });
});

describe('after other fields were chosen', () => {
  test('groups and sorting stay where the same members lead', () => {
    const table = createTestTable();
    table.toggleGroup('rows', { level: 1, group: 0 });
    table.sortBy('rows', HOURS, TOTAL_PLACE, 'desc');
    const before = readLines(table);
    // Goes through the whole report, as a choice of fields does, and replaces only the given parts
    // of the slice.
    const change = (slice: PivotSlice) => {
      const report = table.getReport();
      table.setReport({ ...report, slice: { ...report.slice, ...slice } });
    };
    change({ reportFilters: [] });
    expect(readLines(table)).toEqual(before);
    // Now employees lead, so the opened department is no group of the first level any more, and
    // the folding returns to its default.
    change({ rows: [{ uniqueName: 'Employee' }, { uniqueName: 'Department' }] });
    expect(table.getDrawing()?.folding.rows).toEqual({ isOpen: false, except: [] });
    // The rows were sorted by hours, which are gone from the table, so this sorting goes with
    // them.
    change({ measures: [{ uniqueName: 'Cost', aggregation: 'sum' }] });
    expect(table.getDrawing()?.sorting).toEqual({});
  });
});

describe('news', () => {
  const open = async () => {
    const table = createTestTable();
    const onChange = vi.fn();
    // Lets the news from opening the table pass, so that `onChange` counts only what a test does
    // itself.
    await nextMoment();
    table.on(PIVOT_EVENTS.REPORT_CHANGE, onChange);
    return { table, onChange };
  };

  // Even the layout and the report that are set just as they were read count as a change. There is
  // no wait between the call and the check, as the listener must have been called by then.
  test.each<[string, (table: ExplorerTable) => void]>([
    ['a filter', (table) => table.setFilter('Department', { members: [] })],
    ['a sort', (table) => table.setSort('Department', 'desc')],
    ['folding', (table) => table.toggleGroup('rows', { level: 1, group: 0 })],
    ['a condition', (table) => table.removeAllConditions()],
    ['a format', (table) => table.setFormat({ type: 'NUMBER' }, 'Hours')],
    ['the layout', (table) => table.setOptions(table.getOptions())],
    ['a report', (table) => table.setReport(table.getReport())],
  ])('%s tells that there is something to save before the call returns', async (_, change) => {
    const { table, onChange } = await open();
    change(table);
    expect(onChange).toHaveBeenCalledOnce();
  });

  test('the height has its own mark, and many calls make one drawing', async () => {
    const { table, onChange } = await open();
    const onDraw = vi.fn();
    const end = table.subscribe(onDraw);
    const drawing = table.getDrawing();
    // The height changes neither the report's news nor the drawing.
    table.setDataModelProp('contentHeight', 12);
    expect([onChange.mock.calls.length, table.getDrawing()]).toEqual([0, drawing]);
    // Three changes in a row, but subscribers are called once, after all of them.
    table.setSort('Department', 'desc');
    table.setSort('Employee', 'desc');
    table.refresh();
    await nextMoment();
    expect(onDraw).toHaveBeenCalledOnce();
    end();
    // The count stays at one, as `end` has unsubscribed the listener.
    table.refresh();
    await nextMoment();
    expect(onDraw).toHaveBeenCalledOnce();
  });

  test('a finished report waits for its listeners, and reaches all who come together', async () => {
    const table = createTestTable({ tableViewData: null });
    // The report is finished before any listener is there, so the listeners below must still be
    // told of it.
    await nextMoment();
    const told: string[] = [];
    table.tableEventsService
      .setProps({ isPivotTableEmpty: true })
      .setTableInitializedAfterReportCompleted({ setIsReportCompleted: () => told.push('done') })
      .setContentHeightAfterReportCompleted({
        setContentHeight: (height) => told.push(`${height}`),
      })
      .openEditFieldsPopupAfterEmptyReportCompleted({
        openFieldsListPopup: () => told.push('list'),
      });
    await nextMoment();
    // The order matters as well: completion first, then the height, here 8, then the list of
    // fields.
    expect(told).toEqual(['done', '8', 'list']);
    table.setDataModelProp('contentHeight', 5);
    table.setReport(table.getReport());
    await nextMoment();
    // The first three entries are from the first report. The second brings the new height, but
    // doesn't open the list of fields again.
    expect(told.slice(3)).toEqual(['done', '5']);
  });
});

describe('charts', () => {
  const request = { type: 'column', maxDimensions: 1 };

  test('without fields of their own follow the table, but not its folding', async () => {
    const table = createTestTable();
    const onFirst = vi.fn();
    const onUpdate = vi.fn();
    // `onFirst` is called before this returns, and `onUpdate` for later changes until `end` is
    // called.
    const end = table.getChartData(request, onFirst, onUpdate);
    expect(onFirst.mock.lastCall?.[0].xAxis.categories).toHaveLength(5);
    // Opening groups changes the lines of the table, but none of the chart's values.
    table.setAllOpen('rows', true);
    await nextMoment();
    expect(onUpdate).not.toHaveBeenCalled();
    table.setFilter('Department', { members: ['Sales'] });
    await nextMoment();
    expect(onUpdate.mock.lastCall?.[0].xAxis.categories).toEqual(['Sales']);
    end();
    // Removing the filter would bring back all departments, but the chart has ended, so the count
    // stays at one.
    table.setFilter('Department', {});
    await nextMoment();
    expect(onUpdate).toHaveBeenCalledOnce();
  });

  test('with fields of their own only take formulas from it', async () => {
    const table = createTestTable();
    // The table has a metric with the same `uniqueName`. Its caption, "Cost per hour", wins over
    // the old one that is stored with the chart.
    const formula = { uniqueName: 'CalculatedMetric-1', caption: 'Old name', formula: '1' };
    const slice = { rows: [{ uniqueName: 'WorkDateSplit.Month' }], measures: [formula] };
    const onFirst = vi.fn();
    const onUpdate = vi.fn();
    table.getChartData({ ...request, slice }, onFirst, onUpdate);
    const [options] = onFirst.mock.lastCall ?? [];
    expect(options.xAxis.categories[0]).toBe('January 2026');
    expect(options.yAxis[0].title.text).toBe('Cost per hour');
    // The chart has its own slice, so a filter of the table doesn't concern it.
    table.setFilter('Department', { members: ['Sales'] });
    await nextMoment();
    expect(onUpdate).not.toHaveBeenCalled();
    table.addCalculatedMeasure({ ...formula, caption: 'One', formula: '1 + 0 * sum("Hours")' });
    await nextMoment();
    expect(onUpdate.mock.lastCall?.[0].series[0]).toMatchObject({ name: 'One' });
  });
});

test('a table that was left, or filled anew, keeps nothing of its data', async () => {
  const table = createTestTable();
  // A function of its own keeps `reportData` out of the test's scope. The listeners hold it on
  // purpose: if the table kept one of them, the data would stay in memory.
  const openAndLeave = async () => {
    const reportData = createTestData(100);
    table.renderTable({ reportData, tableViewData: TEST_TABLE_VIEW });
    table.on(PIVOT_EVENTS.REPORT_CHANGE, () => reportData);
    table.tableEventsService.updateStoreAfterGridDraw();
    table.getChartData({ type: 'column', maxDimensions: 1 }, () => reportData);
    table.getDrawing();
    await nextMoment();
    // A weak reference doesn't keep the data alive, so it shows later whether anything else does.
    return new WeakRef(reportData);
  };
  const left: WeakRef<object>[] = [];
  // The same table is filled 20 times, so each filling has to let go of the one before, and `end`
  // of the last.
  for (let i = 0; i < 20; i++) left.push(await openAndLeave());
  table.end();
  // The target of a new `WeakRef` stays alive until the current job ends, so a new task has to
  // start before the collection.
  await new Promise((resolve) => setTimeout(resolve));
  const devTools = cdp() as unknown as { send: (method: string) => Promise<void> };
  await devTools.send('HeapProfiler.collectGarbage');
  expect(left.filter((data) => data.deref())).toEqual([]);
  // After its end, the table still answers, but with nothing.
  expect([table.getDrawing(), table.getMeasures(), table.getMembers('Project')]).toEqual([
    undefined,
    [],
    [],
  ]);
});
