/*
 * Holds the rules by which the popup for custom columns changes its state; the handlers return new
 * objects and leave the old state as it was. Stored columns become editor items when the popup
 * opens and are converted back when it saves, and an item keeps its stored column so that
 * untouched values survive. Edits pass through validation and then through the dirty check against
 * `customColumnsInitial`. A view without columns starts with a template item, which turns into an
 * ordinary column when it is edited or a second column is added.
 */
import { localize } from '@tovu/i18n';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ReportColumnFormat } from '../../../services/reports/reportViewRecords';
import {
  CUSTOM_COLUMN_MODES,
  type CustomColumnMode,
  extractCustomColumnIndexFromName,
  extractCustomColumnLabelFromName,
  getCustomColumnNameByIndex,
  isAdvancedCustomColumnModeByName,
} from '../../model/columns/customColumnNaming';
import { CUSTOM_COLUMN_DATA_TYPES, type FormatsMap } from '../../model/formatTypeUtils';
import type { CustomColumn, CustomColumnsSettings } from '../../model/reportRecords';
import { CustomColumnsDirtyChecker } from './CustomColumnsDirtyChecker';
import { CustomColumnValidator } from './CustomColumnValidator';
import {
  getCustomColumnModeFromColumnName,
  getCustomColumnNameIndexesRange,
  getNextCustomColumnName,
} from './customColumnNames';
import type {
  CustomColumnAttributes,
  CustomColumnEditorItem,
  CustomColumnsPermissions,
  CustomColumnsPopupState,
} from './customColumnsState';
import './texts';

const { adjustColumnsValidationState } = CustomColumnValidator;
const { adjustColumnsDirtyState, areEqualAttrs } = CustomColumnsDirtyChecker;

type State = CustomColumnsPopupState;
type Items = readonly CustomColumnEditorItem[];

export interface CustomColumnUpdate {
  state: State;
  name: string;
  attributes: Partial<CustomColumnAttributes>;
}

