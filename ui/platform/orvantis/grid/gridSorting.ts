import { getPath } from '../engine/axis';
import type { TableDrawing } from '../table/DrawnTable';
import type { GridColumn } from './gridColumns';

/** The direction in which the rows are sorted by a column. `undefined` if they aren't. */
export function getSortDirection(
  { sorting: { rows: sort }, table }: TableDrawing,
  { metric, place }: GridColumn,
) {
  const isMetric =
    sort?.metric.uniqueName === metric?.uniqueName &&
    sort?.metric.aggregation === metric?.aggregation;
  if (!sort || !isMetric || sort.path.length !== place.level) return undefined;
  const path = getPath(table.columns, place);
  return path.every((name, index) => name === sort.path[index]) ? sort.direction : undefined;
}
