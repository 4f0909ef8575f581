import { useLayoutEffect, useMemo, useRef } from 'react';
import { pickWidest } from '../../components/table/longTable/pickWidest';
import { useTableBox } from '../../components/table/longTable/useTableBox';
import { PlainRows } from '../../components/table/plainRows/PlainRows';
import { classNames } from '../../core/dom/domUtils';
import type { RowsBehind } from '../table/DrawnTable';

/** Of so many rows the longest texts tell how wide the columns are. */
const MEASURED = 500;

/** There may be as many rows as the report has. */
export function RowsBehindTable({ rows }: { rows: RowsBehind }) {
  const table = useRef<HTMLTableElement>(null);
  const shapes = useMemo(() => rows.columns.map(() => ({})), [rows]);
  // First, as the table is measured by the rows that are there.
  useLayoutEffect(() => {
    const element = table.current;
    const scroller = element?.parentElement;
    if (!element || !scroller) return undefined;
    const drawRow = (row: number) => {
      const line = document.createElement('tr');
      for (const [index, { isNumeric }] of rows.columns.entries()) {
        const cell = line.insertCell();
        // In a box of its own, as the table is measured by these.
        const text = document.createElement('div');
        text.textContent = rows.getText(row, index);
        cell.append(text);
        if (isNumeric) cell.className = 'm-number';
      }
      return line;
    };
    const all = Array.from({ length: rows.rowCount }, (_, row) => row);
    const plainRows = new PlainRows<number>({
      table: element,
      scroller,
      drawRow,
      isSame: (one, other) => one === other,
    });
    plainRows.setLines(all, { cellCount: rows.columns.length });
    const getLength = (row: number, column: number) => rows.getText(row, column).length;
    for (const row of pickWidest(all.slice(0, MEASURED), [...rows.columns.keys()], getLength)) {
      plainRows.getRow(row);
    }
    return () => plainRows.end();
  }, [rows]);
  const box = useTableBox({ columns: shapes, isLong: true, isScrolledBothWays: true });
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls, by keys too.
    <div ref={box} className="c-rows-behind c-table-box" tabIndex={0}>
      <table ref={table} className="c-measured-table">
        <thead>
          <tr>
            {rows.columns.map(({ uniqueName, caption, isNumeric }) => (
              <th key={uniqueName} scope="col" className={classNames({ 'm-number': isNumeric })}>
                <div>{caption}</div>
              </th>
            ))}
          </tr>
        </thead>
      </table>
    </div>
  );
}
