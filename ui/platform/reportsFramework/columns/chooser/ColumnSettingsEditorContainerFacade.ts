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

/** The two lists of the editor, and what else it changes. Nothing here changes what it gets. */
export interface ColumnSettingsEditorState {
  /** What the report could show, too, by label. */
  available: Items;
  /** What it shows, in its order. */
  selected: Items;
  /** Columns of the report that nobody sees. They stay in it. */
  hiddenFields: Items;
  /** The names of its columns before any change. */
  formerNames: readonly string[];
  /** The search, which phones have for each list. */
  availableFilter: string;
  selectedFilter: string;
  isRowActionsEnabled?: boolean;
}

type State = ColumnSettingsEditorState;

interface ReportFields extends Pick<AvailableFields, 'repeatedLabels'> {
  /** All that the report offers, by name. */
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

/** By the codes of their characters, but dates by time. */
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

/** One search for both lists. */
export const handleFilterChange = (state: State, filter: string) =>
  handleAvailableFilterChange(handleSelectedFilterChange(state, filter), filter);

/** Nobody adds or removes what is out of sight. */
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

/** They come last, still ticked, so that they can be moved at once. */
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

/** Custom columns are gone then. Others can be added again, and look as they did, but aren't pinned. */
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

/** Numbers the pinned columns from 0, where people pin them. */
function numberPins(items: Items) {
  if (!reportToggles.hasFrozenFormats()) return items;
  let order = 0;
  return items.map((item) => (isPinned(item) ? pin(item, order++) : item));
}

/** Without a number, the column isn't pinned any more. */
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
  /** -1 is up, 1 down. */
  positionChange: number;
}

export const handleOrderChange = (state: State, move: BlockMove): State => ({
  ...state,
  selected: moveBlock({ array: state.selected, ...move }),
});

/** A column that is pinned comes after those that are, and one that no longer is right behind them. */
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
  /** All that there are now. New ones have no `position`. */
  customColumns: readonly CustomColumn[];
  modes: CustomColumnModes;
  maxCustomColumnsPerReport: number;
}

/** What somebody has done to the custom columns. Where each stands, and how wide it is, stays. */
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
  // The report sorts and filters by name: a new column takes none from one that goes, if there are others.
  const gone = state.formerNames
    .filter((name) => isCustomColumnName(name) && !all.some((item) => item.name === name))
    .map((name) => createItem(name));
  const taken = all.length + gone.length <= maxCustomColumnsPerReport ? gone : [];
  const { columns } = renameByModes([...all, ...taken], modes, maxCustomColumnsPerReport);
  return { ...state, selected: columns.slice(0, all.length) };
}

/** The custom columns as their own popup takes them. */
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
