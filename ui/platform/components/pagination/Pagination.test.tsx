/*
 * Checks the pager in a real browser, finding its parts by role and label as a user would. The
 * page arithmetic is tested on `describePages` alone; the other tests render the pager, act on it
 * and look at the calls of the shared `onChange` spy. `Paged` plays the owner: it passes each
 * change to the spy and then gives the new page back as props. The spy, `Device.hybrid` and the
 * window size are shared by all tests, so they are set again before each one.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Device } from '../../core/shell/Device';
import { setUpPopupPage } from '../popups/fakePage';
import { Pagination, type PaginationProps } from './Pagination';
import { describePages } from './pageRules';

setUpPopupPage();
const onChange = vi.fn();
// Some tests turn `hybrid` on or make the window narrow. Without this step, the tests after them
// would run in the phone app or with the collapsed pager.
beforeEach(async () => {
  onChange.mockReset();
  Object.assign(Device, { hybrid: false });
  await page.viewport(1000, 700);
});

// The expected values are the page, the page count, the position text, the long range and the
// short one. With 95 rows, page 9 falls back to page 5, which holds rows 81–95. Without a total,
// page 3 starts at row 41, so 7 rows end at 47; if their number is null, a full page up to 60 is
// assumed.
test.each([
  [{ totalRows: 0 }, [1, 1, '1 of 1', 'No rows', 'No rows']],
  [{ totalRows: 95, pageNumber: 5 }, [5, 5, '5 of 5', '81–95 of 95', '95 in total']],
  [{ totalRows: 80, pageNumber: 9 }, [4, 4, '4 of 4', '61–80 of 80', '80 in total']],
  [{ totalRows: 95, pageNumber: 9 }, [5, 5, '5 of 5', '81–95 of 95', '95 in total']],
  [{ rowsOnCurrentPageCount: 7 }, [3, undefined, '3', '41–47', '41–47']],
  [{ rowsOnCurrentPageCount: 0 }, [1, undefined, '3', 'No rows', 'No rows']],
  [{ rowsOnCurrentPageCount: null }, [3, undefined, '3', '41–60', '41–60']],
])('of %o it says %j', (rows, expected) => {
  // The defaults come first, so a case with its own `pageNumber` replaces the 3.
  const shown = describePages({ pageNumber: 3, rowsOnPage: 20, ...rows });
  const { pageNumber, totalPages, showingPageOf, range, shortRange } = shown;
  expect([pageNumber, totalPages, showingPageOf, range, shortRange]).toEqual(expected);
});

/**
 * "Draw again" stores a copy with equal values. The new object makes React render again, so the
 * pager gets new props although no value has changed.
 */
function Paged(props: Partial<PaginationProps>) {
  const [shown, setShown] = useState({ pageNumber: 2, rowsOnPage: 20 });
  return (
    <>
      <Pagination
        totalRows={95}
        {...props}
        {...shown}
        onChange={(change) => {
          onChange(change);
          setShown(change);
        }}
      />
      <button type="button" onClick={() => setShown({ ...shown })}>
        Draw again
      </button>
    </>
  );
}

/**
 * Locators search anew at each use, so these constants also find elements that were rendered later
 * or replaced.
 */
const field = page.getByRole('textbox', { name: 'Page number' });
const next = page.getByRole('button', { name: 'Next page' });
const previous = page.getByRole('button', { name: 'Previous page' });

test('buttons turn to the neighbours, and stop at the ends', async () => {
  await render(<Paged />);
  await previous.click();
  await expect.element(previous).toBeDisabled();
  // Four clicks lead from page 1 to page 5, the last one for 95 rows at 20 per page.
  for (let page = 1; page < 5; page += 1) await next.click();
  await expect.element(next).toBeDisabled();
  expect(onChange.mock.calls.map(([change]) => change.pageNumber)).toEqual([1, 2, 3, 4, 5]);
});

test('from behind the end the way back leads to the last page', async () => {
  const props = { pageNumber: 9, rowsOnPage: 20, totalRows: 95, onChange };
  const { rerender } = await render(<Pagination {...props} />);
  // The first render puts the corrected page 5 in the field. New props with the same values then
  // put the given 9 there, so going back yields the smaller of 8 and 5, which is 5. Without this
  // second render, the way back would lead to page 4.
  await rerender(<Pagination {...props} />);
  await expect.element(next).toBeDisabled();
  await previous.click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 5, rowsOnPage: 20 });
});

test('without a total the owner says where the end is', async () => {
  const screen = await render(<Pagination pageNumber={3} rowsOnPage={20} onChange={onChange} />);
  await next.click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 4, rowsOnPage: 20 });
  // The owner has kept page 3 and now calls it the last, which is all the pager can go by without
  // a total.
  await screen.rerender(<Pagination pageNumber={3} rowsOnPage={20} isLastPage />);
  await expect.element(next).toBeDisabled();
  const only = { pageNumber: 1, rowsOnPage: 20, isLastPage: true };
  await screen.rerender(<Pagination {...only} isVisibleWhenOnlyOnePageAvailable={false} />);
  expect(screen.container.childElementCount).toBe(0);
  // The option hides a single page only if the total is unknown. With `totalRows` the pager stays,
  // even though 5 rows fit on one page.
  await screen.rerender(
    <Pagination {...only} totalRows={5} isVisibleWhenOnlyOnePageAvailable={false} />,
  );
  await expect.element(next).toBeDisabled();
});

