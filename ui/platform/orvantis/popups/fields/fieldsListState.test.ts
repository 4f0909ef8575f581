/*
 * Checks the pure functions that read, change and write the layout of fields, without any dialog.
 * The tests read a layout from `SLICE`, or from a smaller slice, change it with the help of
 * `FIELDS`, and compare the names in the four areas. As a layout is never changed in place, the
 * one from before can serve for comparison.
 */
import { expect, test } from 'vitest';
import type { TableFieldDescription } from '../../contract/TableApi';
import type { PivotSlice } from '../../contract/tableRecords';
import {
  type AreaType,
  canDropField,
  dropField,
  type FieldsListState,
  followCalculatedMetrics,
  isFieldsLayoutChanged,
  listAggregations,
  readLayout,
  setMetricAggregation,
  TARGET_AREAS,
  takeField,
  toggleField,
  writeLayout,
} from './fieldsListState';

/**
 * Makes an entry for a map of fields. Unless told otherwise, it is a text field that can only be
 * counted.
 */
const field = (
  uniqueName: string,
  more: Partial<TableFieldDescription> = {},
): [string, TableFieldDescription] => [
  uniqueName,
  { uniqueName, name: uniqueName, type: 'string', availableAggregations: ['count'], ...more },
];
const number = { type: 'number', availableAggregations: ['sum', 'average'] };
/**
 * Month has no aggregations, so it can't become a metric. Gone and GoneToo are used in `SLICE` but
 * left out here, as fields whose columns no longer exist.
 */
const FIELDS = new Map([
  field('Department'),
  field('Month', { availableAggregations: undefined }),
  field('Hours', number),
  field('Cost', number),
  field('Share', { type: 'number', calculated: true, formula: '1', availableAggregations: [] }),
]);

/**
 * Hours already uses both of its aggregations, so no further metric can be made of it. Hidden is
 * inactive and therefore not part of the layout, which makes GoneToo "metric 3".
 */
const SLICE: PivotSlice = {
  rows: [{ uniqueName: 'Department', sort: 'desc', filter: { members: ['Sales'] } }],
  columns: [{ uniqueName: '[Measures]' }, { uniqueName: 'Gone' }],
  measures: [
    { uniqueName: 'Hours', aggregation: 'sum', caption: 'Worked' },
    { uniqueName: 'Hours', aggregation: 'average' },
    { uniqueName: 'Share', formula: '1', caption: 'Share' },
    { uniqueName: 'Hidden', formula: '2', active: false },
    { uniqueName: 'GoneToo', aggregation: 'sum' },
  ],
  sorting: { rows: {} },
};

/**
 * Gives one string for each area, in the order filters, columns, rows, metrics.
 */
const list = (layout: FieldsListState) =>
  TARGET_AREAS.map((area) => layout[area].map(({ entry }) => entry.uniqueName).join(' '));

/** Takes an item by its area and index: "metric 1" is the second metric. */
function take(layout: FieldsListState, from: string) {
  // With a number, the item is one that stands in the layout. A name alone, such as "Cost", makes
  // a new item from the list of all fields.
  const [area, place] = from.split(' ');
  const item = place ? layout[area as 'row'][Number(place)] : undefined;
  return item ? { ...item, from: area as AreaType } : takeField(from);
}

test('what isn’t touched is written as it was', () => {
  const layout = readLayout(SLICE);
  expect(isFieldsLayoutChanged(layout, readLayout(SLICE))).toBe(false);
  const { measures = [], ...written } = writeLayout(SLICE, layout);
  expect(written).toEqual({ ...written, rows: SLICE.rows, columns: SLICE.columns });
  expect(written.sorting).toBe(SLICE.sorting);
  // Share has a formula, so it is written as active. Hidden isn't in the layout, but its formula
  // must not get lost, so it follows at the end as inactive.
  expect(measures.map(({ uniqueName, active }) => [uniqueName, active])).toEqual([
    ['Hours', undefined],
    ['Hours', undefined],
    ['Share', true],
    ['GoneToo', undefined],
    ['Hidden', false],
  ]);
});

// A field from the list can't enter an area that has it, while one from another area can. "column
// 0" is the metrics placeholder, which fits only rows and columns. "column 1" is Gone: without a
// description it has no free aggregation, so it can't become a metric.
test.each<[what: string, AreaType, boolean]>([
  ['Department', 'row', false],
  ['Department', 'column', true],
  ['Department', 'metric', true],
  ['Month', 'metric', false],
  ['Hours', 'metric', false],
  ['Cost', 'metric', true],
  ['Share', 'metric', false],
  ['metric 2', 'metric', true],
  ['metric 2', 'row', false],
  ['metric 2', 'allMeasures', true],
  ['metric 0', 'filter', true],
  ['column 0', 'row', true],
  ['column 0', 'metric', false],
  ['column 0', 'allMeasures', false],
  ['column 1', 'row', true],
  ['column 1', 'metric', false],
  ['metric 3', 'allMeasures', true],
])('%s can go to %s: %s', (what, to, can) => {
  const layout = readLayout(SLICE);
  expect(canDropField(layout, take(layout, what), to, FIELDS)).toBe(can);
  // A refused drop returns the very same object, not a copy.
  if (!can) expect(dropField(layout, take(layout, what), to, FIELDS)).toBe(layout);
});

