/*
 * Checks that table rows keep matching their lines of data through many changes, and that long
 * tables are rendered in stages. `createRows` stores its instance in `rows`, which is ended after
 * each test, so a test has to call it first. The second test needs real layout and scrolling.
 */
import { afterEach, expect, test } from 'vitest';
import '../longTable/tableBox.css';
import { PlainRows } from './PlainRows';

interface Line {
  key: number;
  isOpen?: boolean;
}

let rows: PlainRows<Line>;
afterEach(() => {
  rows.end();
  document.body.replaceChildren();
});

function createRows() {
  const scroller = document.createElement('div');
  // Without a fixed height, the box would grow with the table, and every section would count as
  // near the visible part.
  scroller.style.cssText = 'height: 300px; overflow: auto';
  scroller.innerHTML = '<table class="c-measured-table" data-long><tfoot></tfoot></table>';
  document.body.append(scroller);
  const table = scroller.querySelector('table') as HTMLTableElement;
  rows = new PlainRows<Line>({
    table,
    scroller,
    renderRow({ key, isOpen }) {
      const row = document.createElement('tr');
      row.insertCell().textContent = String(key);
      row.ariaExpanded = String(isOpen);
      return row;
    },
    isSame: (one, other) => one.key === other.key,
    needsUpdate: (before, after) => before.isOpen !== after.isOpen,
    updateRow: (row, { isOpen }) => {
      row.ariaExpanded = String(isOpen);
    },
  });
  return { table, scroller };
}

const range = (from: number, to: number): Line[] =>
  Array.from({ length: to - from }, (_, index) => ({ key: from + index }));
const read = (row?: HTMLTableRowElement) => `${row?.textContent} ${row?.ariaExpanded}`;
const write = ({ key, isOpen }: Line) => `${key} ${isOpen}`;

test('after any change, each line has its row, and those that stay are the same elements', () => {
  const { table } = createRows();
  let lines = range(0, 3000);
  rows.setLines(lines);
  // New keys start above the first 3000, so that no added line passes for an old one.
  let next = 10_000;
  for (let step = 0; step < 60; step++) {
    const from = (step * 7919) % (lines.length + 1);
    // Cycles of 4 and 5 steps combine into 20 different pairs of removed and added counts.
    const removed = [0, 1, 40, 900][step % 4] ?? 0;
    const added = [1, 0, 1500, 30, 3][step % 5] ?? 0;
    const head = lines.slice(0, from).map((line, index) => {
      // A new object with the same key: its row must be updated, not replaced.
      return index === from - 1 ? { ...line, isOpen: !line.isOpen } : line;
    });
    const before = from > 1 ? rows.getRow(from - 2) : undefined;
    lines = [...head, ...range(next, next + added), ...lines.slice(from + removed)];
    next += added;
    rows.setLines(lines);
    if (before) expect(rows.getRow(from - 2)).toBe(before);
    for (const index of [0, from - 1, from, from + added, lines.length - 1]) {
      const line = lines[index];
      if (!line) continue;
      const row = rows.getRow(index) as HTMLTableRowElement;
      expect([read(row), rows.getIndex(row)]).toEqual([write(line), index]);
    }
  }
  // The steps above run without a pause, so no timer has rendered the rest. `getRow` renders the
  // sections that are still empty.
  for (const index of lines.keys()) rows.getRow(index);
  expect([...table.rows].map(read)).toEqual(lines.map(write));
});

test('a screenful is there at once, the rest soon, and what is beyond the limit when one scrolls', async () => {
  const { table, scroller } = createRows();
  rows.setLines(range(0, 30_000), { cellCount: 10 });
  expect(table.rows.length).toBeGreaterThan(10);
  expect(table.rows.length).toBeLessThan(1000);
  // With 10 cells in each row, the limit of 200,000 cells is reached at 20,000 rows.
  await expect.poll(() => table.rows.length, { timeout: 5000 }).toBe(20_000);
  scroller.scrollTop = scroller.scrollHeight;
  await expect.poll(() => table.textContent.includes('29999')).toBe(true);
});
