/*
 * Renders the comparison table in a browser, where focus, scrolling and line breaks are real, and
 * checks the helpers for sizes and paging by plain calls. The rendering tests share a parent that
 * keeps the data and the selection in its state, so that what the user types or chooses returns to
 * the table as props. Results are read from roles, row texts and positions.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../popups/fakePage';
import type { ItemId } from '../features/itemRefs';
import { getCurrencySize } from '../renderers/createHeaderRenderer';
import { ComparisonTable } from './ComparisonTable';
import { mobileColumnWidth, visibleItemsPerPage } from './comparisonSizes';
import type { ComparisonTableProps } from './comparisonTypes';
import { pagingState } from './pagingState';

const PLANS = [
  { id: 1, name: 'Basic', doctors: 1200, note: '' },
  { id: 2, name: 'Plus', doctors: 2150, note: '' },
  { id: 3, name: 'Family', doctors: 3480, note: '' },
];
const DOCTORS = {
  key: 'doctors',
  label: 'Doctors',
  dataRenderer: ComparisonTable.createTextViewRenderer(),
};
const NOTE = {
  key: 'note',
  label: 'Note',
  dataRenderer: ComparisonTable.createTextInputRenderer(),
};
const ATTRIBUTES = [DOCTORS, NOTE];
const header = {
  renderer: ComparisonTable.createHeaderRenderer({
    config: { primaryValueKey: 'name' },
    data: PLANS,
  }),
};

setUpPopupPage();

/**
 * The width is that of the element around the table, by which a test gets the phone layout. The
 * other props are spread last, so they can replace the defaults.
 */
function Owned({
  width = 1000,
  attributes = ATTRIBUTES,
  ...props
}: Partial<ComparisonTableProps<(typeof PLANS)[number]>> & { width?: number }) {
  const [data, setData] = useState(PLANS);
  const [selected, setSelected] = useState<ItemId[]>([]);
  return (
    <div style={{ width }}>
      <ComparisonTable
        // A new list of the same attributes at each rendering, as real pages may pass it.
        attributes={[...attributes]}
        data={data}
        selected={selected}
        header={header}
        onDataChange={setData}
        onSelect={setSelected}
        {...props}
      />
    </div>
  );
}
/**
 * The texts of a row's cells are joined without spaces: "Doctors", 1200, 2150 and 3480 give
 * "Doctors120021503480". What is typed into an input isn't part of it.
 */
const rows = () =>
  page
    .getByRole('row')
    .elements()
    .map((row) => row.textContent);

test('items stand side by side, can be noted on and chosen', async () => {
  await render(<Owned config={{ selection: true }} />);
  expect(rows().slice(0, 2)).toEqual(['AttributesBasicPlusFamily', 'Doctors120021503480']);
  // Positions count from 0, so the note belongs to "Plus", and the button pressed below chooses
  // "Family".
  await userEvent.type(page.getByRole('textbox', { name: 'Note' }).nth(1), 'Ask Bram');
  await expect.element(page.getByRole('textbox', { name: 'Note' }).nth(1)).toHaveValue('Ask Bram');
  await page.getByRole('button', { name: 'Select' }).nth(2).click();
  await expect.element(page.getByRole('button', { name: 'Selected' })).toBeVisible();
});

test('attributes are hidden once that is applied, and their groups count the others', async () => {
  const attributes = [{ key: 'all', label: 'All', children: ATTRIBUTES }];
  const config = { grouping: { showMembersCount: true }, enableAttributesFilter: true };
  await render(<Owned attributes={attributes} config={config} />);
  const hideNote = async (answer: string) => {
    await page.getByRole('button', { name: 'Attributes' }).click();
    await page.getByRole('checkbox', { name: 'Note' }).click();
    await page.getByRole('button', { name: answer }).click();
  };
  await hideNote('Cancel');
  expect(rows()[1]).toBe('All(2)');
  // The click on "Note" clears it again only if "Cancel" has dropped the first change. Otherwise
  // it would tick the box, and the count would stay at 2.
  await hideNote('Apply');
  // The group starts closed, so it has to be opened before the row of the remaining attribute can
  // be read.
  await page.getByRole('button', { name: 'All' }).click();
  expect(rows().slice(1)).toEqual(['All(1)', 'Doctors120021503480']);
});

