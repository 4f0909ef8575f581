/*
 * Pins down which differences between a state and its `initialValues` count as changes, and how
 * serious they are. `hasChanges` is the widest question, `isDirtyOrFilterChanged` ignores
 * differences such as sorting or page size, and `isDirty` ignores column filters as well. The
 * tests start from a loaded fake view or the initial state, and compare an altered copy with the
 * values remembered at the start. `reset` has to lead back to a state without changes.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { ReportState } from '../ReportState';
import { INITIAL_REPORT_STATE } from '../ReportState';
import type { ReportColumn } from '../reportRecords';
import { createView, loadView } from '../views/fakeView';
import {
  buildInitialValues,
  hasChanges,
  isDirty,
  isDirtyOrFilterChanged,
  reset,
} from './changeTracking';

// Without this, the `console.warn` that one test silences would stay silent for the tests after
// it.
afterEach(() => vi.restoreAllMocks());

const operators = [{ name: 'like', description: 'Contains', is_default: true }];

function open() {
  const view = createView();
  // Gives the columns `like` as their default operator, the same one that `filter` uses for the
  // filters below.
  for (const column of view.report.columns ?? []) column.filter = { operators };
  const state = loadView(view);
  return { ...state, initialValues: buildInitialValues(state) };
}

type Change = (state: ReportState) => Partial<ReportState>;
/**
 * Merges `more` into the format of each column or, with `isPart`, into the formats of its
 * repeatable parts, while the column's own format stays as it is.
 */
const format = (more: object, isPart = false) =>
  (({ columns }) => ({
    columns: columns.map((column): ReportColumn => {
      if (!isPart) return { ...column, format: { ...column.format, ...more } };
      const parts = column.repeatableColumns?.map((part) => ({
        ...part,
        format: { ...part.format, ...more },
      }));
      // Spreading undefined adds nothing, so a column without parts doesn't gain an empty
      // `repeatableColumns` key.
      return { ...column, ...(parts && { repeatableColumns: parts }) };
    }),
  })) satisfies Change;
const filter = (more: object) => ({ field_name: 'Hidden', operator: { name: 'like' }, ...more });

// The last value stands for the three answers: 'modified' is true, false, false; 'filtered' is
// true, true, false; 'dirty' is true for all three. Going to page 3 with 20 rows a page is no
// change, but going from 20 to 50 rows is 'modified'. Errors noted beside a parameter don't count,
// whereas another date makes the view dirty.
test.each<[string, Change, 'the same' | 'modified' | 'filtered' | 'dirty']>([
  ['wider columns', format({ width: 300, padding: '' }), 'the same'],
  ['another name of a column', format({ label: 'X' }), 'dirty'],
  ['another name of a part of a column', format({ label: 'X' }, true), 'dirty'],
  [
    'other settings of a column',
    ({ columns }) => ({
      columns: columns.map((column) => ({ ...column, column_settings: { settings: 1 } })),
    }),
    'dirty',
  ],
  ['another order', ({ columns }) => ({ columns: columns.toReversed() }), 'dirty'],
  [
    'another page',
    () => ({ paging: { pageNumber: 3, rowsOnPage: 20, totalRows: 90 } }),
    'the same',
  ],
  ['bigger pages', () => ({ paging: { pageNumber: 1, rowsOnPage: 50 } }), 'modified'],
  ['a run', () => ({ isExecutedReport: true, data: [{ rowKey: 1 }] }), 'the same'],
  ['another sorting', () => ({ sorting: [{ name: 'Hours' }] }), 'modified'],
  ['nothing instead of an empty list', () => ({ chartTypes: undefined }), 'the same'],
  [
    'a checked parameter',
    ({ selectors }) => ({
      selectors: selectors.map((one) => ({
        ...one,
        parameters: { ...one.parameters, errors: [1] },
      })),
    }),
    'the same',
  ],
  [
    'another parameter',
    ({ selectors }) => ({
      selectors: selectors.map((one) => ({ ...one, parameters: { date: '2020-01-01' } })),
    }),
    'dirty',
  ],
  ['a condition switched off', () => ({ custom_filter: { enabled: false } }), 'the same'],
  ['a condition', () => ({ custom_filter: { filter: { name: 'Name' } } }), 'dirty'],
  [
    'a filter',
    ({ filters }) => ({
      filters: { ...filters, Hours_1: { field_name: 'Hours', index: 1, values: ['9'] } },
    }),
    'filtered',
  ],
  [
    'a filter that was left as it was',
    ({ filters }) => ({
      filters: { ...filters, Boxes: filter({ field_name: 'Boxes', values: [] }) },
    }),
    'the same',
  ],
])('%s: the view is %s', (_, change, expected) => {
  const before = open();
  const state = { ...before, ...change(before) };
  const isFiltered = expected === 'filtered' || expected === 'dirty';
  expect([hasChanges(state), isDirtyOrFilterChanged(state), isDirty(state)]).toEqual([
    expected !== 'the same',
    isFiltered,
    expected === 'dirty',
  ]);
  // Also runs for the rows that are 'the same', so `reset` must not create a change where there
  // was none.
  expect(hasChanges(reset(state))).toBe(false);
});

