import { unique } from '../../../core/collections/listUtils';
import type { ReportState } from '../ReportState';
import { SelectAllState } from '../reportConstants';
import {
  type ReportDataRow,
  type RowSelectionKey,
  RowSelectionMode,
  type RowSelectionSettings,
} from '../reportRecords';

type Keys = readonly RowSelectionKey[];
type Rows = readonly ReportDataRow[];

interface WithSettings {
  rowSelectionSettings: RowSelectionSettings;
}

/** Identifies a row by the text of its key, or else by the `properties` object of its checkbox. */
function identify(key: RowSelectionKey, settings: RowSelectionSettings): unknown {
  return settings.isRowKeyBasedRowSelection ? toText(key) : key;
}

const toText = (key: RowSelectionKey): string =>
  Array.isArray(key) ? JSON.stringify(key.map(toText)) : String(key?.value);

const indexes = new WeakMap<Keys, ReadonlySet<unknown>>();

/** The keys as a set, to find them quickly. Cached, since a list may contain thousands of keys. */
function indexKeys(keys: Keys, settings: RowSelectionSettings) {
  const index = indexes.get(keys) ?? new Set(keys.map((key) => identify(key, settings)));
  indexes.set(keys, index);
  return index;
}

const getKey = ({ _groupInfo, __rowSelectionParams: params }: ReportDataRow) =>
  !_groupInfo && params?.isRowSelectionEnabled ? params.rowSelectionKeyValue : undefined;

const listKeys = (rows: Rows) => rows.flatMap((row) => toList(getKey(row)));
/** Wraps a key in a list, since `flatMap` would flatten a key that is a list itself. */
const toList = (key?: RowSelectionKey) => (key ? [key] : []);

/** The keys of the page's rows that can be selected, from top to bottom. */
export const getRowKeysFromCurrentPage = ({ data }: { data: Rows }) => listKeys(data);

/** The keys that the checkbox of a row, or of a group's header row, adds or removes. */
export function collectSelectableKeyValuesForARow({
  row,
  data,
}: {
  row: ReportDataRow;
  data: Rows;
}) {
  if (!row._groupInfo) return listKeys([row]);
  const heads = new Set<number | undefined>([row.rowKey]);
  const below = data.filter(({ parentRowKey, rowKey, _groupInfo }) => {
    const isBelow = parentRowKey !== undefined && heads.has(parentRowKey);
    if (isBelow && _groupInfo) heads.add(rowKey);
    return isBelow;
  });
  return listKeys(below);
}

interface KeysChange extends WithSettings {
  selectedRowsCurrent: Keys;
  isAdd: boolean;
  selectedRowsDelta: Keys;
}

export function addOrRemoveSelectedRows({
  selectedRowsCurrent: current,
  isAdd,
  selectedRowsDelta: delta,
  rowSelectionSettings: settings,
}: KeysChange): RowSelectionKey[] {
  if (settings.mode === RowSelectionMode.SINGLE_SELECT) {
    if (delta.length !== 1) {
      throw new Error('SINGLE_SELECT allow to select/unselect exactly one row');
    }
    return isAdd ? [...delta] : [];
  }
  const getId = (key: RowSelectionKey) => identify(key, settings);
  if (isAdd) return unique([...current, ...delta], getId);
  const removed = indexKeys(delta, settings);
  return current.filter((key) => !removed.has(getId(key)));
}

interface SelectAllChange extends WithSettings {
  selectedRowsCurrent: Keys;
  data: Rows;
  /** The user's choice: no rows, those of the page, or those of the whole report. */
  selectAllState: SelectAllState;
}

/** Selects or deselects all rows. For `allOnReport`, returns the loaded rows: others have no keys yet. */
export function changeSelectAllState({
  selectedRowsCurrent,
  data,
  selectAllState,
  rowSelectionSettings,
}: SelectAllChange): RowSelectionKey[] {
  const { mode, isAllowExternallySelectedRows } = rowSelectionSettings;
  if (mode === RowSelectionMode.SINGLE_SELECT) {
    throw new Error('SINGLE_SELECT mode doesnt support selectAllState');
  }
  const isAdd = selectAllState !== SelectAllState.none;
  // If the user can select rows on all pages, "none" also clears the selection on all pages.
  const isEverything = isAdd
    ? selectAllState === SelectAllState.allOnReport
    : mode === RowSelectionMode.MULTI_SELECT_ALL_PAGES;
  return addOrRemoveSelectedRows({
    selectedRowsCurrent: isAllowExternallySelectedRows && !isEverything ? selectedRowsCurrent : [],
    isAdd,
    selectedRowsDelta: listKeys(data),
    rowSelectionSettings,
  });
}

interface ShownSelection extends WithSettings {
  data: Rows;
  selectAllState?: SelectAllState;
  selectedRows: Keys;
}

/** The state of the checkbox for all rows. `allOnReport` stays on a page without selectable rows. */
export function adjustSelectAllState({
  data,
  selectAllState,
  selectedRows,
  rowSelectionSettings,
}: ShownSelection): SelectAllState {
  const isChosen = createChosenTest(selectedRows, rowSelectionSettings);
  const isAll = !data.some((row) => getKey(row) && !isChosen(row));
  if (isAll && selectAllState === SelectAllState.allOnReport) return selectAllState;
  return isAll && data.some(getKey) ? SelectAllState.allOnPage : SelectAllState.none;
}

