import { deepEqual, isDefined } from '../../../runtime/objects/objectUtils';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import type { ReportColumn } from '../reportRecords';
import { toRepeatableColumn } from './repeatableColumnsUtils';
import { internalizeColumnFormat } from './reportColumnsTransform';

/**
 * The columns with what an answer tells of them: how they are called now, and the parts of those that
 * repeat. Columns of which it tells nothing new stay the same records.
 */
export function updateColumns(
  columns: ReportColumn[],
  columnsFromExecution: readonly ServerColumn[],
) {
  const byName = Map.groupBy(columnsFromExecution, ({ name }) => name);
  const updated = columns.map((column) => {
    const executed = byName.get(column.name);
    return executed ? updateParts(updateLabel(column, executed), executed) : column;
  });
  return updated.some((column, place) => column !== columns[place]) ? updated : columns;
}

/** An answer calls the column as people do. That isn't the report's name for it. */
function updateLabel(column: ReportColumn, [executed]: readonly ServerColumn[]): ReportColumn {
  const label = executed?.label;
  const isNew = label && label !== column.label && label !== column.format?.label;
  return isNew ? { ...column, label } : column;
}

function updateParts(column: ReportColumn, executed: readonly ServerColumn[]): ReportColumn {
  const indexed = executed.filter(({ index }) => isDefined(index));
  if (indexed.length === 0) return column;
  const { repeatableColumns: known = [column] } = column;
  const parts = indexed.map((part) => {
    const { index, label = column.label } = part;
    const before = known.find((candidate) => candidate.index === index);
    const { format, filter } = before ?? {
      ...internalizeColumnFormat(part),
      filter: column.filter,
    };
    return toRepeatableColumn({ ...column, label, index, format, filter });
  });
  return deepEqual(parts, column.repeatableColumns)
    ? column
    : { ...column, repeatableColumns: parts };
}
