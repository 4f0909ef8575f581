/*
 * Checks plans made from plain string keys, without rendering a table. Since `planRows` derives
 * pages, sections and rendered rows from the plan before, most tests feed one plan into the next
 * and compare the two.
 */
import { expect, test } from 'vitest';
import { isAllRendered, planRows, type RowPlan, renderMore } from './planRows';

const range = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => String(from + index));
/**
 * `findWidest` names row 180 whatever the keys are, so an unfinished first plan has 21 rendered
 * rows: 20 and this one.
 */
const options = { screenful: 20, findWidest: () => ['180'] };
const renderAll = (plan: RowPlan) => renderMore(plan, Number.POSITIVE_INFINITY);
const sizes = ({ sections }: RowPlan) => sections.map(({ keys }) => keys.length);

test('a screenful comes first, with the widest rows, and the others follow in order', () => {
  const first = planRows(range(0, 200), options);
  expect(sizes(first)).toEqual([50, 50, 50, 50]);
  expect([...first.rendered]).toEqual([...range(0, 20), '180']);
  const second = renderMore(first, 50);
  // The goal is 21 + 50 = 71 rows. Row 180 counts already, so rows 20 to 69 are added.
  expect([...second.rendered]).toEqual([...range(0, 20), '180', ...range(20, 70)]);
  expect([isAllRendered(second), isAllRendered(renderAll(second))]).toEqual([false, true]);
  // 50 rows are just short enough to be rendered at once.
  expect(isAllRendered(planRows(range(0, 50), options))).toBe(true);
  const short = planRows(range(0, 50), { ...options, isScreenfulFirst: true });
  expect([short.isLong, short.rendered.size]).toEqual([false, 21]);
});

test('rows that come and go draw no other row anew', () => {
  const whole = renderAll(planRows(range(0, 200), options));
  const cases: [string, string[]][] = [
    ['one goes', range(1, 200)],
    ['one comes in front', ['new', ...range(0, 200)]],
    ['one comes in between', [...range(0, 60), 'new', ...range(60, 200)]],
    ['one comes at the end', [...range(0, 200), 'new']],
  ];
  // A new row joins the section before it, or begins a section of its own at the very top. It fits
  // in one screenful, so the plan is complete at once.
  for (const [name, keys] of cases) {
    const plan = planRows(keys, options, whole);
    const moved = keys.filter(
      (key) => key !== 'new' && plan.places.get(key) !== whole.places.get(key),
    );
    expect([name, moved, plan.page, isAllRendered(plan)]).toEqual([name, [], 1, true]);
  }
});

test('the plan stays the same object while its rows do', () => {
  const first = planRows(range(0, 200), options);
  expect(planRows(range(0, 200), options, first)).toBe(first);
  expect(planRows(range(0, 200).reverse(), options, first).sections[0]?.keys[0]).toBe('199');
});

test('a page of other rows begins with a screenful again', () => {
  const whole = renderAll(planRows(range(0, 200), options));
  const next = planRows(range(200, 400), options, whole);
  expect([next.page, next.rendered.size]).toEqual([2, 21]);
  // Sorting moves most rows to other sections, where they have to be rendered again.
  const keys = range(0, 200).sort((a, b) => (Number(a) % 7) - (Number(b) % 7));
  const sorted = planRows(keys, options, whole);
  expect(sorted.page).toBe(1);
  expect(sorted.rendered.size).toBeLessThan(100);
  expect(sorted.sections.flatMap((section) => section.keys)).toEqual(keys);
});

test('rows that were away, as in a folded group, are no other page', () => {
  const whole = planRows(range(0, 200), options);
  const folded = planRows(['0', '100'], options, whole);
  expect(planRows(range(0, 200), options, folded).page).toBe(1);
  // This plan knows two rows only, so 198 of the next 200 are new, which is more than half.
  const found = planRows(['0', '100'], options);
  expect(planRows(range(0, 200), options, found).page).toBe(2);
});

test('a long table stays one as it loses rows, until another page comes', () => {
  // 51 is the smallest count that makes a table long.
  const long = planRows(range(0, 51), options);
  const shorter = planRows(range(0, 40), options, long);
  expect([long.isLong, shorter.isLong]).toEqual([true, true]);
  expect(planRows(range(100, 140), options, shorter).isLong).toBe(false);
});
