import { maskSecrets } from '../../../core/errors/maskSecrets';
import { deepEqual, isEmpty, isObject } from '../../../runtime/objects/objectUtils';
import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import { areEqualFormats } from '../columns/columnFormats';
import { flattenRepeatableColumns } from '../columns/repeatableColumnsUtils';
import {
  type FilterMap,
  isDefaultFilter,
  stripFilterEditState,
} from '../filters/reportFilterUtils';
import type { ReportState } from '../ReportState';
import type { ReportColumn, ReportPaging } from '../reportRecords';
import { stripValidationKeys } from '../selectors/selectorsTransform';

/** After a change of one of these fields, the user has to confirm before leaving the view. */
const DIRTY_KEYS = [
  'custom_filter',
  'columns',
  'extra_settings',
  'selectors',
  'chartSelectors',
  'chartTypes',
  'report_height',
  'show_actions_menu',
] as const satisfies (keyof ReportState)[];

/** The fields that count as changes of a view. A page also stores them until the user returns. */
export const CHANGE_KEYS = [
  ...DIRTY_KEYS,
  'sorting',
  'filters',
  'groups',
  'paging',
  'fields',
  'groupColumnWidth',
  'isFilterPanelVisible',
  'isExecutedReport',
  'view_mode',
] as const satisfies (keyof ReportState)[];
export type ChangeKey = (typeof CHANGE_KEYS)[number];

/** A snapshot of the view, to detect changes. It copies no values, since a state is never mutated. */
export const buildInitialValues = (state: ReportState): Pick<ReportState, ChangeKey> =>
  pickKeys(state, CHANGE_KEYS);

export const pickKeys = <Key extends keyof ReportState>(state: ReportState, keys: readonly Key[]) =>
  Object.fromEntries(keys.map((key) => [key, state[key]])) as Pick<ReportState, Key>;

/** The view as it was last loaded or saved, without filter values that aren't applied yet. */
export const reset = (state: ReportState): ReportState => ({
  ...state,
  ...state.initialValues,
  filterEdits: {},
});

const modified = new WeakMap<ReportState, boolean>();

/** Whether the view has changes. Called at each rendering, so the result is cached for each state. */
export function hasChanges(state: ReportState) {
  const known = modified.get(state);
  if (known !== undefined) return known;
  const isModified = hasChangesOf(state, CHANGE_KEYS);
  modified.set(state, isModified);
  return isModified;
}

/** Whether the user has to confirm before leaving the view. */
export const isDirty = (state: ReportState) => hasChangesOf(withoutSearch(state), DIRTY_KEYS);

export const isDirtyOrFilterChanged = (state: ReportState) =>
  hasChangesOf(withoutSearch(state), [...DIRTY_KEYS, 'filters']);

/** Types of the search fields beside a report's title: one searches names, the other résumés. */
const SEARCHES = ['TextSearch', 'FullTextSearch'];

/** Leaves out the search fields: a search is no work that could get lost, though a saved view stores it. */
function withoutSearch(state: ReportState): ReportState {
  const { selectors: before } = state.initialValues;
  if (!before || before === state.selectors) return state;
  const omit = (selectors: Selectors) => selectors.filter(({ type }) => !SEARCHES.includes(type));
  return {
    ...state,
    selectors: omit(state.selectors),
    initialValues: { ...state.initialValues, selectors: omit(before) },
  };
}

const hasChangesOf = (state: ReportState, keys: readonly ChangeKey[]) =>
  state.isViewDeleted === true ||
  keys.some((key) => key in state.initialValues && isChanged(state, key));

function isChanged({ initialValues: initial, ...state }: ReportState, key: ChangeKey) {
  if (initial[key] === state[key]) return false;
  switch (key) {
    case 'isExecutedReport':
      return false;
    case 'paging':
      return isPageSizeChanged(initial.paging, state.paging);
    case 'columns':
      return areColumnsChanged(initial.columns, state.columns);
    case 'selectors':
      return areSelectorsChanged(initial.selectors, state.selectors);
    case 'filters': {
      const read = (filters?: FilterMap) => getComparableFilters(filters, state.columns);
      return !areEqual(read(state.filters), read(initial.filters));
    }
    case 'custom_filter':
      return isCustomFilterChanged(initial.custom_filter, state.custom_filter);
    default:
      return !areEqual(state[key], initial[key]);
  }
}

