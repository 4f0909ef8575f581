import { startTransition, useEffect, useMemo, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { isAllRendered, planRows, type RowPlan, renderMore, SECTION_SIZE } from './planRows';

/** The height of most rows, in px. */
const ROW_HEIGHT = 40;

/** How many windows of rows browsers lay out, although only one is visible. */
const WINDOWS_LAID_OUT = 3;

/** Rows that share a `tbody`. */
export interface RowSection<Row> {
  /** The key of the `tbody`. */
  id: number;
  /** The section's rows that are rendered already. */
  rows: readonly Row[];
  /** The number of rows in the section once all are rendered. */
  size: number;
}

interface RowSectionsOptions<Row> {
  /** Returns a row's key, which is unique in the table. */
  getKey: (row: Row) => string;
  /** Rows with the longest values, which are rendered first, so that they can be measured. */
  findWidest?: (rows: readonly Row[]) => readonly Row[];
  /** How many rows fit on the screen and are rendered first. If set, this applies to short tables, too. */
  screenful?: number;
}

/**
 * Renders the rows of a long table step by step: first as many as are visible, then the others between
 * frames. Pass in the same list until something in it changes.
 */
export function useRowSections<Row>(
  rows: readonly Row[],
  { getKey, findWidest, screenful }: RowSectionsOptions<Row>,
) {
  const plan = (before?: RowPlan) =>
    planRows(
      rows.map(getKey),
      {
        // Where rows are lower than most, the page's header takes the room of the missing ones.
        screenful: screenful ?? Math.ceil(window.innerHeight / ROW_HEIGHT),
        isScreenfulFirst: screenful !== undefined,
        findWidest: () => findWidest?.(rows).map(getKey) ?? [],
      },
      before,
    );
  const [state, setState] = useState(() => ({ rows, plan: plan() }));
  let current = state;
  if (state.rows !== rows) {
    const next = plan(state.plan);
    // Renders once, and not twice, if only the content of rows has changed.
    if (next !== state.plan) {
      current = { rows, plan: next };
      setState(current);
    }
  }

  const isComplete = isAllRendered(current.plan);
  useEffect(() => {
    if (isComplete) return undefined;
    const render = (count: number) =>
      setState((last) => ({ ...last, plan: renderMore(last.plan, count) }));
    // The browser lays out rows near the visible ones at once. So these come in small steps, one for each frame.
    const { size } = current.plan.rendered;
    const count = Math.min(SECTION_SIZE, Math.ceil(size / 3));
    let timer = 0;
    const renderSoon = () => {
      timer = window.setTimeout(() => startTransition(() => render(count)));
    };
    const isNear = size * ROW_HEIGHT < WINDOWS_LAID_OUT * window.innerHeight;
    const frame = isNear ? requestAnimationFrame(renderSoon) : 0;
    if (!isNear) renderSoon();
    const renderAll = () => flushSync(() => render(Number.POSITIVE_INFINITY));
    window.addEventListener('beforeprint', renderAll);
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
      window.removeEventListener('beforeprint', renderAll);
    };
  }, [current, isComplete]);

  const { plan: renderedPlan } = current;
  const last = useRef<readonly RowSection<Row>[]>([]);
  const sections = useMemo(() => {
    let start = 0;
    last.current = renderedPlan.sections.map(({ id, keys }): RowSection<Row> => {
      const own = rows.slice(start, start + keys.length);
      start += keys.length;
      const section = {
        id,
        size: keys.length,
        rows: own.filter((_, index) => renderedPlan.rendered.has(keys[index] ?? '')),
      };
      // A section stays the same object until one of its rows changes, so that only changed ones render.
      const before = last.current.find((one) => one.id === id);
      return before && isSameSection(before, section) ? before : section;
    });
    return last.current;
  }, [rows, renderedPlan]);
  return { page: renderedPlan.page, isLong: renderedPlan.isLong, sections };
}

const isSameSection = <Row>(before: RowSection<Row>, after: RowSection<Row>) =>
  before.size === after.size &&
  before.rows.length === after.rows.length &&
  before.rows.every((row, index) => row === after.rows[index]);
