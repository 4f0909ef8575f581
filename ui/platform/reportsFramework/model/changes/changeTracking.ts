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

/** Who changes one of these is asked before the view is left. */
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

/** What makes a view another one, and what a page keeps of it for the way back. */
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

/** What the view holds now, to tell changes by. Nothing in a state is ever written to, so it is no copy. */
export const buildInitialValues = (state: ReportState): Pick<ReportState, ChangeKey> =>
  pickKeys(state, CHANGE_KEYS);

export const pickKeys = <Key extends keyof ReportState>(state: ReportState, keys: readonly Key[]) =>
  Object.fromEntries(keys.map((key) => [key, state[key]])) as Pick<ReportState, Key>;

/** The view as it was loaded or saved, without what is typed and doesn't apply yet. */
export const reset = (state: ReportState): ReportState => ({
  ...state,
  ...state.initialValues,
  filterEdits: {},
});

const modified = new WeakMap<ReportState, boolean>();

/** Whether the view is another than it was. Asked at each drawing, and worked out once for each state. */
export function hasChanges(state: ReportState) {
  const known = modified.get(state);
  if (known !== undefined) return known;
  const isModified = hasChangesOf(state, CHANGE_KEYS);
  modified.set(state, isModified);
  return isModified;
}

/** Whether people are asked before they leave the view. */
export const isDirty = (state: ReportState) => hasChangesOf(withoutSearch(state), DIRTY_KEYS);

export const isDirtyOrFilterChanged = (state: ReportState) =>
  hasChangesOf(withoutSearch(state), [...DIRTY_KEYS, 'filters']);

/** The fields for words beside a report's title: one for names, one for résumés. */
const SEARCHES = ['TextSearch', 'FullTextSearch'];

/** Looking somebody up is no work that could get lost, though a view that is saved keeps it. */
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

/** An answer tells of pages even where the view has none. */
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
      // Which parts there are is the answer's affair.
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

/** The filters that somebody has set. One that was opened and left as it was isn't among them. */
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

/** Nothing, an empty record and an empty list are all the same. */
function areEqual(a: unknown, b: unknown) {
  if (isEmpty(a) || isEmpty(b)) return isEmpty(a) && isEmpty(b);
  if (isObject(a) || Array.isArray(a))
    return deepEqual(a, b, { depth: 1, isEqual: haveEqualTexts });
  return a === b;
}

/** As the service reads them: in which order the keys of a record stand says nothing. */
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
