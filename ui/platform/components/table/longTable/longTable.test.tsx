/*
 * Renders real tables in a browser and checks what a layout engine alone can tell: widths, sticky
 * positions, focus and scrolling. `Sheet` passes its rows through `useRowSections`, hands the
 * resulting page and length flag to `useTableBox`, and draws a `tbody` for each section. Rows
 * arrive over several frames, so tests wait for the full count before they compare header boxes
 * taken at different moments. Row 180 holds the longest value, far below the first rows, which
 * shows whether columns are measured with rows that are out of sight.
 */
import { useLayoutEffect } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render, renderHook } from 'vitest-browser-react';
import { stickyElements } from '../../../core/scrolling/stickyElements';
import { fillRow, freezeCell, sectionProps } from './cellProps';
import { useRowSections } from './useRowSections';
import { useTableBox } from './useTableBox';

const COLUMNS = Array.from({ length: 20 }, (_, index) => (index < 2 ? { frozen: 'left' } : {}));
type Row = { id: number; values: string[] };
/**
 * The other values read as row and column, such as `80.3`, so that a test can find a cell by its
 * text.
 */
const makeRows = (count: number): Row[] =>
  Array.from({ length: count }, (_, id) => ({
    id,
    values: COLUMNS.map((_, column) =>
      id === 180 && column === 2 ? 'A much longer value' : `${id}.${column}`,
    ),
  }));
/**
 * These fill four sections of 50 rows. With the row that `Sheet` adds at the end, the page has 201
 * rows, the count that the tests wait for.
 */
const MANY = makeRows(200);

interface SheetProps {
  rows: readonly Row[];
  columns?: readonly object[];
  overflow?: 'auto';
  /** The height of a box that scrolls vertically, too. */
  height?: number;
}

function Sheet({ rows, columns = COLUMNS, overflow, height }: SheetProps) {
  const { sections, page, isLong } = useRowSections(rows, {
    getKey: ({ id }) => String(id),
    // Gives an empty list when row 180 isn't among the rows, as after `MANY.slice(80, 120)`.
    findWidest: (all) => all.filter(({ id }) => id === 180),
  });
  const isScrolledBothWays = height !== undefined;
  const box = useTableBox({ columns: columns as [], page, isLong, isScrolledBothWays });
  // Cells are frozen by their position, whatever `columns` says: that prop reaches `useTableBox`
  // only. `freezeCell` gets numbers that start at 1.
  const freeze = (column: number) => (column < 2 ? freezeCell('left', column + 1) : {});
  return (
    <div ref={box} className="c-table-box" style={{ width: 600, height, overflow }}>
      <table className="c-measured-table">
        <thead>
          <tr style={{ background: 'white' }}>
            {COLUMNS.map((_, column) => (
              <th key={column} {...freeze(column)}>
                <div>Column {column}</div>
              </th>
            ))}
          </tr>
        </thead>
        {sections.map((section) => (
          <tbody key={section.id} {...sectionProps(section)}>
            {section.rows.map(({ id, values }) => (
              <tr key={id} style={{ background: 'white' }}>
                {values.map((value, column) => (
                  <td key={column} {...freeze(column)}>
                    <div>{column === 3 ? <button type="button">{value}</button> : value}</div>
                  </td>
                ))}
              </tr>
            ))}
          </tbody>
        ))}
        {rows.length > 0 && (
          <tbody>
            <tr>
              <td {...fillRow()}>
                <div>All that there is to say about these rows, which takes more than a column</div>
              </td>
            </tr>
          </tbody>
        )}
      </table>
    </div>
  );
}

/**
 * The callback runs before the browser lays out and paints the frame, and the timeout ends after
 * that, so the frame is complete when the promise resolves.
 */
const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
const getBox = (element: Element) => element.getBoundingClientRect();
/** The headers' positions as plain objects, since `toEqual` finds no difference between `DOMRect`s. */
const getHeads = () =>
  [...document.querySelectorAll('th')].map((head): DOMRectReadOnly => getBox(head).toJSON());

// Columns are measured again when a font is loaded, so all fonts are loaded first.
beforeAll(() => Promise.all([...document.fonts].map((font) => font.load())));

/** Waits until all rows are rendered. They come frame by frame, which takes its time on a busy machine. */
const allArrived = (count: number) =>
  vi.waitFor(() => expect(document.querySelectorAll('tbody tr').length).toBe(count), {
    timeout: 15_000,
  });

test('all rows arrive, and no column moves meanwhile', async () => {
  const countRows = () => document.querySelectorAll('tbody tr').length;
  let atFirst = { rows: 0, heads: getHeads() };
  const FirstSight = () => {
    // A parent's layout effect runs after those of its children and before the browser paints, so
    // this records the table as it is before anybody sees it.
    useLayoutEffect(() => {
      atFirst = { rows: countRows(), heads: getHeads() };
    }, []);
    return <Sheet rows={MANY} />;
  };
  await render(<FirstSight />);
  await vi.waitFor(() => expect(countRows()).toBe(201));
  expect(atFirst.rows).toBeLessThan(100);
  expect(getHeads()).toEqual(atFirst.heads);
  // The longest value is in a row far below, but its column is wide enough from the start.
  const longest = page.getByText('A much longer value').element();
  // Text that overflows its cell would make `scrollWidth` the greater one, and text that wraps
  // would make the cell's content higher than the 25 px below.
  expect(longest.scrollWidth).toBeLessThanOrEqual(longest.clientWidth);
  expect(getBox(longest).height).toBeLessThan(25);
});

