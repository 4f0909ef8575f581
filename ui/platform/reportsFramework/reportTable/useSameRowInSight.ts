import { useEffect, useLayoutEffect, useState } from 'react';
import { type OwnedReport, useOwnedReport, useReportFrame } from '../api/useReport';

interface LeftRow {
  /** The row's index among all rows, from 0. */
  index: number;
  isNarrow: boolean;
}

/** The first visible row of a table that was unmounted, by report. */
const leftRows = new WeakMap<OwnedReport, LeftRow>();

/** When the narrow and the wide table replace each other, scrolls to the row that was visible before. */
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

/** All rows, without the details below expanded ones. */
const listRows = (table: HTMLTableElement) =>
  table.querySelectorAll<HTMLTableRowElement>('tbody > tr:not(.c-ot-row-overflow)');

const getHeadEnd = ({ tHead }: HTMLTableElement) => tHead?.getBoundingClientRect().bottom ?? 0;

/** The index of the first row that isn't covered by the sticky header. */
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
  // Measured after the first scroll, which moves the sticky header to where it covers rows.
  const covered = getHeadEnd(table) - cell.getBoundingClientRect().top;
  cell.style.scrollMarginTop = `${covered}px`;
  cell.scrollIntoView();
  cell.style.scrollMarginTop = '';
}
