import type { ShownTotals } from '../contract/tableRecords';
import type { AxisLine } from '../engine/folding';
import type { PivotAxis } from '../table/DrawnTable';

/** Whether totals are shown as rows at the end ("rows"), or as columns on the right ("columns"). */
export const hasTotals = (shown: ShownTotals, axis: PivotAxis) => shown === 'on' || shown === axis;

/** A range of consecutive rows or columns in a pivot table. */
export interface LineRange {
  from: number;
  to: number;
}

/** Calls `handle` for each outermost group of pivot table rows or columns, with the range inside it. */
export function eachGroup(
  lines: readonly AxisLine[],
  { from, to }: LineRange,
  handle: (line: AxisLine, inside: LineRange) => void,
) {
  for (let at = from; at < to; ) {
    const line = lines[at]!;
    let next = at + 1;
    while (next < to && lines[next]!.level > line.level) next++;
    handle(line, { from: at + 1, to: next });
    at = next;
  }
}