test('rows near the visible ones come in small steps, one for each frame', async () => {
  await page.viewport(1280, 800);
  const counts: number[] = [];
  const sample = () => {
    counts.push(document.querySelectorAll('tbody tr').length);
    if (counts.at(-1) !== 201) requestAnimationFrame(sample);
  };
  // Sampling starts before the table is rendered, so that the first steps are counted, too.
  sample();
  await render(<Sheet rows={MANY} />);
  await allArrived(201);
  // `allArrived` may see the last row before the next sample does.
  await vi.waitFor(() => expect(counts.at(-1)).toBe(201));
  // The growth from one frame to the next: 40 rows that become 50 give 1.25, and a frame without
  // new rows gives 1. A division by zero gives `NaN` or `Infinity`, which the filter below drops,
  // as it skips frames that follow an empty one.
  const growth = counts.map((count, index) => count / (counts[index - 1] ?? 0));
  const near = growth.filter((_, index) => counts[index - 1] && (counts[index - 1] ?? 0) < 60);
  // Without enough steps the next check would prove nothing, since `Math.max()` of an empty list
  // is `-Infinity`.
  expect(near.length).toBeGreaterThan(2);
  expect(Math.max(...near)).toBeLessThan(1.4);
});

test('a section stays the same until one of its rows changes', async () => {
  // Made once outside the hook, so that only the rows differ between two renders.
  const options = { getKey: ({ id }: Row) => String(id) };
  const { result, rerender } = await renderHook(
    ({ rows }: { rows: readonly Row[] } = { rows: MANY }) => useRowSections(rows, options),
  );
  await vi.waitFor(() => expect(result.current.sections.at(-1)?.rows.length).toBe(50));
  const before = result.current.sections;
  // Row 70 is the one at index 20 of the second section, which starts with row 50. The other rows
  // stay the same objects.
  const changed = MANY.map((row) => (row.id === 70 ? { ...row, values: ['new'] } : row));
  await rerender({ rows: changed });
  const { sections } = result.current;
  expect(sections.map((section, index) => section === before[index])).toEqual([
    true,
    false,
    true,
    true,
  ]);
  expect(sections[1]?.rows[20]?.values).toEqual(['new']);
});

test('columns keep their widths while rows are away, and other columns get theirs by what is there', async () => {
  const screen = await render(<Sheet rows={MANY} />);
  await allArrived(201);
  const heads = getHeads();
  // These 40 rows are all known already, so they count as the same page of data.
  await screen.rerender(<Sheet rows={MANY.slice(80, 120)} />);
  // The longest value is in a row that is missing now. A loaded font mustn't make its column narrower.
  document.fonts.dispatchEvent(new Event('loadingdone'));
  expect(getHeads()).toEqual(heads);
  // The copied array has the same columns but is a new object, and row 180 is back among these 100
  // rows.
  await screen.rerender(<Sheet rows={MANY.slice(100)} columns={[...COLUMNS]} />);
  await allArrived(101);
  await screen.rerender(<Sheet rows={MANY.slice(100)} columns={[...COLUMNS]} />);
  const longest = page.getByText('A much longer value').element();
  expect(getBox(longest).height).toBeLessThan(25);
});

test('while one points at a head, other rows move no column', async () => {
  // No id occurs in `MANY`, so these rows are a new page, which could otherwise get new widths at
  // once.
  const others = MANY.map(({ id }) => ({
    id: id + 1000,
    values: COLUMNS.map((_, column) => (column === 4 ? 'Another longer value' : '7')),
  }));
  const screen = await render(<Sheet rows={MANY} />);
  await page.getByText('Column 3', { exact: true }).hover();
  const heads = getHeads();
  await screen.rerender(<Sheet rows={others} />);
  await expect.element(page.getByText('Another longer value').first()).toBeInTheDocument();
  expect(getHeads()).toEqual(heads);
  // The pointer leaves the head here, and only then may column 4 grow to fit its longer value.
  await userEvent.hover(page.getByText('7', { exact: true }).first());
  expect(getHeads()[4]?.width).toBeGreaterThan(heads[4]?.width ?? 0);
});

test('columns that had no rows yet get their widths with the rows, also while one points at a head', async () => {
  // Without rows `Sheet` leaves out the last `tbody`, too, so there are only heads to measure.
  const screen = await render(<Sheet rows={[]} />);
  await page.getByText('Column 3', { exact: true }).hover();
  await screen.rerender(<Sheet rows={MANY} />);
  const longest = page.getByText('A much longer value');
  await expect.element(longest).toBeInTheDocument();
  expect(getBox(longest.element()).height).toBeLessThan(25);
});