test('a typed number counts with Enter, and sends off no form around it', async () => {
  const submit = vi.fn((event) => event.preventDefault());
  await render(
    <form onSubmit={submit}>
      <Paged />
    </form>,
  );
  await field.fill('4');
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 4, rowsOnPage: 20 });
  // An empty field gives null, which Enter turns into page 1.
  await field.fill('');
  await userEvent.keyboard('{Enter}');
  expect(onChange).toHaveBeenLastCalledWith({ pageNumber: 1, rowsOnPage: 20 });
  // Numbers beyond the end lead to the last page, even if it is shown already.
  for (const number of ['999', '70']) {
    // In the second round page 5 is already shown, so the field has to go from 70 back to 5
    // without a change of page.
    await field.clear();
    await userEvent.keyboard(`${number}{Enter}`);
    expect(onChange).toHaveBeenLastCalledWith({ pageNumber: 5, rowsOnPage: 20 });
    await expect.element(field).toHaveValue('5');
  }
  expect(submit).not.toHaveBeenCalled();
});

test('a typed number that was not applied gives way to the page that is shown', async () => {
  await render(<Paged />);
  await field.fill('4');
  // The click also takes the focus from the field, but that restores only an empty field. The 4 is
  // dropped because the pager gets new props.
  await page.getByRole('button', { name: 'Draw again' }).click();
  await expect.element(field).toHaveValue('2');
  // An empty field that loses the focus goes back to the page applied last.
  await field.fill('');
  await userEvent.tab();
  await expect.element(field).toHaveValue('2');
  // Typing doesn't count as applying, so cancelling with Escape brings back 2 and not 3.
  await field.fill('3');
  await page.getByRole('button', { name: 'Page', exact: true }).click();
  await userEvent.keyboard('{Escape}');
  await expect.element(field).toHaveValue('2');
  expect(onChange).not.toHaveBeenCalled();
});

test('other rows on a page begin with the first page', async () => {
  await render(<Paged />);
  // The name has to match exactly, since "Page" is also a part of "Next page" and "Page number".
  await page.getByRole('button', { name: 'Page', exact: true }).click();
  const select = page.getByLabelText('Rows per page');
  await expect.element(select).toHaveFocus();
  await select.selectOptions('50');
  // Page 2 would hold other rows at 50 per page than at 20, so the request starts again at page 1.
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 1, rowsOnPage: 50 });
  await expect.element(select).not.toBeInTheDocument();
});

test('where there is little room, page and rows are chosen together', async () => {
  await page.viewport(400, 700);
  await render(<Paged />);
  const button = page.getByRole('button', { name: '2 of 5' });
  await button.click();
  await field.fill('5');
  // Choosing other rows sets the typed 5 back to 1, and nothing is reported until "Apply".
  await page.getByLabelText('Rows per page').selectOptions('10');
  await expect.element(field).toHaveValue('1');
  await page.getByRole('button', { name: 'Cancel' }).click();
  expect(onChange).not.toHaveBeenCalled();

  await button.click();
  // The rows have to be chosen before the page: they reset the field, and only with 10 rows per
  // page do 95 rows make 10 pages.
  await page.getByLabelText('Rows per page').selectOptions('10');
  await field.fill('10');
  await page.getByRole('button', { name: 'Apply' }).click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 10, rowsOnPage: 10 });
  // The focus returns to the button that opened the controls, which by now has a new name.
  await expect.element(page.getByRole('button', { name: '10 of 10' })).toHaveFocus();
});

test('the phone app has a popup for that', async () => {
  Object.assign(Device, { hybrid: true });
  await page.viewport(400, 700);
  await render(<Paged />);
  await page.getByRole('button', { name: '2 of 5' }).click();
  await expect.element(page.getByRole('dialog', { name: 'Go to page' })).toBeVisible();
  await page.getByLabelText('Page number (of 5)').fill('4');
  await page.getByRole('button', { name: 'Apply' }).click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 4, rowsOnPage: 20 });
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('in the phone app a number in the row counts without Enter', async () => {
  Object.assign(Device, { hybrid: true });
  await render(<Paged />);
  await field.fill('4');
  await userEvent.keyboard('{Enter}');
  // Filling in the number is itself a change that requests the page. Only the first call is
  // compared, so the test leaves open how many follow.
  expect(onChange.mock.calls[0]).toEqual([{ pageNumber: 4, rowsOnPage: 20 }]);
});

// The cases lie on both sides of each limit: 1000 rows for `MEDIUM` and 100,000 for `LARGE`.
// `SMALL` isn't marked even at 100,000. `as const` keeps the sizes as literal types, which the
// `size` prop requires.
test.each([
  ['MEDIUM', 999, false],
  ['MEDIUM', 1000, true],
  ['LARGE', 99_999, false],
  ['LARGE', 100_000, true],
  ['SMALL', 100_000, false],
] as const)(
  'a pager of size %s with %i rows: too many is %s',
  async (size, totalRows, isTooMany) => {
    const { container } = await render(
      <Pagination
        size={size}
        totalRows={totalRows}
        pageNumber={1}
        rowsOnPage={20}
        isSupportsBreakPoints={false}
      />,
    );
    expect(container.querySelectorAll('.m-max-rows-exceeded')).toHaveLength(isTooMany ? 1 : 0);
  },
);
