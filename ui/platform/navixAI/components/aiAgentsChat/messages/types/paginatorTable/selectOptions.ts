import { setAtPath } from '../../../../../../core/collections/recordPaths';
import { getByPath, isDefined, isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { AgentTableColumn, AgentTableRow } from '../table/agentTable';

/* In agents' tables, an option has its label in one of these `LABELS`, and its value in `VALUES`. */

const LABELS = ['label', 'name', 'description', 'code'];
const VALUES = ['value', 'code', 'id', 'label'];

/** The path of a column's value within a row. */
export const getValuePath = ({ field_name, meta }: AgentTableColumn) =>
  typeof meta.writeTo === 'string' && meta.writeTo ? meta.writeTo : field_name;

/** The options of a column in a row: those of the row itself, or else those of the column. */
export function listRowOptions(column: AgentTableColumn, row: object): readonly object[] {
  const { field_name, meta, options } = column;
  const own = getByPath(row, `${field_name}_options`);
  if (Array.isArray(own) && own.length > 0) {
    return toOptions(own, column, ['value', 'description', 'code', 'id', 'label']);
  }
  const source = meta.optionsSource ? getByPath(row, String(meta.optionsSource)) : undefined;
  return Array.isArray(source) ? toOptions(source, column, VALUES) : options;
}

const toOptions = (
  items: readonly unknown[],
  { meta }: AgentTableColumn,
  valueFields: readonly string[],
) =>
  items
    .map((item) => ({
      label: readFirst(item, [meta.labelKey, ...LABELS]),
      value: readFirst(item, [meta.valueKey, ...valueFields]),
    }))
    .filter(({ label, value }) => label && value);

/** Returns the first value that the item has in one of the given fields. */
function findFirst(item: unknown, fields: readonly unknown[]) {
  if (!isPlainObject(item)) return undefined;
  const field = fields.find((name) => typeof name === 'string' && isDefined(item[name]));
  return item[String(field)];
}

const readFirst = (item: unknown, fields: readonly unknown[]) =>
  String(findFirst(item, fields) ?? '').trim();

/** Replaces labels of selected options by the options' values, since agents may send either in rows. */
export function normalizeSelectValues(
  rows: readonly AgentTableRow[],
  columns: readonly AgentTableColumn[],
): readonly AgentTableRow[] {
  const selects = columns.filter(({ type, meta }) => type === 'select' && meta.optionsSource);
  if (!selects.length) return rows;
  return rows.map((row) => selects.reduce(normalizeValue, row));
}

function normalizeValue(row: AgentTableRow, column: AgentTableColumn) {
  const { meta } = column;
  const path = getValuePath(column);
  const value = getByPath(row, path);
  const options = getByPath(row, String(meta.optionsSource));
  if (!isDefined(value) || !Array.isArray(options)) return row;
  const text = String(value).trim();
  const values = [meta.valueKey, ...VALUES];
  if (options.some((option) => readFirst(option, values) === text)) return row;
  const labels = [meta.labelKey, ...LABELS];
  const named = options.find((option) => readFirst(option, labels) === text);
  return named ? setAtPath(row, path, findFirst(named, values)) : row;
}
