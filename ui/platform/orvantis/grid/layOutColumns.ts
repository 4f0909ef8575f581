import type { GridColumn } from './gridColumns';
import type { ColumnWidths } from './measureColumns';

/** In px. Below it, a head says nothing any more. */
const LEAST_HEAD = 72;
/** In px. Columns of short numbers take as much, where there is room. */
const AMPLE_VALUE = 144;

/**
 * Writes the columns into variables of the table. On a narrow screen, the heads of the rows leave room
 * for one column of values beside them.
 */
export function layOutColumns(
  table: HTMLTableElement,
  columns: readonly GridColumn[],
  { heads, values }: ColumnWidths,
) {
  const widths = columns.map(({ metric }) => values.get(metric) ?? 0);
  const whole = sum(heads) || 1;
  const room = `(100cqi - ${Math.max(0, ...widths)}px)`;
  const tracks = heads.map((width) => {
    const least = Math.min(width, LEAST_HEAD);
    return `clamp(${least}px, ${room} * ${(width / whole).toFixed(4)}, ${width}px)`;
  });
  const valueTracks = widths.map(
    (width) => `minmax(${width}px, ${Math.max(width, AMPLE_VALUE)}px)`,
  );
  const { style } = table;
  style.setProperty('--table-columns', [...tracks, ...valueTracks].join(' '));
  style.setProperty('--table-width', `calc(${[...tracks, `${sum(widths)}px`].join(' + ')})`);
  for (const index of heads.keys()) {
    const before = tracks.slice(0, index).join(' + ');
    style.setProperty(`--left-of-column-${index + 1}`, before ? `calc(${before})` : '0px');
  }
  style.setProperty('--frozen-left', `calc(${tracks.join(' + ')})`);
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
