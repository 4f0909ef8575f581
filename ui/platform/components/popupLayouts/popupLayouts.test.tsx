/*
 * Browser tests that render two popup layouts and check what a user would find on the page. The
 * first covers when the header of PopupCrudLayout shows the person's link and the notes, which
 * arrive through a loader put in notesSlot. The second measures the real sizes and positions of
 * the two sides of TwoScrollLayout, then renders it again with other flags and follows which side
 * stays visible.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { notesSlot } from '../notes/notesSlot';
import { PopupCrudLayout } from './PopupCrudLayout';
import { TwoScrollLayout } from './TwoScrollLayout';

afterEach(() => {
  // The slot is shared by the whole module, so a loader left here would carry over into the next
  // test.
  notesSlot.load = undefined;
});

const CATEGORIES = ['Job', 'Pay'].map((title) => ({ id: title, title }));

// Each row holds the header's flags, whether the person's link is expected, and whether the notes
// are. The second row asks for the links alone and gets neither.
test.each([
  [{ isRenderEmployeeLinks: true, isRenderNotes: true }, true, true],
  [{ isRenderEmployeeLinks: true }, false, false],
])('a popup shows its person and notes together: %j', async (flags, hasPerson, hasNotes) => {
  notesSlot.load = async () => ({ default: () => <button type="button">Notes</button> });
  const mount = (categories: typeof CATEGORIES) => (
    <PopupCrudLayout>
      <PopupCrudLayout.Header
        {...flags}
        categories={categories}
        selectedCategoryId="Job"
        employeeQuickLinksData={{ id: 5, fullName: 'Ioana', profileUrl: 'profile' }}
      />
      <PopupCrudLayout.Content>Buyer</PopupCrudLayout.Content>
    </PopupCrudLayout>
  );
  const screen = await render(mount(CATEGORIES));
  await expect.element(page.getByRole('tabpanel')).toHaveTextContent('Buyer');
  expect(page.getByRole('link', { name: 'Ioana' }).all()).toHaveLength(hasPerson ? 1 : 0);
  // The notes come from an asynchronous loader, so their button may appear some time after the tab
  // panel.
  await expect
    .poll(() => page.getByRole('button', { name: 'Notes' }).all().length)
    .toBe(hasNotes ? 1 : 0);
  expect(page.getByRole('button', { name: 'quick links' }).all()).toEqual([]);
  await screen.rerender(mount([]));
  await expect.element(page.getByRole('tabpanel')).not.toBeInTheDocument();
});

test('two sides scroll on their own, and on phones one takes the place of the other', async () => {
  const { LeftSide, RightSide } = TwoScrollLayout.Body;
  const mount = (isOpened: boolean, isOnlyMobileView: boolean) => (
    <div style={{ width: 800, height: 200 }}>
      <TwoScrollLayout isOpened={isOpened} isOnlyMobileView={isOnlyMobileView} isNoAnimation>
        <TwoScrollLayout.Body>
          <LeftSide isDataLayout>
            <div style={{ height: 900 }}>List</div>
          </LeftSide>
          <RightSide renderButtons={() => <button type="button">Approve</button>}>
            <div style={{ height: 900 }}>Data</div>
          </RightSide>
        </TwoScrollLayout.Body>
      </TwoScrollLayout>
    </div>
  );
  const screen = await render(mount(false, false));
  const sides = [...screen.container.querySelectorAll<HTMLElement>('.data-lt')];
  for (const side of sides) {
    // The outer box is 200 pixels high and each side holds 900, so a side that grew with its
    // content instead of scrolling would fail here.
    expect(side.clientHeight).toBeLessThanOrEqual(200);
    expect(side.scrollHeight).toBe(900);
  }
  const [list, data] = [screen.getByText('List'), screen.getByText('Data')];
  await expect.element(data).toBeVisible();
  await screen.rerender(mount(false, true));
  await expect.element(data).not.toBeVisible();
  // In the mobile view the list has the full 800 pixels, although the window itself hasn't
  // changed.
  expect(sides[0]?.clientWidth).toBe(800);
  await screen.rerender(mount(true, true));
  await expect.element(data).toBeVisible();
  await expect.element(list).not.toBeVisible();
  // Equal left edges show that the details lie where the list was, not beside it.
  expect(sides[1]?.getBoundingClientRect().left).toBe(
    sides[0]?.closest('.body')?.getBoundingClientRect().left,
  );
});
