/*
 * Translates the columns and config read from an agent's reply into those of the grid table.
 * `buildAgentTableColumns` settles whether the table is read-only, puts a delete column in front
 * if allowed, and lets `createCells` pick a renderer for each column by its type.
 * `buildAgentTableConfig` does the same for the header and the selection. Both combine the
 * caller's read-only flag with the agent's, so callers should pass the same flag to both.
 */
import { localize } from '@tovu/i18n';
import { INPUT_WIDTH_SETTINGS } from '../../../../../../components/LibraryConstants';
import { readField } from '../../../../../../components/table/TableColumn';
import {
  type CellPlace,
  type CellRenderer,
  GRID_TABLE_CELL_ENUMS,
} from '../../../../../../components/table2/cellModel';
import type {
  GridTableColumn,
  GridTableConfig,
} from '../../../../../../components/table2/gridTableTypes';
import { createActionButtonRenderer } from '../../../../../../components/table2/renderers/actionRenderers';
import {
  createCheckBoxRenderer,
  createDateInputRenderer,
  createNumberInputRenderer,
  createSelectRenderer,
  createTextInputRenderer,
} from '../../../../../../components/table2/renderers/fieldRenderers';
import { isObject } from '../../../../../../runtime/objects/objectUtils';
import { type AgentTableColumn, type AgentTableConfig, toCellText } from './agentTable';
import './texts';

const { CELL_PADDING, CELL_SIZE } = GRID_TABLE_CELL_ENUMS;
export const WIDE = { size: CELL_SIZE.MAX_CONTENT };
/**
 * Used for the header and the body of the delete column, so that both have the same size and
 * padding.
 */
export const ICON_CELL = { size: CELL_SIZE.SMALL, padding: CELL_PADDING.NO_PADDING };

/**
 * `isReadOnly` can only add to the agent's own setting: false doesn't make a table editable that
 * `config` declares read-only.
 */
export interface AgentColumnsOptions {
  columns: readonly AgentTableColumn[];
  isFullPageModeOn?: boolean;
  isReadOnly?: boolean;
  config: AgentTableConfig;
  onRowDelete?: (place: CellPlace) => void;
  /** Returns the options for a single row, if they aren't the same for all rows. */
  listOptions?: (column: AgentTableColumn, row: object) => readonly object[];
}

/** Converts the columns of an agent's table to columns of the grid table. */
export function buildAgentTableColumns({
  columns,
  isFullPageModeOn = false,
  config,
  onRowDelete,
  listOptions = ({ options }) => options,
  ...given
}: AgentColumnsOptions): GridTableColumn[] {
  const isReadOnly = Boolean(given.isReadOnly || config.isReadOnly);
  // The permission alone isn't enough: without `onRowDelete` the column is left out as well.
  const canDelete = !isReadOnly && config.permissions?.canDeleteRow;
  return [
    ...(canDelete && onRowDelete ? [createDeleteColumn(onRowDelete)] : []),
    ...columns.map((column) => ({
      key: column.field_name,
      // The header may be empty here, as only the label of the fields falls back to the field's
      // name.
      header: () => ({ content: { text: column.column_title }, modifications: WIDE }),
      body: createCells(column, isReadOnly, ({ dataItem }) => listOptions(column, dataItem)),
      isFrozen: isFullPageModeOn && column.isFrozen,
      isSortable: column.isSortable,
    })),
  ];
}

/**
 * The key 'rowDelete' names no field of the agent's rows; the cells hold only a button, and a
 * click passes the cell's place to `onClick`.
 */
const createDeleteColumn = (
  onClick: NonNullable<AgentColumnsOptions['onRowDelete']>,
): GridTableColumn => ({
  key: 'rowDelete',
  header: () => ({ modifications: ICON_CELL }),
  body: createActionButtonRenderer({
    props: { icon: 'icon-delete', ariaLabel: localize('core.delete'), onClick },
    modifications: ICON_CELL,
  }),
});

/** Renders read-only cells. An agent's fields may hold any type of value. */
const renderText: CellRenderer = ({ key, dataItem }) => ({
  content: { text: toCellText(readField(dataItem, key)) },
});

/**
 * Created once, as it takes no settings of a column. The renderers in `createCells` that need a
 * label or a disabled state are created for each column.
 */
const createTextField = createTextInputRenderer();
/** A value that isn't text can't be edited in a text field. */
const renderTextField: CellRenderer = (args) =>
  isObject(readField(args.dataItem, args.key)) ? renderText(args) : createTextField(args);

/** Returns the renderer for a column's cells, which contain inputs or read-only texts. */
function createCells(
  column: AgentTableColumn,
  isReadOnly: boolean,
  getOptions: (place: CellPlace) => readonly object[],
): CellRenderer {
  // One disabled column stays disabled in an editable table, and a read-only table disables all of
  // them.
  const isDisabled = isReadOnly || column.isDisabled;
  // The label of each field is the column's header. If that is empty, the field's name is used.
  const ariaLabel = column.column_title || column.field_name;
  const props = { isDisabled, ariaLabel };
  // A text column switches to plain text when disabled, while checkbox, number, date and select
  // keep their field and receive `isDisabled`. A missing type has become the text 'undefined' in
  // `readAgentTableColumns` and ends in the default case, as does any unknown type.
  switch (column.type) {
    case 'textInput':
      return isDisabled ? renderText : renderTextField;
    case 'checkbox':
      return createCheckBoxRenderer({ props });
    case 'number':
      return createNumberInputRenderer({ props });
    case 'date':
      return createDateInputRenderer({ props });
    case 'select':
      // `getOptions` is asked with the place of a cell, so the rows of one column can offer
      // different options. `allowEmpty` lets the user take a choice back, which stores an empty
      // text.
      return createSelectRenderer({
        props: {
          ...props,
          getOptions,
          allowEmpty: true,
          widthSettings: INPUT_WIDTH_SETTINGS.FULL_WIDTH,
        },
        modifications: WIDE,
      });
    default:
      return renderText;
  }
}

/**
 * Without `selection` in the agent's config the result has none either. With `isMultiSelect` the
 * mode is 'multiple', otherwise 'single'.
 */
export function buildAgentTableConfig(
  { selection, ...config }: AgentTableConfig,
  isGivenReadOnly = false,
): GridTableConfig {
  const isReadOnly = Boolean(isGivenReadOnly || config.isReadOnly);
  return {
    header: { isFrozen: true },
    selection: selection && {
      mode: selection.isMultiSelect ? 'multiple' : 'single',
      control: { hasHeaderControl: !isReadOnly, isFrozenColumn: true },
      // The same answer for every row: all are forced in a read-only table and none in an editable
      // one.
      isForcedState: () => isReadOnly,
    },
  };
}