// The index counts the items as they stood before the move. "metric 0" to place 2 goes behind the
// second Hours, so the names look unchanged and only the aggregations have swapped. Gone is
// dropped on the filters as a new item, and leaves the columns because a field stands in only one
// of filters, columns and rows.
test.each<[what: string, AreaType, index: number | undefined, string[]]>([
  ['metric 0', 'metric', 2, ['', '[Measures] Gone', 'Department', 'Hours Hours Share GoneToo']],
  ['metric 3', 'metric', 0, ['', '[Measures] Gone', 'Department', 'GoneToo Hours Hours Share']],
  ['row 0', 'column', 1, ['', '[Measures] Department Gone', '', 'Hours Hours Share GoneToo']],
  ['metric 0', 'row', 0, ['', '[Measures] Gone', 'Hours Department', 'Hours Share GoneToo']],
  ['Cost', 'metric', 1, ['', '[Measures] Gone', 'Department', 'Hours Cost Hours Share GoneToo']],
  ['Gone', 'filter', undefined, ['Gone', '[Measures]', 'Department', 'Hours Hours Share GoneToo']],
  ['row 0', 'allMeasures', 0, ['', '[Measures] Gone', '', 'Hours Hours Share GoneToo']],
])('%s goes to %s, place %s', (what, to, index, areas) => {
  const layout = readLayout(SLICE);
  const dropped = dropField(layout, take(layout, what), to, FIELDS, index);
  expect(list(dropped)).toEqual(areas);
  expect(isFieldsLayoutChanged(layout, dropped)).toBe(true);
});

test('a field takes its filter and order along, a metric its aggregation nowhere', () => {
  const layout = readLayout(SLICE);
  const moved = dropField(layout, take(layout, 'row 0'), 'column', FIELDS);
  expect(moved.column.at(-1)?.entry).toEqual(SLICE.rows?.[0]);
  const row = dropField(layout, take(layout, 'metric 0'), 'row', FIELDS);
  // The aggregation and the caption "Worked" are dropped, as they have no meaning outside the
  // metrics.
  expect(row.row.at(-1)?.entry).toEqual({ uniqueName: 'Hours' });
});

test('a field that is given no place stands before the metrics', () => {
  // An empty slice still gets the metrics placeholder in its columns. The default index is 1 - 1 =
  // 0, so Month goes before it, whereas an explicit index of 2 puts Department behind it.
  const layout = dropField(readLayout({}), takeField('Month'), 'column', FIELDS);
  expect(list(layout)[1]).toBe('Month [Measures]');
  expect(list(dropField(layout, takeField('Department'), 'column', FIELDS, 2))[1]).toBe(
    'Month [Measures] Department',
  );
});

test('a tick finds a field’s place, and its end takes all of it out', () => {
  let layout = readLayout({});
  for (const name of ['Month', 'Hours', 'Share']) layout = toggleField(layout, name, true, FIELDS);
  // The tick gave Hours the sum, so this second metric gets the average.
  layout = dropField(layout, takeField('Hours'), 'metric', FIELDS);
  expect(list(layout)).toEqual(['', '[Measures]', 'Month', 'Hours Share Hours']);
  expect(layout.metric.map(({ entry }) => entry.aggregation)).toEqual([
    'sum',
    undefined,
    'average',
  ]);
  // Unticking works by name, so both metrics of Hours go.
  expect(list(toggleField(layout, 'Hours', false, FIELDS))[3]).toBe('Share');
});

test('two metrics of a field never have the same aggregation, nor a name of another one', () => {
  const layout = readLayout({ measures: SLICE.measures?.slice(0, 1) });
  const [hours] = layout.metric;
  if (!hours) throw new Error('No metric');
  const two = dropField(layout, takeField('Hours'), 'metric', FIELDS);
  // The average is taken by the other metric. The metric's own sum stays in the list, or its
  // current choice would be missing.
  expect(listAggregations(two, hours, FIELDS.get('Hours'))).toEqual(['sum']);
  const changed = setMetricAggregation(layout, hours.id, 'average');
  expect(changed.metric[0]?.entry).toEqual({ uniqueName: 'Hours', aggregation: 'average' });
});

test('calculated metrics that were made or deleted meanwhile come and go, columns that are gone stay', () => {
  const layout = readLayout(SLICE);
  // A copy, as the other tests share `FIELDS`.
  const now = new Map(FIELDS);
  now.delete('Share');
  now.set(...field('New', { calculated: true, formula: '3', availableAggregations: [] }));
  // Share was known as calculated and is gone, so it is removed. GoneToo was unknown before as
  // well, so it stays.
  expect(list(followCalculatedMetrics(layout, FIELDS, now))[3]).toBe('Hours Hours GoneToo New');
});
