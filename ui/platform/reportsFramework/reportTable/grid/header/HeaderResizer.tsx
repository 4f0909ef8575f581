import { type PointerEvent, type Ref, type RefObject, useRef } from 'react';
import { endForComponents } from '../../../../core/react/endForComponents';
import { useReportActions } from '../../../api/useReport';
import {
  COLUMN_MAX_WIDTH,
  COLUMN_MIN_WIDTH,
  GROUPS_COLUMN_MIN_WIDTH,
  GROUPS_COLUMN_NAME,
} from '../../../model/reportConstants';

const GRID = '.c-scrollable-grid-data-table';
/** In ms. Two clicks within this time reset the column to its measured width. */
const DOUBLE_PRESS = 500;

type SizedColumn = { name: string; parentName?: string };

interface HeaderResizerProps {
  column: SizedColumn;
  /** An element inside the column's header cell, from which the cell itself is found. */
  cellRef: RefObject<HTMLElement | null>;
  lineRef: RefObject<HTMLElement | null>;
}

/** The edge of a column, which the user drags to change the width. Until the end, only a line moves. */
export function HeaderResizer({ column, cellRef, lineRef }: HeaderResizerProps) {
  const { onColumnWidthChange } = useReportActions();
  const lastCommit = useRef(0);
  const startPull = (event: PointerEvent) => {
    event.preventDefault();
    event.stopPropagation();
    const [cell, line] = [cellRef.current?.closest('th'), lineRef.current];
    const grid = line?.closest<HTMLElement>(GRID);
    if (!cell || !line || !grid) return;

    const scroller = line.offsetParent ?? grid;
    const { left: start, width: startWidth } = cell.getBoundingClientRect();
    const offset = startWidth - (event.clientX - start);
    const isGroups = column.name === GROUPS_COLUMN_NAME;
    const least = isGroups ? GROUPS_COLUMN_MIN_WIDTH : COLUMN_MIN_WIDTH;
    let width = 0;
    const move = ({ clientX }: { clientX: number }) => {
      width = Math.min(Math.max(clientX - start + offset, least), COLUMN_MAX_WIDTH);
      const left = start + width - scroller.getBoundingClientRect().left + scroller.scrollLeft;
      line.style.transform = `translateX(${left}px)`;
    };
    const end = new AbortController();
    const stop = () => {
      end.abort();
      line.style.display = 'none';
    };
    const commit = () => {
      stop();
      const now = Date.now();
      if (now - lastCommit.current < DOUBLE_PRESS) {
        onColumnWidthChange(column);
        return;
      }
      lastCommit.current = now;
      onColumnWidthChange(column, width);
    };
    line.style.display = 'block';
    line.style.height = `${scroller.scrollHeight}px`;
    line.setPointerCapture(event.pointerId);
    const { signal } = end;
    const follow = (moved: globalThis.PointerEvent) => {
      moved.preventDefault();
      move(moved);
    };
    line.addEventListener('pointermove', follow, { signal });
    line.addEventListener('pointerup', commit, { signal });
    line.addEventListener('pointercancel', stop, { signal });
    move(event);
  };
  return (
    <span
      className="c-header-resizer"
      data-test="HeaderResizer"
      aria-hidden="true"
      onPointerDown={startPull}
      // Keeps the click at the end of resizing from the header, which would select the column.
      onClick={endForComponents}
    />
  );
}

/** A line that shows how wide a column will be. A grid needs only one. */
const Line = ({ ref }: { ref?: Ref<HTMLDivElement> }) => (
  <div ref={ref} className="c-header-resizer__line" data-test="HeaderResizerLine" />
);
Line.displayName = 'HeaderResizer.Line';
HeaderResizer.Line = Line;