function createChosenTest(selectedRows: Keys, settings: RowSelectionSettings) {
  const index = indexKeys(selectedRows, settings);
  return (row: ReportDataRow) => {
    const key = getKey(row);
    return Boolean(key && index.has(identify(key, settings)));
  };
}

interface RowsToMark extends WithSettings {
  data: ReportDataRow[];
  selectedRows?: Keys;
}

/**
 * Marks the selected rows. Only rows that change are new objects. The header row of a group is selected if
 * all selectable rows below it are.
 */
export function applySelectionToDataRows({
  data,
  selectedRows = [],
  rowSelectionSettings,
}: RowsToMark) {
  const isChosen = createChosenTest(selectedRows, rowSelectionSettings);
  const unchosenGroups = findUnchosenGroups(data, isChosen);
  const marked = data.map((row) =>
    markRow(row, row._groupInfo ? !unchosenGroups.has(row.rowKey) : isChosen(row)),
  );
  const isSame = marked.every((row, place) => row === data[place]);
  return { newData: isSame ? data : marked };
}

/** The keys of the groups with selectable rows that aren't all selected. */
function findUnchosenGroups(data: Rows, isChosen: (row: ReportDataRow) => boolean) {
  const found = new Set<number>();
  if (!data.some(({ _groupInfo }) => _groupInfo)) return found;
  const parents = new Map(data.map(({ rowKey, parentRowKey }) => [rowKey, parentRowKey]));
  for (const row of data) {
    if (!getKey(row) || isChosen(row)) continue;
    let rowKey = row.parentRowKey;
    while (rowKey !== undefined && !found.has(rowKey)) {
      found.add(rowKey);
      rowKey = parents.get(rowKey);
    }
  }
  return found;
}

function markRow(row: ReportDataRow, isSelected: boolean): ReportDataRow {
  const { __rowSelectionParams: params } = row;
  if (!params || Boolean(params.isSelected) === isSelected) return row;
  return { ...row, __rowSelectionParams: { ...params, isSelected } };
}

interface StateChange extends WithSettings {
  prevState: ReportState;
}

/** Updates the checkboxes of the rows to match `selectedRows`. */
export function selectDataRows({
  prevState: state,
  rowSelectionSettings,
  isRecalculateSelectAll = false,
}: StateChange & { isRecalculateSelectAll?: boolean }): ReportState {
  if (!state.__metadata.hasRowSelectionColumn) return state;
  const { newData: data } = applySelectionToDataRows({ ...state, rowSelectionSettings });
  const selectAllState = isRecalculateSelectAll
    ? adjustSelectAllState({ ...state, rowSelectionSettings })
    : state.selectAllState;
  return { ...state, data, selectAllState };
}

/** Lets the page replace its report's selected rows, even if all rows of the report were selected. */
export const replaceSelectedRows = ({
  prevState,
  selectedRows,
  rowSelectionSettings,
}: StateChange & { selectedRows: RowSelectionKey[] }) =>
  selectDataRows({
    prevState: { ...prevState, selectedRows, selectAllState: SelectAllState.none },
    rowSelectionSettings,
    isRecalculateSelectAll: true,
  });

export const clearSelection = ({ prevState, rowSelectionSettings }: StateChange) =>
  selectDataRows({
    prevState: { ...prevState, selectedRows: [], selectAllState: SelectAllState.none },
    rowSelectionSettings,
  });

type Selection = Pick<ReportState, 'data' | 'selectedRows' | 'selectAllState'>;

export const hasSelectedRows = ({ selectedRows, selectAllState }: Omit<Selection, 'data'>) =>
  selectedRows.length > 0 || selectAllState === SelectAllState.allOnReport;

interface Reading extends WithSettings {
  /** Whether the identifier of each row is returned as a list, as some pages expect. */
  isEveryKeyList?: boolean;
}

/** The selected rows in the form in which the page around the report receives them. */
export function getRowSelection(
  { data, selectedRows, selectAllState }: Selection,
  { rowSelectionSettings, isEveryKeyList }: Reading,
): { selectedRows: RowSelectionKey[]; isAllPagesSelected: boolean } {
  if (selectAllState === SelectAllState.allOnReport) {
    return { selectedRows: [], isAllPagesSelected: true };
  }
  const ordered = sortLikePage(selectedRows, data, rowSelectionSettings);
  const toEntry = (key: RowSelectionKey) => (Array.isArray(key) ? key : [key]);
  return {
    selectedRows: isEveryKeyList ? ordered.map(toEntry) : ordered,
    isAllPagesSelected: false,
  };
}

/** Sorts keys like the rows of the page. Keys of other pages come first, in the order of selection. */
function sortLikePage(keys: Keys, data: Rows, settings: RowSelectionSettings) {
  const places = new Map(listKeys(data).map((key, place) => [identify(key, settings), place]));
  const getPlace = (key: RowSelectionKey) => places.get(identify(key, settings)) ?? -1;
  return keys.toSorted((a, b) => getPlace(a) - getPlace(b));
}
