import type { ShownTotals } from '../contract/tableRecords';
import type { AxisLine } from '../engine/folding';
import type { PivotAxis } from '../table/DrawnTable';

/** Whether totals stand there as lines ("rows"), or as columns at the right. */
export const hasTotals = (shown: ShownTotals, axis: PivotAxis) => shown === 'on' || shown === axis;

/** Some of the lines that stand one after the other. */
export interface LineRange {
  from: number;
  to: number;
}

/** Calls back for each line of the outermost level there, with those inside it. */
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