test('the head and the frozen columns stay in sight, and the focus goes below neither', async () => {
  await render(<Sheet rows={MANY} />);
  await allArrived(201);
  const box = document.querySelector('.c-table-box');
  if (!box) throw new Error('No table');
  const scroller = document.scrollingElement ?? document.body;
  // The page scrolls vertically and the box sideways, so the head has to stick to the window, but
  // the frozen columns to the box.
  scroller.scrollTop = 2500;
  box.scrollLeft = 400;
  await nextFrame();
  const [first, second, third] = getHeads();
  expect(first?.top).toBe(0);
  expect(first?.left).toBe(getBox(box).left);
  expect(second?.left).toBe(first?.right);
  // The third column has slid below the second, which proves that the box did scroll.
  expect(third?.left).toBeLessThan(second?.right ?? 0);

  // The match must be exact, because `180.3` contains this name as well.
  const button = page.getByRole('button', { name: '80.3', exact: true }).element() as HTMLElement;
  button.focus();
  await nextFrame();
  expect(getBox(button).left).toBeGreaterThanOrEqual(second?.right ?? 0);
  expect(getBox(button).top).toBeGreaterThanOrEqual(first?.bottom ?? 0);

  // Blurs the button for another case: focusing it also shows the part of its cell below frozen columns.
  button.blur();
  // At the right end of its cell, the button can be in full view while the cell's left part is
  // covered.
  button.style.float = 'right';
  const getCell = () => getBox(button.closest('td') ?? button);
  // Leaves 5 px of the cell covered: with the cell at 300 and the frozen columns ending at 240,
  // scrolling by 65 moves it to 235.
  box.scrollLeft += getCell().left - (second?.right ?? 0) + 5;
  expect(getCell().left).toBeLessThan(second?.right ?? 0);
  button.focus();
  // No frame is awaited after the focus, so the box has to scroll during the focus event.
  expect(getCell().left).toBeGreaterThanOrEqual(second?.right ?? 0);
  scroller.scrollTop = 0;
});

test('a table that is drawn in a folded section is measured when it opens', async () => {
  // `hidden` takes the table out of the layout but keeps it mounted, so opening it has to start
  // the measuring without a new mount.
  const Folded = ({ isOpen }: { isOpen: boolean }) => (
    <div hidden={!isOpen}>
      <Sheet rows={MANY} />
    </div>
  );
  const screen = await render(<Folded isOpen={false} />);
  await screen.rerender(<Folded isOpen={true} />);
  const table = document.querySelector('table');
  await vi.waitFor(() => expect(table?.hasAttribute('data-long')).toBe(true));
  expect(getHeads()[2]?.width).toBeGreaterThan(120);
});

test('a font that arrives scrolls nobody, which would close menus', async () => {
  await render(<Sheet rows={MANY} overflow="auto" height={300} />);
  await allArrived(201);
  const box = document.querySelector('.c-table-box') as HTMLElement;
  // The browser limits the left offset to the greatest possible one, which is why it is read back
  // as `end`.
  box.scrollTo(box.scrollWidth, 2000);
  // Lets the event of this scroll pass before the listener is added.
  await nextFrame();
  const end = box.scrollLeft;
  const follow = vi.fn();
  box.addEventListener('scroll', follow);
  document.fonts.dispatchEvent(new Event('loadingdone'));
  await nextFrame();
  await nextFrame();
  expect([box.scrollLeft, box.scrollTop]).toEqual([end, 2000]);
  // Equal offsets alone wouldn't reveal a jump away and back.
  expect(follow).not.toHaveBeenCalled();
});

test('where the browser lets the head stick to the box only, the layout moves it', async () => {
  // The spy still calls the real function, so the layout works as usual.
  const makeSticky = vi.spyOn(stickyElements, 'makeSticky');
  await render(<Sheet rows={makeRows(3)} overflow="auto" />);
  expect(makeSticky).toHaveBeenCalledOnce();
  makeSticky.mockRestore();
});

test('frozen columns let go where the others would have no room beside them', async () => {
  // Freezes all columns after the 14th on the right.
  const columns = COLUMNS.map((column, index) => (index < 14 ? column : { frozen: 'right' }));
  const screen = await render(<Sheet rows={makeRows(60)} columns={columns} />);
  const box = document.querySelector('.c-table-box') as HTMLElement;
  // Tells how far the first head is from the box's left edge: 0 while it is frozen, and -300 when
  // it scrolls along.
  const scrollFirstHead = async () => {
    box.scrollLeft = 300;
    await nextFrame();
    return (getHeads()[0]?.left ?? 0) - getBox(box).left;
  };
  expect(await scrollFirstHead()).toBe(0);
  box.style.width = '200px';
  await vi.waitFor(async () => expect(await scrollFirstHead()).toBe(-300));
  await screen.unmount();
});
