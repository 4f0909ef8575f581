import { withSortableDates } from '../../../core/dates/writtenDates';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { FreezeSide } from '../../../services/reports/reportTypes';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import type { FieldsChange } from '../../model/changes/columnChanges';
import { isVisibleColumn } from '../../model/columns/columnVisibility';
import { isCustomColumnName } from '../../model/columns/customColumnNaming';
import type { AvailableFields } from '../../model/columns/selectedColumns';
import { moveBlock } from '../../model/reportArrayUtils';
import type { CustomColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { type CustomColumnModes, renameByModes } from '../customColumns/customColumnNames';
import {
  type ColumnEditorItem,
  createItem,
  findByLabel,
  getCustomLabel,
  type Items,
  isPinned,
} from './columnEditorItems';

/** The state of the columns editor. The functions in this file never mutate a state. */
export interface ColumnSettingsEditorState {
  /** Columns that can be added to the report, sorted by label. */
  available: Items;
  /** The visible columns of the report, in their order. */
  selected: Items;
  /** Columns of the report that are never visible. The editor preserves them. */
  hiddenFields: Items;
  /** The names of the report's columns before any change. */
  formerNames: readonly string[];
  /** The search text for available columns. On phones, each list has a search of its own. */
  availableFilter: string;
  selectedFilter: string;
  isRowActionsEnabled?: boolean;
}

type State = ColumnSettingsEditorState;

interface ReportFields extends Pick<AvailableFields, 'repeatedLabels'> {
  allFieldsMap: Readonly<Record<string, ServerColumn>>;
  selectedFieldsNames: readonly string[];
  selectedFieldsFormatsMap: ReadonlyMap<string, ReportColumnFormat>;
  isRowActionsEnabled?: boolean;
}

export function createState({
  allFieldsMap,
  repeatedLabels = {},
  selectedFieldsNames,
  selectedFieldsFormatsMap,
  isRowActionsEnabled,
}: ReportFields): State {
  const isShown = ({ name, isCustomColumn }: ColumnEditorItem) => {
    const field = allFieldsMap[name];
    return isCustomColumn || Boolean(field && isVisibleColumn(field));
  };
  const create = (name: string, format?: ReportColumnFormat) => ({
    ...createItem(name, allFieldsMap[name], format),
    ...(repeatedLabels[name] && { repeatedLabels: repeatedLabels[name] }),
  });
  const chosen = selectedFieldsNames.map((name) =>
    create(name, selectedFieldsFormatsMap.get(name)),
  );
  const names = new Set(selectedFieldsNames);
  const others = Object.keys(allFieldsMap)
    .filter((name) => !names.has(name))
    .map((name) => ({ ...create(name), selectable: true }));
  return {
    selected: chosen.filter(isShown),
    hiddenFields: chosen.filter((item) => !isShown(item)),
    available: sortByLabel(others.filter(isShown)),
    formerNames: selectedFieldsNames,
    availableFilter: '',
    selectedFilter: '',
    isRowActionsEnabled,
  };
}

/** Sorts labels by their character codes, and dates in labels by time. */
function sortByLabel(items: Items) {
  const texts = new Map(items.map((item) => [item, withSortableDates(item.label)]));
  const getText = (item: ColumnEditorItem) => texts.get(item) ?? '';
  return items.toSorted((a, b) => {
    const [first, second] = [getText(a), getText(b)];
    return first === second ? 0 : first < second ? -1 : 1;
  });
}

const clearFilter = { availableFilter: '', selectedFilter: '' };

export const handleAvailableFilterChange = (state: State, availableFilter: string): State => ({
  ...state,
  availableFilter,
  available: untickHidden(state.available, availableFilter),
});

export const handleSelectedFilterChange = (state: State, selectedFilter: string): State => ({
  ...state,
  selectedFilter,
  selected: untickHidden(state.selected, selectedFilter),
});

/** Searches in both lists of the columns editor: the available columns and those of the report. */
export const handleFilterChange = (state: State, filter: string) =>
  handleAvailableFilterChange(handleSelectedFilterChange(state, filter), filter);

/** Deselects columns that the search hides, so that the user can't add or remove them unseen. */
function untickHidden(items: Items, filter: string) {
  const found = new Set(findByLabel(items, filter));
  return items.map((item) => (item.selected && !found.has(item) ? untick(item) : item));
}

const untick = (item: ColumnEditorItem) => (item.selected ? { ...item, selected: false } : item);

export interface Ticks {
  names: readonly string[];
  selected: boolean;
}

export const handleSelectAvailable = (state: State, ticks: Ticks): State => ({
  ...state,
  available: tick(state.available, ticks),
});

export const handleSelectSelected = (state: State, ticks: Ticks): State => ({
  ...state,
  selected: tick(state.selected, ticks),
});

function tick(items: Items, { names, selected }: Ticks) {
  const ticked = new Set(names);
  return items.map((item) => (ticked.has(item.name) ? { ...item, selected } : item));
}

/** Adds columns at the report's end. They stay selected, so that the user can move them at once. */
export function handleAdd(state: State, added: Items): State {
  const names = new Set(added.map(({ name }) => name));
  const selected = numberPins([...state.selected, ...added]);
  const pinned = selected.filter(isPinned);
  if (!reportToggles.hasFrozenFormats()) {
    pinned.sort((a, b) => Number(a.frozen_order ?? 0) - Number(b.frozen_order ?? 0));
  }
  return {
    ...state,
    ...clearFilter,
    selected: [...pinned, ...selected.filter((item) => !isPinned(item))],
    available: state.available.filter(({ name }) => !names.has(name)),
  };
}

/** Removes columns. Custom columns are deleted, others can be added again, but lose their pin. */
export function handleRemove(state: State, removed: Items): State {
  const names = new Set(removed.map(({ name }) => name));
  const selected = state.selected.filter(({ name }) => !names.has(name));
  const returned = removed.filter(({ isCustomColumn }) => !isCustomColumn);
  const unpinned = reportToggles.hasFrozenFormats() ? returned.map((item) => pin(item)) : returned;
  return {
    ...state,
    ...clearFilter,
    selected: removed.some(isPinned) ? numberPins(selected) : selected,
    available: sortByLabel([...state.available, ...unpinned].map(untick)),
  };
}

/** Numbers the pinned columns from 0, if the user can pin columns. */
function numberPins(items: Items) {
  if (!reportToggles.hasFrozenFormats()) return items;
  let order = 0;
  return items.map((item) => (isPinned(item) ? pin(item, order++) : item));
}

/** Pins the column at the position `order`, or unpins it if `order` is missing. */
function pin(item: ColumnEditorItem, order?: number): ColumnEditorItem {
  if (item.format?.freeze?.order === order && isPinned(item) === isDefined(order)) return item;
  const { freeze: _, ...format } = item.format ?? {};
  return {
    ...item,
    format: isDefined(order) ? { ...format, freeze: { order, side: FreezeSide.LEFT } } : format,
  };
}

export interface BlockMove {
  blockStartIndex: number;
  blockEndIndex: number;
  /** -1 moves the columns up by one position, 1 moves them down. */
  positionChange: number;
}

export const handleOrderChange = (state: State, move: BlockMove): State => ({
  ...state,
  selected: moveBlock({ array: state.selected, ...move }),
});

/** Pins the column as the last pinned one, or unpins it and moves it right behind the pinned columns. */
export function handleToggleFreeze(state: State, fieldName: string): State {
  const item = state.selected.find(({ name }) => name === fieldName);
  if (!item) return state;
  const rest = state.selected.filter((other) => other !== item);
  const last = rest.findLastIndex(isPinned);
  const order = last < 0 ? 0 : (rest[last]?.format?.freeze?.order ?? 0) + 1;
  const toggled = pin(item, isPinned(item) ? undefined : order);
  return { ...state, selected: rest.toSpliced(last + 1, 0, toggled) };
}

interface CustomColumnsChange {
  /** All custom columns after the change. New ones have no `position`. */
  customColumns: readonly CustomColumn[];
  modes: CustomColumnModes;
  maxCustomColumnsPerReport: number;
}

/** Applies the changes of the custom columns. Existing columns preserve their positions and widths. */
export function handleChangeCustomColumns(
  state: State,
  { customColumns, modes, maxCustomColumnsPerReport }: CustomColumnsChange,
): State {
  const isNew = ({ position }: CustomColumn) => !isDefined(position);
  const known = new Map(
    customColumns.filter((column) => !isNew(column)).map((column) => [column.name, column]),
  );
  const kept = state.selected.flatMap((item) => {
    if (!item.isCustomColumn) return item;
    const column = known.get(item.name);
    if (!column) return [];
    const format = { ...item.format, ...column.format };
    return { ...item, format, label: getCustomLabel(item.name, format), selected: false };
  });
  const added = customColumns
    .filter(isNew)
    .map(({ name, format }) => createItem(name, undefined, format));
  const all = [...kept, ...added];
  // New columns avoid the names of deleted ones, to which sorting and filters still refer.
  const gone = state.formerNames
    .filter((name) => isCustomColumnName(name) && !all.some((item) => item.name === name))
    .map((name) => createItem(name));
  const taken = all.length + gone.length <= maxCustomColumnsPerReport ? gone : [];
  const { columns } = renameByModes([...all, ...taken], modes, maxCustomColumnsPerReport);
  return { ...state, selected: columns.slice(0, all.length) };
}

/** The custom columns in the format of the popup that edits them. */
export const listCustomColumns = ({ selected }: Pick<State, 'selected'>): CustomColumn[] =>
  selected.flatMap(({ name, format, isCustomColumn }, position) =>
    isCustomColumn && format ? { name, position, format } : [],
  );

export function extractDataToSave({
  hiddenFields,
  selected,
  isRowActionsEnabled,
}: Pick<State, 'hiddenFields' | 'selected' | 'isRowActionsEnabled'>): FieldsChange {
  const items = [...hiddenFields, ...selected];
  const formats = items.flatMap(({ name, format }) => (format ? [[name, { format, name }]] : []));
  return {
    selectedFieldsNames: items.map(({ name }) => name),
    selectedFieldsFormatsMap: Object.fromEntries(formats),
    ...(reportToggles.hasRowActions() && { show_actions_menu: isRowActionsEnabled }),
  };
}
