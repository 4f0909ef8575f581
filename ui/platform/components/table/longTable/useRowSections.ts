import { startTransition, useEffect, useMemo, useState } from 'react';
import { flushSync } from 'react-dom';
import { isAllRendered, planRows, type RowPlan, renderMore, SECTION_SIZE } from './planRows';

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
        // Most rows are 40 px high. Where they are lower, the page's header takes the room of the missing ones.
        screenful: screenful ?? Math.ceil(window.innerHeight / 40),
        isScreenfulFirst: screenful !== undefined,
        findWidest: () => findWidest?.(rows).map(getKey) ?? [],
      },
      before,
    );
  const [state, setState] = useState(() => ({ rows, plan: plan() }));
  let current = state;
  if (state.rows !== rows) {
    current = { rows, plan: plan(state.plan) };
    setState(current);
  }

  const isComplete = isAllRendered(current.plan);
  useEffect(() => {
    if (isComplete) return undefined;
    const render = (count: number) =>
      setState((last) => ({ ...last, plan: renderMore(last.plan, count) }));
    // Begins with small steps, since rows near the visible ones take longer: the browser lays them out at once.
    const count = Math.min(SECTION_SIZE, Math.ceil(current.plan.rendered.size / 3));
    const timer = setTimeout(() => startTransition(() => render(count)));
    const renderAll = () => flushSync(() => render(Number.POSITIVE_INFINITY));
    window.addEventListener('beforeprint', renderAll);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('beforeprint', renderAll);
    };
  }, [current, isComplete]);

  const { plan: renderedPlan } = current;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keys are part of the plan.
  const sections = useMemo(() => {
    let start = 0;
    return renderedPlan.sections.map(({ id, keys }): RowSection<Row> => {
      const own = rows.slice(start, start + keys.length);
      start += keys.length;
      return {
        id,
        size: keys.length,
        rows: own.filter((row) => renderedPlan.rendered.has(getKey(row))),
      };
    });
  }, [rows, renderedPlan]);
  return { page: renderedPlan.page, isLong: renderedPlan.isLong, sections };
}