/** The changes that the user can make in the popup for custom columns. Each returns a new state. */
export const CustomColumnsStateService = {
  initState(
    columns: readonly CustomColumn[],
    openedName: string | undefined,
    settings: CustomColumnsSettings,
  ): State {
    const items = columns.map((column, place) =>
      convertCustomColumnFromExternalToInternal(column, place, settings.maxCustomColumnsPerReport),
    );
    const list = items.length ? items : [createEmptyCustomColumnTemplate()];
    // Without `openedName`, the first column is expanded, as the conversion has set it. If no
    // column has the given name, all sections start collapsed.
    const customColumns = openedName ? expandOnly(list, openedName) : list;
    return {
      displayErrors: false,
      customColumns,
      customColumnsInitial: customColumns.map(copyItem),
      ...getPermissionsToCreate(customColumns, settings),
    };
  },

  /** Adds a custom column, unless the view has as many as are allowed. */
  handleCreateNewCustomColumn(state: State, settings: CustomColumnsSettings): State {
    const { customColumns } = state;
    const name = getNextCustomColumnName(customColumns, settings.maxCustomColumnsPerReport);
    // Returning the same object tells React that nothing has changed.
    if (!name) return state;
    const created = { ...createEmptyCustomColumn(name, true), isDirty: true };
    const items = expandOnly([...customColumns, created], name);
    // The permissions are computed with the new item in the list: with a limit of 5, adding the
    // fifth column already sets `canCreateNewCustomColumn` to false.
    return {
      ...state,
      ...getPermissionsToCreate(items, settings),
      customColumns:
        items.length > 1
          ? convertTemplateCustomColumnsToOrdinary(items, settings, state.formatsMap)
          : items,
    };
  },

  // Deleting the last column brings the template back, so the list doesn't become empty. If no
  // expanded column is left, the first one is expanded; otherwise the expanded one stays as it is.
  handleDeleteCustomColumn(state: State, name: string, settings: CustomColumnsSettings): State {
    const left = state.customColumns.filter((item) => item.name !== name);
    const items = left.length ? left : [createEmptyCustomColumnTemplate()];
    return {
      ...state,
      ...getPermissionsToCreate(items, settings),
      customColumns: items.some(({ isExpanded }) => isExpanded)
        ? items
        : expandFirstCustomColumn(items),
    };
  },

  handleUpdateCustomColumn(
    { state, name, attributes }: CustomColumnUpdate,
    settings: CustomColumnsSettings,
  ): State {
    // The item's own `label`, used as the section title, keeps its last value that isn't blank:
    // when the user clears "Pay", the section is still called "Pay", while `attributes.label` is
    // ''. An edit also ends the template state for good, and clearing the fields doesn't bring it
    // back.
    const items = state.customColumns.map((item) =>
      item.name === name
        ? {
            ...item,
            label: attributes.label?.trim() || item.label,
            isTemplate: false,
            isDirty: true,
            attributes: { ...item.attributes, ...attributes },
          }
        : item,
    );
    // The dirty check runs last and replaces the `isDirty: true` from above with the result of the
    // comparison.
    return {
      ...state,
      customColumns: adjustColumnsDirtyState({
        customColumns: adjustColumnsValidationState(items, settings, state.formatsMap),
        customColumnsInitial: state.customColumnsInitial,
      }),
    };
  },

  // Changes the mode like any other attribute and then computes the permissions again, which a
  // plain update leaves alone. The column keeps its name, so the popup has to pass the new modes
  // to `onSave` beside the columns.
  handleToggleCustomColumnMode(
    { state, name, newMode }: { state: State; name: string; newMode: CustomColumnMode },
    settings: CustomColumnsSettings,
  ): State {
    const attributes = { isAdvancedMode: newMode === CUSTOM_COLUMN_MODES.ADVANCED };
    const updated = CustomColumnsStateService.handleUpdateCustomColumn(
      { state, name, attributes },
      settings,
    );
    return { ...updated, ...getPermissionsToCreate(updated.customColumns, settings) };
  },

  /** Expands or collapses the settings of a custom column. At most one column is expanded. */
  handleExpandCollapseCustomColumn: ({
    state,
    name,
    isExpanded,
  }: {
    state: State;
    name: string;
    isExpanded: boolean;
  }): State => ({
    ...state,
    customColumns: expandOnly(state.customColumns, isExpanded ? name : undefined),
  }),

  // Deleting one of three columns leaves two that aren't dirty, so the counts are compared as
  // well. Columns created in the popup have no position and therefore count as changes too.
  hasAnyChanges: (items: Items, initial: Items) =>
    countWritten(items) !== countWritten(initial) ||
    items.some(
      ({ isDirty, isTemplate, position }) => isDirty || !(isTemplate || isDefined(position)),
    ),

  // The untouched template has `isError: true` from the start but isn't saved, so it must not
  // block saving.
  canSave: (items: Items) => items.every(({ isError, isTemplate }) => !isError || isTemplate),

  // Expands the first wrong column so that the user sees its fields. If none is wrong, the state
  // is returned unchanged.
  openFirstAccordionWithError(state: State): State {
    const wrong = state.customColumns.find(({ isError }) => isError);
    return wrong ? { ...state, customColumns: expandOnly(state.customColumns, wrong.name) } : state;
  },

  convertCustomColumnFromExternalToInternal,
  convertCustomColumnFromInternalToExternal,
  convertTemplateCustomColumnsToOrdinary,
  expandFirstCustomColumn,
  getPermissionsToCreate,
  createEmptyCustomColumn,
  createEmptyCustomColumnTemplate,
  extractCustomColumnIndexFromName,
  getCustomColumnNameByIndex,
  getNextCustomColumnName,
  getCustomColumnNameIndexesRange,
  getCustomColumnModeFromColumnName,
  isAdvancedCustomColumnModeByName,
};

function convertCustomColumnFromExternalToInternal(
  column: CustomColumn,
  place: number,
  maxCustomColumnsPerReport: number,
): CustomColumnEditorItem {
  const { name, position, format } = column;
  const { expression, data_type, do_sum } = format.custom_column ?? {};
  // A column stored without a label shows one derived from its name. The derived label is also
  // part of `stored.attributes`, so it isn't written to storage just because the column is saved.
  const label = format.label || extractCustomColumnLabelFromName(name);
  const attributes: CustomColumnAttributes = {
    label,
    expression,
    data_type,
    do_sum,
    format_string: format.format_string,
    currency_code: format.currency_code,
    isAdvancedMode: isAdvancedCustomColumnModeByName(name, maxCustomColumnsPerReport),
  };
  // `attributes` and `stored.attributes` are the same object at first. Updates must replace
  // `attributes` and not modify it, or the stored values would change along with it and the edit
  // would be left out when saving.
  return {
    name,
    position,
    label,
    isTemplate: false,
    isExpanded: place === 0,
    isDirty: false,
    isError: false,
    errors: [],
    attributes,
    stored: { column, attributes },
  };
}

