import { deepEqual, isDefined } from '../../../runtime/objects/objectUtils';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import type { ReportColumn } from '../reportRecords';
import { repeatableColumnName, toRepeatableColumn } from './repeatableColumnsUtils';
import { internalizeColumnFormat } from './reportColumnsTransform';

type StoredFormats = ReadonlyMap<string, ReportColumnFormat>;

/**
 * Updates columns from a response: their labels, and those that repeat, such as "Job 1" and "Job 2". Columns
 * without changes stay the same objects.
 */
export function updateColumns(
  columns: ReportColumn[],
  columnsFromExecution: readonly ServerColumn[],
  /** Stored formats by column name, for repeated columns such as "Job 3" that a response adds. */
  storedFormats?: StoredFormats,
) {
  const byName = Map.groupBy(columnsFromExecution, ({ name }) => name);
  const updated = columns.map((column) => {
    const executed = byName.get(column.name);
    return executed ? updateParts(updateLabel(column, executed), executed, storedFormats) : column;
  });
  return updated.some((column, place) => column !== columns[place]) ? updated : columns;
}

/** Updates the report's own label of a column, unless the response contains the user's label. */
function updateLabel(column: ReportColumn, [executed]: readonly ServerColumn[]): ReportColumn {
  const label = executed?.label;
  const isNew = label && label !== column.label && label !== column.format?.label;
  return isNew ? { ...column, label } : column;
}

function updateParts(
  column: ReportColumn,
  executed: readonly ServerColumn[],
  storedFormats?: StoredFormats,
): ReportColumn {
  const indexed = executed.filter(({ index }) => isDefined(index));
  if (indexed.length === 0) return column;
  const { repeatableColumns: known = [column] } = column;
  const parts = indexed.map((part) => {
    const { index } = part;
    const before = known.find((candidate) => candidate.index === index);
    const stored = storedFormats?.get(repeatableColumnName(column.name, index));
    const { format, filter } = before ?? {
      ...internalizeColumnFormat({ ...part, format: stored ?? part.format }),
      filter: column.filter,
    };
    const isOwnLabel = before && part.label === format?.label;
    const label = (isOwnLabel ? before.label : part.label) ?? column.label;
    return toRepeatableColumn({ ...column, label, index, format, filter });
  });
  return deepEqual(parts, column.repeatableColumns)
    ? column
    : { ...column, repeatableColumns: parts };
}
