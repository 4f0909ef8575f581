import type { GridColumn } from './gridColumns';
import type { ColumnWidths } from './measureColumns';

/** In px. The text of a narrower header would be unreadable. */
const LEAST_HEAD = 72;
/** In px. The width of columns with short numbers, if there is enough space. */
const AMPLE_VALUE = 144;

/**
 * Stores the widths of the columns in CSS variables of the table. On narrow screens, the row headers leave
 * space for one column of values.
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
