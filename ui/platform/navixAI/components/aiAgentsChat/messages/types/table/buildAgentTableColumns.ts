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
/** For cells that only hold an icon. */
export const ICON_CELL = { size: CELL_SIZE.SMALL, padding: CELL_PADDING.NO_PADDING };

export interface AgentColumnsOptions {
  columns: readonly AgentTableColumn[];
  isFullPageModeOn?: boolean;
  isReadOnly?: boolean;
  config: AgentTableConfig;
  onRowDelete?: (place: CellPlace) => void;
  /** What can be chosen in a row, where that isn't the same for all. */
  listOptions?: (column: AgentTableColumn, row: object) => readonly object[];
}

/** The columns of an agent's table as the grid table takes them. */
export function buildAgentTableColumns({
  columns,
  isFullPageModeOn = false,
  config,
  onRowDelete,
  listOptions = ({ options }) => options,
  ...given
}: AgentColumnsOptions): GridTableColumn[] {
  const isReadOnly = Boolean(given.isReadOnly || config.isReadOnly);
  const canDelete = !isReadOnly && config.permissions?.canDeleteRow;
  return [
    ...(canDelete && onRowDelete ? [createDeleteColumn(onRowDelete)] : []),
    ...columns.map((column) => ({
      key: column.field_name,
      header: () => ({ content: { text: column.column_title }, modifications: WIDE }),
      body: createCells(column, isReadOnly, ({ dataItem }) => listOptions(column, dataItem)),
      isFrozen: isFullPageModeOn && column.isFrozen,
      isSortable: column.isSortable,
    })),
  ];
}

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

/** Cells to read. An agent's fields may hold anything. */
const drawText: CellRenderer = ({ key, dataItem }) => ({
  content: { text: toCellText(readField(dataItem, key)) },
});

const createTextField = createTextInputRenderer();
/** What is no text can't be typed. */
const drawTextField: CellRenderer = (args) =>
  isObject(readField(args.dataItem, args.key)) ? drawText(args) : createTextField(args);

/** The fields or texts of a column. */
function createCells(
  column: AgentTableColumn,
  isReadOnly: boolean,
  getOptions: (place: CellPlace) => readonly object[],
): CellRenderer {
  const isDisabled = isReadOnly || column.isDisabled;
  // Their heads name the fields. Where an agent has left one empty, nobody could tell what a field is for.
  const ariaLabel = column.column_title || column.field_name;
  const props = { isDisabled, ariaLabel };
  switch (column.type) {
    case 'textInput':
      return isDisabled ? drawText : drawTextField;
    case 'checkbox':
      return createCheckBoxRenderer({ props });
    case 'number':
      return createNumberInputRenderer({ props });
    case 'date':
      return createDateInputRenderer({ props });
    case 'select':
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
      return drawText;
  }
}

/** How the grid table shows an agent's table. */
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
      isForcedState: () => isReadOnly,
    },
  };
}