test('what is hidden stays so while one types; keys lead round the choice', async () => {
  await render(<Owned config={{ enableAttributesFilter: true }} />);
  await page.getByRole('button', { name: 'Attributes' }).click();
  await expect.element(page.getByRole('checkbox', { name: 'Doctors' })).toHaveFocus();
  // From "Doctors", the up arrow wraps round to "Apply" and Tab returns. Space clears "Doctors";
  // three down arrows then pass "Note" and "Cancel" to reach "Apply". The header and the row for
  // notes remain.
  await userEvent.keyboard('{ArrowUp}{Tab} {ArrowDown}{ArrowDown}{ArrowDown}{Enter}');
  expect(rows()).toHaveLength(2);
  await userEvent.type(page.getByRole('textbox', { name: 'Note' }).first(), 'Hm');
  // Typing renders the parent again, which passes a new list of attributes. That mustn't bring
  // back the hidden one.
  expect(rows()).toHaveLength(2);
});

test('names of a group that was closed have room in one line', async () => {
  const children = [{ ...DOCTORS, label: 'Physicians near home' }];
  const attributes = [{ key: 'all', label: 'All', children }];
  await render(<Owned attributes={attributes} config={{ grouping: {} }} />);
  await page.getByRole('button', { name: 'All' }).click();
  const name = page.getByText('Physicians near home').element();
  // An inline element has one rectangle for each line it takes up, so a single one means that the
  // name doesn't wrap.
  expect(name.getClientRects()).toHaveLength(1);
});

test('each press on a phone leads one item on', async () => {
  await render(<Owned width={400} />);
  const next = page.getByRole('button', { name: 'Next' });
  await expect.element(next).toBeEnabled();
  await next.click();
  // One item fits at this width, so the third is two presses away. The second press doesn't wait
  // for the first one's scrolling to end.
  await next.click();
  await expect.element(next).toBeDisabled();
  await expect.element(page.getByRole('columnheader', { name: 'Family' })).toBeInViewport();
});

test('a phone shows two items, and leads on to the others', async () => {
  await render(<Owned width={500} />);
  // On a phone, the attribute's name has a row to itself, apart from the values.
  await vi.waitFor(() => expect(rows()[1]).toBe('Doctors'));
  const next = page.getByRole('button', { name: 'Next' });
  await expect.element(page.getByRole('button', { name: 'Previous' })).toBeDisabled();
  await next.click();
  await expect.element(next).toBeDisabled();
  const family = page.getByRole('columnheader', { name: 'Family' }).element();
  const box = document.querySelector('.c-table-box');
  // Scrolling takes time, so the position is polled until the last column ends where the box does,
  // to within half a pixel.
  await vi.waitFor(() =>
    expect(family.getBoundingClientRect().right).toBeCloseTo(
      box?.getBoundingClientRect().right ?? 0,
      0,
    ),
  );
});

test('sizes follow the room and the items', () => {
  // In these cases, a column gets the width less 2 px, shared among the visible items: (639 - 2) /
  // 2 = 318.5. A single item takes all the room, even where two would fit.
  const cases: [width: number, items: number, visible: number, column: number][] = [
    [639, 3, 2, 318.5],
    [425, 3, 1, 423],
    [600, 1, 1, 598],
  ];
  for (const [width, items, visible, column] of cases) {
    const sizes = [visibleItemsPerPage(width, items), mobileColumnWidth(width, items)];
    expect([width, items, ...sizes]).toEqual([width, items, visible, column]);
  }
  const paging = { totalVisiblePages: 2, totalPages: 3, onChangePage: vi.fn() };
  // Pages count from 0, so with two of three visible, page 1 already shows the last one, and a
  // further step must not be reported.
  pagingState({ ...paging, page: 1 }).handleNextPage();
  expect(paging.onChangePage).not.toHaveBeenCalled();
  expect(pagingState({ ...paging, page: 1 }).activePages).toEqual([1, 2]);

  const getSize = (price?: number) => getCurrencySize({ key: 'price' }, price ? [{ price }] : []);
  // No items and a four-digit price both leave the size as it is; five digits give the medium
  // size, and eight the small one.
  expect([undefined, 1234, 12_345, 12_345_678].map(getSize)).toEqual([
    undefined,
    undefined,
    'm-medium',
    'm-small',
  ]);
});