test.each(['TextSearch', 'FullTextSearch'])(
  'who has only looked somebody up by a %s leaves without a question',
  (type) => {
    const before = open();
    const search = { name: 'Words', type, parameters: {}, options: {} };
    const selectors = [...before.selectors, search];
    // The empty search goes into both the selectors and the initial values, so the typed 'zoe' is
    // the only difference.
    const view = { ...before, selectors, initialValues: { ...before.initialValues, selectors } };
    const found = { ...search, parameters: { SearchText: 'zoe' } };
    const state = { ...view, selectors: [...before.selectors, found] };
    expect([hasChanges(state), isDirtyOrFilterChanged(state), isDirty(state)]).toEqual([
      true,
      false,
      false,
    ]);
    // The exception covers the search alone. A changed height beside it still makes the view
    // dirty.
    expect(isDirty({ ...state, report_height: 12 })).toBe(true);
  },
);

test('the same filters with their keys in another order are no change', () => {
  const before = open();
  const condition = { name: 'Name', operator: 'like', value: 'a' };
  const Boxes = filter({ field_name: 'Boxes', values: ['9'] });
  const state = {
    ...before,
    filters: { Boxes },
    custom_filter: { enabled: true, filter: { children: [condition], type: 'AND' } },
  };
  // Adding `field_name` after the rest moves it to the end of the object. Comparing the filters as
  // serialized text would take that for a change.
  const { field_name, ...rest } = Boxes;
  const filters = { Boxes: { ...rest, field_name } };
  const custom_filter = { enabled: true, filter: { type: 'AND', children: [condition] } };
  const initialValues = buildInitialValues(state);
  expect(hasChanges({ ...state, initialValues, filters, custom_filter })).toBe(false);
});

test('a filter whose column is gone is told of once, and changes nothing', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const before = open();
  const filters = { ...before.filters, Gone: filter({ field_name: 'Gone', values: ['a'] }) };
  expect(hasChanges({ ...before, filters })).toBe(false);
  expect(isDirtyOrFilterChanged({ ...before, filters })).toBe(false);
  // Two questions were asked about the same unknown column, but there is a single warning.
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/^Unknown column\..* Page URL: http/)]]);
});

test('neither a report that is loading nor a view without pages counts as changed', () => {
  expect(hasChanges(INITIAL_REPORT_STATE)).toBe(false);
  const view = createView();
  // With no stored page settings there is no size to compare with, so the 60 rows set below are
  // not a change, unlike the 50 in the table above.
  view.settings.page = undefined;
  const state = loadView(view);
  const paging = { pageNumber: 1, rowsOnPage: 60 };
  expect(hasChanges({ ...state, initialValues: buildInitialValues(state), paging })).toBe(false);
});
