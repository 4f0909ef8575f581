import { useLayoutEffect, useMemo, useRef } from 'react';
import { pickWidest } from '../../components/table/longTable/pickWidest';
import { useTableBox } from '../../components/table/longTable/useTableBox';
import { PlainRows } from '../../components/table/plainRows/PlainRows';
import { classNames } from '../../core/dom/domUtils';
import type { RowsBehind } from '../table/DrawnTable';

/** The columns' widths depend on the longest texts among this number of rows. */
const MEASURED_ROWS = 500;

/** The rows of the report from which a number comes. There may be as many as in the whole report. */
export function RowsBehindTable({ rows }: { rows: RowsBehind }) {
  const table = useRef<HTMLTableElement>(null);
  const shapes = useMemo(() => rows.columns.map(() => ({})), [rows]);
  // This effect has to run first, as the columns' widths are measured by the rendered rows.
  useLayoutEffect(() => {
    const element = table.current;
    const scroller = element?.parentElement;
    if (!element || !scroller) return undefined;
    const renderRow = (row: number) => {
      const line = document.createElement('tr');
      for (const [index, { isNumeric }] of rows.columns.entries()) {
        const cell = line.insertCell();
        // The text needs its own element, by which the column's width is measured.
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
      renderRow,
      isSame: (one, other) => one === other,
    });
    plainRows.setLines(all, { cellCount: rows.columns.length });
    const getLength = (row: number, column: number) => rows.getText(row, column).length;
    for (const row of pickWidest(
      all.slice(0, MEASURED_ROWS),
      [...rows.columns.keys()],
      getLength,
    )) {
      plainRows.getRow(row);
    }
    return () => plainRows.end();
  }, [rows]);
  const box = useTableBox({ columns: shapes, isLong: true, isScrolledBothWays: true });
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: users can scroll the table by keys.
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