/** A response sets `paging` even if the view has none, so a missing initial value is no change. */
const isPageSizeChanged = (initial?: ReportPaging, current?: ReportPaging) =>
  initial !== undefined && current?.rowsOnPage !== initial.rowsOnPage;

type Columns = readonly ReportColumn[];

function areColumnsChanged(initial: Columns = [], current: Columns = []) {
  return (
    initial.length !== current.length ||
    current.some((column, place) => {
      const before = initial[place];
      return before !== column && (before?.name !== column.name || isColumnChanged(before, column));
    })
  );
}

function isColumnChanged(before: ReportColumn, column: ReportColumn): boolean {
  const { repeatableColumns: parts = [] } = column;
  return (
    !areEqualFormats(before.format, column.format) ||
    !deepEqual(before.column_settings ?? null, column.column_settings ?? null) ||
    parts.some((part) => {
      // Responses add and remove repeated columns, such as "Job 3": compares only those in both versions.
      const other = before.repeatableColumns?.find(({ name }) => name === part.name);
      return other !== undefined && other !== part && isColumnChanged(other, part);
    })
  );
}

type Selectors = readonly ReportSelector[];

function areSelectorsChanged(initial?: Selectors, current?: Selectors) {
  if (!initial || !current) return false;
  if (initial.length !== current.length) return true;
  const byName = new Map(current.map((selector) => [selector.name, selector]));
  return initial.some((selector) => {
    const other = byName.get(selector.name);
    return !areEqual(
      stripValidationKeys(selector.parameters),
      stripValidationKeys(other?.parameters),
    );
  });
}

/** The column filters that the user has set, without those that are still in their initial state. */
function getComparableFilters(filters: FilterMap = {}, columns: Columns) {
  const byName = new Map(flattenRepeatableColumns({ columns }).map((one) => [one.name, one]));
  return Object.fromEntries(
    Object.entries(filters).flatMap(([name, filter]) => {
      const column = byName.get(name);
      if (!column) {
        warnOfUnknownColumn(filter);
        return [];
      }
      const isUntouched = isDefaultFilter({ column, filterObj: filter });
      return isUntouched ? [] : [[name, stripFilterEditState(filter)]];
    }),
  );
}

const reported = new WeakSet<object>();

function warnOfUnknownColumn(filter: object) {
  if (reported.has(filter)) return;
  reported.add(filter);
  console.warn(
    `Unknown column. Probably this is attempt to load very old settings. Page URL: ${maskSecrets(location.href)}`,
  );
}

const isCustomFilterChanged = (initial?: ReportCustomFilter, current?: ReportCustomFilter) =>
  Boolean(initial?.enabled) !== Boolean(current?.enabled) ||
  !haveEqualTexts(initial?.filter, current?.filter);

/** Whether two values are equal. `undefined`, an empty object and an empty list count as the same. */
function areEqual(a: unknown, b: unknown) {
  if (isEmpty(a) || isEmpty(b)) return isEmpty(a) && isEmpty(b);
  if (isObject(a) || Array.isArray(a))
    return deepEqual(a, b, { depth: 1, isEqual: haveEqualTexts });
  return a === b;
}

/** Compares two values as JSON, like the service. The order of an object's keys doesn't matter. */
function haveEqualTexts(a: unknown, b: unknown) {
  if (a === b) return true;
  try {
    const [before, now] = [JSON.stringify(a), JSON.stringify(b)];
    if (before === now) return true;
    return Boolean(before && now) && deepEqual(JSON.parse(before), JSON.parse(now));
  } catch (error) {
    console.error('Unable to compare', a, 'and', b, error);
    return false;
  }
}
