/*
 * Turns what a user does to the table's columns into a new report state, leaving the given one as
 * it was. Choosing, ordering and pinning columns end in `updateFields`, which builds the columns
 * from a list of names and trims groups, sorting and filters to match. Grouping may unpin columns
 * that way before it adds levels, and a change of custom columns first renames them throughout the
 * state. A change of format or width skips this path, since the selection stays the same.
 */
import { areArraysEqualByValue } from '../../../core/collections/listUtils';
import { isDefined } from '../../../runtime/objects/objectUtils';
import {
  type ColumnFormatChange,
  type FormatAttribute,
  updateColumnFormat,
} from '../columns/columnFormats';
import {
  type FieldFormats,
  freezeColumns,
  isFrozenLeft,
  unfreezeColumns as unfreezeFields,
} from '../columns/columnFreeze';
import { isCustomColumnName } from '../columns/customColumnNaming';
import { columnGroupName } from '../columns/reportColumnUtils';
import {
  type AvailableFields,
  createCustomColumn,
  mapFieldNamesToColumns,
} from '../columns/selectedColumns';
import { getFiltersAllowedColumnsList, removeOtherFilters } from '../filters/reportFilters';
import { type FilterMap, getFilterKey } from '../filters/reportFilterUtils';
import type { ReportState } from '../ReportState';
import { GROUPS_COLUMN_NAME } from '../reportConstants';
import { adjustGroupingWithGivenFieldsSelection, groupByAdditionalFields } from '../reportGroups';
import { setFirstPage } from '../reportPaging';
import type { CustomColumn, ReportColumn } from '../reportRecords';
import { reportToggles } from '../reportToggles';
import { removeSortingForNotSelectedFields } from '../sortingCleanup';

export interface FieldsChange {
  /**
   * The complete selection in its new order, not just the names that were added.
   */
  selectedFieldsNames: string[];
  selectedFieldsFormatsMap?: FieldFormats;
  show_actions_menu?: boolean;
}

/**
 * Applies another selection or order of columns. When columns are added, load `available` first, and then
 * apply the change to the latest state.
 */
export function updateFields(
  state: ReportState,
  { selectedFieldsNames: chosen, selectedFieldsFormatsMap, show_actions_menu }: FieldsChange,
  available?: AvailableFields,
): ReportState {
  // Comes first, since the filters, columns and sorting below are derived from this list and have
  // to count gone fields as selected.
  const selectedFieldsNames = keepGoneFields(state, chosen);
  // Covers parts too: filters on `Hours_0` and `Hours_1` survive as long as `Hours` is selected.
  const allowedNames = getFiltersAllowedColumnsList({
    selectedFieldsNames,
    selectedFieldsFormatsMap,
    columns: state.columns,
  });
  const columns = mapFieldNamesToColumns({
    ...state,
    fieldNames: selectedFieldsNames,
    fieldsFormatsMap: selectedFieldsFormatsMap,
    available,
  });
  // Groups are matched with the new columns, but sorting with the names. The page is reset even if
  // the selection turns out to be the same.
  return {
    ...state,
    fields: keepIfSame(state.fields, selectedFieldsNames),
    columns: keepIfSame(state.columns, columns),
    groups:
      state.groups &&
      keepIfSame(
        state.groups,
        adjustGroupingWithGivenFieldsSelection({
          groups: state.groups,
          selectedFields: columns,
          removeGroupIfOnlyHiddenFieldsLeft: true,
        }),
      ),
    sorting: removeSortingForNotSelectedFields({
      sorting: state.sorting,
      selectedFieldNames: selectedFieldsNames,
    }),
    paging: setFirstPage(state.paging),
    filters: removeOtherFilters(state.filters, allowedNames),
    filterEdits: removeOtherFilters(state.filterEdits, allowedNames),
    ...(isDefined(show_actions_menu) && { show_actions_menu }),
  };
}