/** Converts an edited custom column for storage. Unchanged attributes stay as they were stored. */
function convertCustomColumnFromInternalToExternal({
  name,
  position,
  attributes,
  stored,
}: CustomColumnEditorItem): CustomColumn {
  const before = stored?.attributes;
  // Picks all the given attributes for a new column, and otherwise only those that differ from the
  // stored ones. A stored undefined `expression` that is now '' isn't picked, but a `do_sum` that
  // went from true to undefined is, and then overrides the stored value.
  const pickChanged = <Name extends keyof CustomColumnAttributes>(...names: Name[]) =>
    Object.fromEntries(
      names
        .filter((key) => !before || !areEqualAttrs(before[key], attributes[key]))
        .map((key) => [key, attributes[key]]),
    ) as Pick<CustomColumnAttributes, Name>;
  // The stored format is spread first, so settings that this popup doesn't edit are kept and
  // changed ones win.
  const format: ReportColumnFormat = {
    ...stored?.column.format,
    ...pickChanged('label', 'format_string', 'currency_code'),
    // In advanced mode, a column can also be sorted and filtered, and its default label differs. After a
    // change of the mode, the label is therefore stored.
    ...(before &&
      before.isAdvancedMode !== attributes.isAdvancedMode && { label: attributes.label }),
    custom_column: {
      ...stored?.column.format.custom_column,
      ...pickChanged('expression', 'data_type', 'do_sum'),
    },
  };
  // A column created in the popup has no position, and the key is then left out altogether.
  return { name, ...(isDefined(position) && { position }), format };
}

/**
 * At first, the popup shows an empty custom column, which isn't saved. When the user adds a second column,
 * the first one becomes a column that is validated and saved.
 */
function convertTemplateCustomColumnsToOrdinary(
  items: Items,
  settings: CustomColumnsSettings,
  formatsMap?: FormatsMap,
) {
  const ordinary = items.map((item) =>
    item.isTemplate ? { ...item, isTemplate: false, isDirty: true } : item,
  );
  // Validation runs after the flag is cleared, so it sees the former template as an ordinary
  // column.
  return adjustColumnsValidationState(ordinary, settings, formatsMap);
}

/**
 * In a view without columns, the list has 1 item but 0 written ones.
 */
const countWritten = (items: Items) => items.filter(({ isTemplate }) => !isTemplate).length;

/**
 * Without a name, no item matches and all are collapsed.
 */
const expandOnly = (items: Items, name?: string): Items =>
  items.map((item) => ({ ...item, isExpanded: item.name === name }));

function expandFirstCustomColumn(items: Items) {
  return expandOnly(items, items[0]?.name);
}

/**
 * Copies the attributes as well, since spreading the item alone would leave both lists with the
 * same attributes object.
 */
const copyItem = (item: CustomColumnEditorItem): CustomColumnEditorItem => ({
  ...item,
  attributes: { ...item.attributes },
});

/**
 * The template and the advanced columns count towards the limit for all columns; advanced ones
 * also have a limit of their own.
 */
function getPermissionsToCreate(
  items: Items,
  { maxCustomColumnsPerReport, maxAdvancedCustomColumnsPerReport }: CustomColumnsSettings,
): CustomColumnsPermissions {
  // With 2 advanced columns and a limit of 2, no further one is allowed and the label is built
  // from 2 and 2. With none, the label is empty.
  const count = items.filter(({ attributes }) => attributes.isAdvancedMode).length;
  return {
    canCreateNewCustomColumn: items.length < maxCustomColumnsPerReport,
    canCreateNewAdvancedCustomColumn: count < maxAdvancedCustomColumnsPerReport,
    advancedCustomColumnsLimitLabel: count
      ? localize('reports.limit', [count, maxAdvancedCustomColumnsPerReport])
      : '',
  };
}

/**
 * `isError` starts as true with no errors listed: the column can't be saved before validation has
 * judged it, but there is no message to show yet. Without `stored`, the conversion for storage
 * later writes all the attributes it handles.
 */
function createEmptyCustomColumn(name: string, isWithDefaultType = false): CustomColumnEditorItem {
  return {
    name,
    isTemplate: false,
    isExpanded: true,
    isDirty: false,
    isError: true,
    errors: [],
    attributes: {
      label: '',
      expression: '',
      format_string: '',
      currency_code: '',
      data_type: isWithDefaultType ? CUSTOM_COLUMN_DATA_TYPES.CHAR : '',
      isAdvancedMode: false,
    },
  };
}

/**
 * Index 0 is free, because the template is created only when the list is empty.
 */
function createEmptyCustomColumnTemplate(): CustomColumnEditorItem {
  return { ...createEmptyCustomColumn(getCustomColumnNameByIndex(0), true), isTemplate: true };
}
