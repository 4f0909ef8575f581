import { startTransition, useEffect, useMemo, useState } from 'react';
import { flushSync } from 'react-dom';
import { drawMore, isAllDrawn, planRows, type RowPlan, SECTION_SIZE } from './planRows';

/** Rows that share a `tbody`. */
export interface RowSection<Row> {
  /** The key of the `tbody`. */
  id: number;
  /** Those to draw by now. */
  rows: readonly Row[];
  /** How many there will be. */
  size: number;
}

interface RowSectionsOptions<Row> {
  /** Unique in the table. */
  getKey: (row: Row) => string;
  /** Rows with the longest values, which are drawn first, so that they can be measured. */
  findWidest?: (rows: readonly Row[]) => readonly Row[];
  /** How many rows one sees at most. If it is given, they come first in short tables, too. */
  screenful?: number;
}

/**
 * Brings the rows of a long table into the page bit by bit: a screenful at once, the others between
 * frames. Hand in the same list until something in it changes.
 */
export function useRowSections<Row>(
  rows: readonly Row[],
  { getKey, findWidest, screenful }: RowSectionsOptions<Row>,
) {
  const plan = (before?: RowPlan) =>
    planRows(
      rows.map(getKey),
      {
        screenful: screenful ?? Math.ceil(window.innerHeight / 32),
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

  const isComplete = isAllDrawn(current.plan);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each slice asks for the next.
  useEffect(() => {
    if (isComplete) return undefined;
    const draw = (count: number) =>
      setState((last) => ({ ...last, plan: drawMore(last.plan, count) }));
    const timer = setTimeout(() => startTransition(() => draw(SECTION_SIZE)));
    const drawAll = () => flushSync(() => draw(Number.POSITIVE_INFINITY));
    window.addEventListener('beforeprint', drawAll);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('beforeprint', drawAll);
    };
  }, [current, isComplete]);

  const { plan: drawnPlan } = current;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keys are those of the plan.
  const sections = useMemo(() => {
    let start = 0;
    return drawnPlan.sections.map(({ id, keys }): RowSection<Row> => {
      const own = rows.slice(start, start + keys.length);
      start += keys.length;
      return { id, size: keys.length, rows: own.filter((row) => drawnPlan.drawn.has(getKey(row))) };
    });
  }, [rows, drawnPlan]);
  return { page: drawnPlan.page, isLong: drawnPlan.isLong, sections };
}