/** Preserves columns that the report no longer has, in their positions: the user can't deselect them. */
function keepGoneFields({ fields, columns }: ReportState, chosen: string[]) {
  // A field counts as gone if it has no column and isn't chosen. A chosen one keeps its place in
  // `chosen`.
  const known = new Set([...columns.map(({ name }) => name), ...chosen]);
  return fields.reduce((names, field, place) => {
    if (known.has(field)) return names;
    // The field goes after the nearest earlier one that is still there, or to the front if there
    // is none. With the fields Name, Gone, Hours and the choice Hours, Name, the neighbour is
    // Name, which gives Hours, Name, Gone. Of two gone fields in a row, the second finds the
    // first, so their order stays.
    const neighbour = fields.slice(0, place).findLast((name) => names.includes(name));
    return names.toSpliced(neighbour ? names.indexOf(neighbour) + 1 : 0, 0, field);
  }, chosen);
}

/** Returns the old list if both are equal, since a new list would render the table again. */
const keepIfSame = <Item>(before: Item[], after: Item[]) =>
  areArraysEqualByValue(before, after) ? before : after;

/**
 * Pins a column to the left, or frees it if it is pinned there. An unknown name returns the same
 * state.
 */
export function toggleFreezeColumn(state: ReportState, { name }: Pick<ReportColumn, 'name'>) {
  const column = state.columns.find((candidate) => candidate.name === name);
  if (!column) return state;
  const change = isFrozenLeft(column) ? unfreezeFields : freezeColumns;
  return arrangeFields(state, change([column], state.columns, state.fields));
}

export const unfreezeColumns = (state: ReportState, columns: readonly ReportColumn[]) =>
  arrangeFields(state, unfreezeFields(columns, state.columns, state.fields));

const arrangeFields = (
  state: ReportState,
  { newFields, fieldsFormatsMap }: ReturnType<typeof freezeColumns>,
) =>
  updateFields(state, {
    selectedFieldsNames: newFields,
    selectedFieldsFormatsMap: fieldsFormatsMap,
  });

/** Adds a group level for each column. Pinned columns are unpinned first: rows can't be grouped by them. */
export function groupBy(state: ReportState, columns: readonly ReportColumn[]): ReportState {
  // Pinned columns are matched by this name, while the new groups are made from the columns' own
  // names.
  const groupNames = columns.map(columnGroupName);
  const pinned = reportToggles.hasFrozenFormats()
    ? state.columns.filter(
        (column) => isFrozenLeft(column) && groupNames.includes(columnGroupName(column)),
      )
    : [];
  // Grouping has to build on the unpinned state, since spreading the old one below would bring the
  // pins back. Without pins `updateFields` isn't run, so the page number stays.
  const free = pinned.length ? unfreezeColumns(state, pinned) : state;
  const groups = groupByAdditionalFields({
    fieldNamesToGroupBy: columns.map(({ name }) => name),
    existingGroups: free.groups,
    visibleColumns: free.columns,
  });
  return { ...free, groups };
}

/** Changes the format of one column: only the attributes in `formatAttrs`, or any if there is no list. */
export function updateColumnSettings(
  state: ReportState,
  { name, parentName }: Pick<ReportColumn, 'name' | 'parentName'>,
  newFormat: ColumnFormatChange,
  formatAttrs?: readonly FormatAttribute[],
  extraSettings?: ReportColumn['column_settings'],
): ReportState {
  // The column of the groups isn't in `columns`, so its width has a field of its own. A missing,
  // empty or zero width becomes null.
  if (name === GROUPS_COLUMN_NAME) {
    return { ...state, groupColumnWidth: newFormat.width ? Number(newFormat.width) : null };
  }
  // Extra settings replace the column's old ones as a whole; without them, the old ones stay.
  const update = (column: ReportColumn): ReportColumn => ({
    ...column,
    format: updateColumnFormat({ existingFormat: column.format, newFormat, formatAttrs }),
    ...(extraSettings && { column_settings: extraSettings }),
  });
  // Other columns stay the same objects, so change tracking can skip them by identity.
  const updateOne = (columns: ReportColumn[], wanted: string, change: typeof update) =>
    columns.map((column) => (column.name === wanted ? change(column) : column));
  if (!parentName) return { ...state, columns: updateOne(state.columns, name, update) };
  const columns = updateOne(state.columns, parentName, (parent) => ({
    ...parent,
    // Columns that repeat, such as "Job 1" and "Job 2", share one set of extra settings.
    ...(extraSettings && { column_settings: extraSettings }),
    repeatableColumns: updateOne(parent.repeatableColumns ?? [], name, update),
  }));
  return { ...state, columns };
}

