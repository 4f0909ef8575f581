/*
 * Checks the second pager in a real browser: its range texts, its buttons, its number field, and
 * the menu or popup that replaces them in little room. `Paged` passes each change to the shared
 * spy and then shows the requested page. Before each test the spy, the strict toggle and the
 * window size are reset.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../popups/fakePage';
import { Pagination2, type Pagination2Props } from './Pagination2';
import { describeRange } from './rowRange';

setUpPopupPage();
const onChange = vi.fn();
let isStrict = false;
beforeEach(async () => {
  onChange.mockReset();
  isStrict = false;
  // The mock reads `isStrict` at each call, so a test can still switch it on before rendering.
  // Every other toggle counts as off.
  vi.spyOn(User, 'isToggleEnabled').mockImplementation(
    (toggle) => isStrict && toggle === 'R105_ADD_QUAL_EMP_PAGINATION',
  );
  await page.viewport(1000, 700);
});

test.each([
  [{ totalRows: 95, pageNumber: 2 }, '21–40 of 95', '21–40'],
  [{ totalRows: 95, pageNumber: 9 }, '81–95 of 95', '81–95'],
  [{ totalRows: 0, pageNumber: 1 }, 'No rows', 'No rows'],
  [{ rowsOnCurrentPageCount: 7, pageNumber: 3 }, '41–47', '41–47'],
  [{ rowsOnCurrentPageCount: 0, pageNumber: 1 }, 'No rows', 'No rows'],
])('the range of %o is "%s", or "%s"', (rows, long, short) => {
  // Passing false as the second argument leaves out the total, as in "21–40" for "21–40 of 95".
  const shown = { rowsOnPage: 20, ...rows };
  expect([describeRange(shown), describeRange(shown, false)]).toEqual([long, short]);
});

function Paged(props: Partial<Pagination2Props>) {
  const [shown, setShown] = useState({ pageNumber: 2, rowsOnPage: 20 });
  return (
    <Pagination2
      totalRows={95}
      {...props}
      {...shown}
      onChange={(change) => {
        onChange(change);
        setShown(change);
      }}
    />
  );
}

/**
 * Exact names keep "Last page" from also matching longer names such as "Go to last page".
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = page.getByRole('textbox', { name: 'Page number' });

test('buttons lead to the neighbours and to both ends', async () => {
  await render(<Paged />);
  // The order matters, since each click starts from the page before it: from 2 to 5, 4, 1 and 2.
  for (const name of ['Last page', 'Previous page', 'First page', 'Next page']) {
    await button(name).click();
  }
  expect(onChange.mock.calls.map(([change]) => change.pageNumber)).toEqual([5, 4, 1, 2]);
  await button('20 per page').click();
  await page.getByText('50', { exact: true }).click();
  expect(onChange).toHaveBeenLastCalledWith({ pageNumber: 1, rowsOnPage: 50 });

  // Types a number without applying it. Changing the number of rows per page then drops it.
  await field.fill('2');
  await button('50 per page').click();
  await page.getByText('20', { exact: true }).click();
  // The page is still 1, but the rows went from 50 to 20. That is enough for the pager to replace
  // the typed 2 with the current page.
  await expect.element(field).toHaveValue('1');
});

test('no number that was only typed opens a way behind the end', async () => {
  await render(<Pagination2 pageNumber={5} rowsOnPage={20} totalRows={95} onChange={onChange} />);
  // Page 5 of 5 is still the one shown, so the typed 3 must not enable the way to page 6.
  await field.fill('3');
  await expect.element(button('Next page')).toBeDisabled();
});

test('rows may be counted by a text', async () => {
  // The text is parsed once, so 95 rows make two pages and the change reports 50 as a number.
  await render(<Pagination2 pageNumber={1} rowsOnPage="50" totalRows={95} onChange={onChange} />);
  await button('Last page').click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 2, rowsOnPage: 50 });
});

// Each case gives the text, whether the check is strict, and whether the field is marked. Only the
// empty field depends on strictness: it gives null, which the strict check counts as 0, while the
// other check objects only to a typed 0.
test.each([
  ['6', false, true],
  ['6', true, true],
  ['0', false, true],
  ['0', true, true],
  ['', false, false],
  ['', true, true],
])(
  '"%s" as page of 5 (strict: %s) is marked: %s; it is never applied',
  async (text, strict, isMarked) => {
    isStrict = strict;
    const { container } = await render(<Paged />);
    await field.fill(text);
    await userEvent.keyboard('{Enter}');
    expect(container.querySelectorAll('.m-input.m-error')).toHaveLength(isMarked ? 1 : 0);
    expect(onChange).not.toHaveBeenCalled();
  },
);

test('without a total any page can be asked for, and the owner knows the last', async () => {
  // The explicit `undefined` overrides the 95 of `Paged`, because a spread prop replaces an
  // earlier one even without a value.
  await render(<Paged totalRows={undefined} isLastPage rowsOnCurrentPageCount={7} />);
  await expect.element(page.getByText('21–27')).toBeVisible();
  await expect.element(button('Next page')).toBeDisabled();
  expect(button('Last page').elements()).toHaveLength(0);
  // Without a page count there is no upper limit, so 400 is requested although the owner calls
  // page 2 the last.
  await field.fill('400');
  await userEvent.keyboard('{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 400, rowsOnPage: 20 });
});

test('one button stands for all where there is little room, and keys reach all of it', async () => {
  await render(<Paged isCollapsedViewFixed />);
  await button(/^Page 2 of 5/).click();
  await page.getByRole('menuitemradio', { name: '10', exact: true }).click();
  expect(onChange).toHaveBeenLastCalledWith({ pageNumber: 1, rowsOnPage: 10 });
  // With 10 rows per page, the 95 rows now make 10 pages.
  await button(/^Page 1 of 10/).click();
  await page.getByRole('menuitem', { name: 'Go to last page' }).click();
  expect(onChange).toHaveBeenLastCalledWith({ pageNumber: 10, rowsOnPage: 10 });

  await button(/^Page 10 of 10/).click();
  // Starts on a menu item, to check that Tab leads from the menu into the number field.
  await page.getByRole('menuitem', { name: 'Go to first page' }).element().focus();
  await userEvent.tab();
  await expect.element(field).toHaveFocus();
  await userEvent.fill(field, '3');
  await button('Apply').click();
  expect(onChange).toHaveBeenLastCalledWith({ pageNumber: 3, rowsOnPage: 10 });
  await expect.element(button(/^Page 3 of 10/)).toHaveFocus();
});

test('in a low window that is a popup, in which Enter applies no page that does not exist', async () => {
  await page.viewport(400, 400);
  await render(<Paged />);
  await button(/^Page 2 of 5/).click();
  await expect.element(page.getByRole('dialog', { name: 'Pages' })).toBeVisible();
  await field.fill('6');
  await userEvent.keyboard('{Enter}');
  expect(onChange).not.toHaveBeenCalled();
  await expect.element(button('Apply')).toBeDisabled();
  // With 10 rows per page there are 10 pages, so the last page becomes 10. Both choices stay in
  // the popup until Enter reports them in a single call.
  await page.getByText('10', { exact: true }).click();
  await button('Set to last page').click();
  expect(onChange).not.toHaveBeenCalled();
  // Puts the focus back in the field, so that Enter is pressed there and not on the button clicked
  // last.
  await field.click();
  await userEvent.keyboard('{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 10, rowsOnPage: 10 });
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});
