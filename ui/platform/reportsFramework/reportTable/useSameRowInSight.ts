import { useEffect, useLayoutEffect, useState } from 'react';
import { type OwnedReport, useOwnedReport, useReportFrame } from '../api/useReport';

interface LeftRow {
  /** Among all rows, counted from 0. */
  index: number;
  isNarrow: boolean;
}

/** Where somebody read in a table that isn't shown any more. */
const leftRows = new WeakMap<OwnedReport, LeftRow>();

/** The tables for wide and for narrow windows replace one another, as when a phone is turned. One reads on at the same row. */
export function useSameRowInSight(isComplete: boolean) {
  const report = useOwnedReport();
  const { isRenderMobileVersion } = useReportFrame();
  const [isNarrow] = useState(isRenderMobileVersion);
  useLayoutEffect(
    () => () => {
      const table = findTable(report);
      if (table) leftRows.set(report, { index: findFirstInSight(table), isNarrow });
    },
    [report, isNarrow],
  );
  useEffect(() => {
    const left = leftRows.get(report);
    if (!left || !isComplete) return;
    leftRows.delete(report);
    const table = findTable(report);
    if (table && left.isNarrow !== isNarrow && left.index > 0) showRow(table, left.index);
  }, [report, isNarrow, isComplete]);
}

const findTable = ({ dataTableScrollableRef: { current } }: OwnedReport) =>
  current?.closest('table') ?? current?.querySelector('table');

/** Without what stands below open ones. */
const listRows = (table: HTMLTableElement) =>
  table.querySelectorAll<HTMLTableRowElement>('tbody > tr:not(.c-ot-row-overflow)');

const getHeadEnd = ({ tHead }: HTMLTableElement) => tHead?.getBoundingClientRect().bottom ?? 0;

/** The head stays in sight, and covers the rows before. */
function findFirstInSight(table: HTMLTableElement) {
  const top = getHeadEnd(table);
  return [...listRows(table)].findIndex((row) => {
    const { bottom, height } = row.getBoundingClientRect();
    return bottom > top + height / 2;
  });
}

function showRow(table: HTMLTableElement, index: number) {
  const cell = listRows(table)[index]?.cells[0];
  if (!cell) return;
  cell.scrollIntoView();
  // Only now the head is where it will cover rows.
  const covered = getHeadEnd(table) - cell.getBoundingClientRect().top;
  cell.style.scrollMarginTop = `${covered}px`;
  cell.scrollIntoView();
  cell.style.scrollMarginTop = '';
}