/**
 * A column in the list that has a `position` was there before the change; one without is new.
 */
interface CustomColumnsChange {
  reportState: ReportState;
  /** All custom columns after the change. */
  newCustomColumnsList: readonly CustomColumn[];
  /** New names by old ones: names are numbered, so removing a column renames those after it. */
  updatedCustomColumnNamesMap: Readonly<Record<string, string>>;
}

/**
 * Renames first, because the formats are listed under the new names. If `CustomColumn1` becomes
 * `CustomColumn0`, the other order would put its format on the column that is being removed.
 */
export function updateCustomColumns(
  {
    reportState,
    newCustomColumnsList: list,
    updatedCustomColumnNamesMap: newNames,
  }: CustomColumnsChange,
  available?: AvailableFields,
) {
  const keptNames = list.filter(({ position }) => isDefined(position)).map(({ name }) => name);
  const takenNames = new Set(Object.values(newNames));
  // If the map moves number 1 to 0 and 2 to 1, number 0 has no new name and its own is taken, so
  // it is removed although the list contains that name. A removed last column whose number goes to
  // a new one is dropped too, since the new one has no position.
  const rename = (name: string) => {
    if (!isCustomColumnName(name)) return name;
    if (newNames[name]) return newNames[name];
    return !takenNames.has(name) && keptNames.includes(name) ? name : undefined;
  };
  const state = renameColumns(reportState, rename, available);
  const addedNames = list.filter(({ position }) => !isDefined(position)).map(({ name }) => name);
  const formats = list.map(({ name, format }) => [name, { name, format }]);
  const change = {
    selectedFieldsNames: [...state.fields, ...addedNames],
    selectedFieldsFormatsMap: Object.fromEntries(formats),
  };
  return updateFields(state, change, available);
}

type Rename = (name: string) => string | undefined;

/** Renames columns, also in sorting, filters and groups. Columns without a new name are removed. */
function renameColumns(state: ReportState, rename: Rename, available?: AvailableFields) {
  // Builds the keys anew from the renamed filters, so that key and `field_name` agree.
  const renameFilters = (filters: FilterMap) =>
    Object.fromEntries(
      Object.values(filters).flatMap((filter) => {
        const field_name = rename(filter.field_name);
        if (!field_name) return [];
        const renamed = { ...filter, field_name };
        return [[getFilterKey(renamed), renamed]];
      }),
    );
  const limit = state.customColumnsSettings?.maxCustomColumnsPerReport;
  // Groups lose removed names from `field_names` but aren't dropped here: `updateFields` adjusts
  // them to the remaining columns afterwards.
  return {
    ...state,
    fields: state.fields.flatMap((name) => rename(name) ?? []),
    columns: state.columns.flatMap((column) => {
      // A column that keeps its name stays the same object. A renamed one is created again from
      // its format, so a label such as "Custom column 2" follows the number.
      const name = rename(column.name);
      if (!name || name === column.name) return name ? column : [];
      return createCustomColumn(name, column.format ?? {}, available?.templateFields, limit);
    }),
    sorting: state.sorting.flatMap((item) => {
      const name = rename(item.name);
      return name ? { ...item, name } : [];
    }),
    groups: state.groups?.map((group) => ({
      ...group,
      name: rename(group.name) ?? group.name,
      ...(group.field_names && {
        field_names: group.field_names.flatMap((name) => rename(name) ?? []),
      }),
    })),
    filters: renameFilters(state.filters),
    filterEdits: renameFilters(state.filterEdits),
  } satisfies ReportState;
}
