/*
 * Tests the way of filters through `FiltersPanelState`: building the panel's state from a stored
 * report, editing or clearing it, and calculating what to apply. The fixtures carry additional
 * `future` fields and null values, so a conversion that drops or tidies up anything makes the
 * first test fail. The later tests cover what an edit changes and what clearing leaves behind.
 */
import { expect, test } from 'vitest';
import type { ReportCustomFilter } from '../../../services/reports/reportViewRecords';
import type { ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import { FiltersPanelState } from './FiltersPanelState';

const operators = ['like', 'between', 'Yes'].map((name) => ({ name, description: name }));
const column = (name: string, more: object = {}) =>
  ({ name, data_type: 'STRING', filter: { operators }, ...more }) as ReportColumn;
/**
 * `Hours` repeats once, as `Hours_1`. The repetition has a name of its own but points back to its
 * parent and its index.
 */
const columns = [
  column('Name'),
  column('Hours', { repeatableColumns: [column('Hours_1', { parentName: 'Hours', index: 1 })] }),
];

/** A filter's operator with a field that the client doesn't know. */
const like = { name: 'like', future: 1 };
/**
 * The key of a repeated column's filter is `Hours_1`, while its `field_name` is the parent's name.
 * The tests expect this difference to survive.
 */
const stored: Record<string, ReportColumnFilter> = {
  Name: { field_name: 'Name', operator: like, values: ['a'], future: 1 },
  Hours_1: { field_name: 'Hours', index: 1, operator: { name: 'Yes' } },
};
/**
 * 'resembles' is not among the columns' operators, so the tree also covers a condition that the
 * panel can't match to one.
 */
const tree = {
  type: 'OR',
  future: 1,
  children: [
    { type: 'RepColumn', name: 'Name', operator: 'resembles', value: 'x', future: 1 },
    { type: 'RepColumn', name: 'Name', operator: 'like', value: 'x' },
  ],
};
/** A condition with null in place of missing values, as some services send them. */
const empty = JSON.parse('{"id": 7, "type": "RepColumn", "name": "Name", "children": null}');
const build = (customFilter?: ReportCustomFilter | null) =>
  FiltersPanelState.buildInitialState({ selectors: [], filters: stored, customFilter, columns });

test.each([
  { enabled: true, filter: tree, future: 1 },
  { enabled: true, filter: { type: 'NOT', children: [empty] } },
  { enabled: false, filter: null },
  {},
])('what nobody touched goes back as it came: %j', (customFilter) => {
  const applied = FiltersPanelState.calculateDiffToApply(build(customFilter));
  expect(applied).toEqual({ selectors: [], filters: stored, custom_filter: customFilter });
  // Stricter than the line above: an untouched filter has to be the very same object, not an equal
  // copy.
  expect(applied.filters.Name).toBe(stored.Name);
  // `toEqual` treats a missing property and an undefined one alike, so the absence of the key
  // needs its own check.
  expect('custom_filter' in FiltersPanelState.calculateDiffToApply(build())).toBe(false);
});

test('an edit is marked, checked for its operator, and names the column that repeats', () => {
  const { filtersConverted } = build();
  // The parent's name is the part before the underscore: `Hours_1` gives 'Hours', and 'Name' stays
  // 'Name'.
  const edit = (fieldName: string, filterConfig: object, filters = filtersConverted) =>
    FiltersPanelState.setColumnFilter({
      field: { fieldName, fieldParentName: fieldName.split('_')[0] },
      params: { filterConfig, filtersConverted: filters },
      columns,
    });
  const typed = edit('Name', { operator: { name: 'like' }, values: ['b'], rawValues: ['b'] });
  // The edit names only 'like', yet the result must match `like` with its `future` field: choosing
  // the same operator again keeps the stored one's additional data.
  expect(typed.Name).toMatchObject({ operator: like, status: 2, rawValuesErrors: [] });
  const range = edit('Name', { operator: { name: 'between' } }, typed);
  // Only the operator changes here, so the filter still holds the single value 'b', which isn't a
  // complete range and gives one error.
  expect(range.Name?.rawValuesErrors).toHaveLength(1);
  // Unlike 'like' above, a newly chosen operator mustn't inherit `future` from the previous one.
  expect(range.Name?.operator).toEqual({ name: 'between' });

  // Leaves out the stored filter of `Hours_1`, so that the edit has to begin a new one. Its
  // expected status is 1, against 2 for the edit of a stored filter above.
  const { Hours_1, ...others } = filtersConverted;
  const begun = edit('Hours_1', { operator: { name: 'like' }, values: ['1'], index: 1 }, others);
  expect(begun.Hours_1).toMatchObject({ status: 1 });
  const model = { ...build(), filtersConverted: begun };
  expect(FiltersPanelState.calculateDiffToApply(model).filters.Hours_1).toMatchObject({
    field_name: 'Hours',
    index: 1,
    values: ['1'],
  });
});

test('clearing keeps an operator that needs a value, and drops filters without a column', () => {
  const gone = { field_name: 'Gone', operator: { name: 'like' }, values: ['a'] };
  const prevState = FiltersPanelState.buildInitialState({
    selectors: [],
    filters: { ...stored, Gone: gone },
    columns,
  });
  const { filtersConverted } = FiltersPanelState.clearAllFilters({ prevState, columns });
  // `Name` keeps its operator and loses its values. `Hours_1` had 'Yes', stored without values,
  // and is expected to go to 'like', the first operator in the list.
  expect(filtersConverted).toMatchObject({
    Name: { operator: like, values: [] },
    Hours_1: { operator: { name: 'like' }, values: [] },
  });
  expect(filtersConverted).not.toHaveProperty('Gone');
  // Starts from the same `prevState` again, so this also fails if clearing all filters has
  // modified it. Clearing a single filter leaves `Gone` in place, although it has no column.
  const one = FiltersPanelState.clearFilter({ prevState, filterName: 'Name', columns });
  expect(one.filtersConverted).toMatchObject({ Name: { values: [] }, Gone: gone });
});
