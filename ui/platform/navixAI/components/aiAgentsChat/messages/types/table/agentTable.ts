import { localize } from '@tovu/i18n';
import { readField } from '../../../../../../components/table/TableColumn';
import { unique } from '../../../../../../core/collections/listUtils';
import { isDefined, isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import './texts';

/* The parts of an agent's table. Their data comes from outside, so it is checked before it is used. */

export interface AgentTableColumn {
  /** Names the field of a row that the column shows. */
  field_name: string;
  column_title?: string;
  /** "textInput", "checkbox", "select", "number" or "date". Columns of other types are read-only text. */
  type?: string;
  isFrozen?: boolean;
  isSortable?: boolean;
  isDisabled?: boolean;
  options: readonly object[];
  meta: Fields;
}

export interface AgentTableConfig {
  isReadOnly?: boolean;
  permissions?: { canAddRow?: boolean; canDeleteRow?: boolean };
  /** Only set if the user can select rows. */
  selection?: { isMultiSelect?: boolean };
  /** Where rows are loaded that aren't part of the reply, and where changed rows are saved. */
  api?: { getRowsEndpoint?: unknown; saveEndpoint?: unknown };
}

export interface AgentTableRow extends Fields {
  id?: string | number;
  isSelected?: boolean;
}

export interface AgentTable {
  columns: readonly AgentTableColumn[];
  rows: readonly AgentTableRow[];
  config: AgentTableConfig;
  /** Markdown, like the table's name and footer. */
  description: string;
  table_name: string;
  footer: string;
}

type Fields = Record<string, unknown>;

export const listRecords = (value: unknown): Fields[] =>
  Array.isArray(value) ? value.filter(isPlainObject) : [];
const readRecord = (value: unknown): Fields => (isPlainObject(value) ? value : {});
const readText = (value: unknown) => (isDefined(value) ? toCellText(value) : '');

/** Reads the table in an agent's `response`. Missing or invalid parts become empty. */
export function readAgentTable(response: unknown): AgentTable {
  const { columns, rows, config, description, table_name, footer } = readRecord(response);
  const { isReadOnly, permissions, selection, api } = readRecord(config);
  return {
    columns: readAgentTableColumns(columns),
    rows: listRecords(rows),
    config: {
      isReadOnly: Boolean(isReadOnly),
      permissions: readRecord(permissions),
      selection: selection ? readRecord(selection) : undefined,
      api: readRecord(api),
    },
    description: readText(description),
    table_name: readText(table_name),
    footer: readText(footer),
  };
}

/** One column for each field. Columns without the name of a field are left out. */
export const readAgentTableColumns = (columns: unknown): AgentTableColumn[] =>
  unique(
    listRecords(columns)
      .filter(({ field_name }) => isDefined(field_name) && field_name !== '')
      .map((column) => ({
        field_name: String(column.field_name),
        column_title: readText(column.column_title),
        type: String(column.type),
        isFrozen: Boolean(column.isFrozen),
        isSortable: Boolean(column.isSortable),
        isDisabled: Boolean(column.isDisabled),
        options: readOptions(column.options),
        meta: readRecord(column.meta),
      })),
    ({ field_name }) => field_name,
  );

/** Some agents send only the names of the options. */
const readOptions = (options: unknown): object[] =>
  (Array.isArray(options) ? options : []).flatMap((option: unknown): object | [] => {
    if (isPlainObject(option)) return 'options' in option ? [] : option;
    return isDefined(option) ? { label: String(option), value: option } : [];
  });

/** Converts any value to the text of a cell. */
export function toCellText(value: unknown): string {
  if (!isDefined(value)) return '';
  if (typeof value === 'boolean') return localize(value ? 'core.yes' : 'core.no');
  if (Array.isArray(value)) return value.map(toCellText).join(', ');
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** The service's errors about a row, as texts. */
export function listRowErrors(row: object) {
  const errors = readField(row, 'configuration_errors');
  return (Array.isArray(errors) ? errors : [])
    .map((error) => toCellText(isPlainObject(error) ? (error.error_message ?? error) : error))
    .filter(Boolean);
}

/** One more than the largest id that is a number. */
export function getNextAgentTableRowId(rows: readonly AgentTableRow[]) {
  const ids = rows.map(({ id }) => Number.parseInt(String(id), 10)).filter(Number.isFinite);
  return ids.length ? Math.max(...ids) + 1 : 1;
}

export const getSelectedAgentTableRows = (rows: readonly AgentTableRow[]) =>
  rows.filter(({ isSelected }) => isSelected === true).map(({ id }) => ({ itemId: id }));
