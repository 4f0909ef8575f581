/*
 * Tests popovers in a browser, because placement, scrolling and focus need a page with a layout.
 * Most tests render `Shifts`, open its popover with the button, act like a user and then check
 * what is still shown, where the focus is or where the panel stands. The shared `onClose` mock
 * counts how often a popover reported its closing. Tests that depend on the room around the anchor
 * set the window's size first.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../popups/fakePage';
import { Popover } from '../Popover';
import { SimplePopover, type SimplePopoverProps } from './SimplePopover';

setUpPopupPage();
const onClose = vi.fn();
// The counts are compared exactly, so calls from an earlier test mustn't add up.
beforeEach(() => onClose.mockClear());

/** A page with a button that opens a popover, and with other elements around the button. */
function Shifts({ children, ...props }: SimplePopoverProps) {
  // Kept in state rather than in a ref, so that the page renders again with the button as
  // `relativeTo` once it is mounted.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Follows a closing that the popover started itself. If `isOpen` stayed true, the next press on
  // the button would set it to false instead of opening the popover.
  const handleClose = () => {
    setIsOpen(false);
    onClose();
  };
  return (
    <div style={{ padding: '100px 200px' }}>
      <button ref={setAnchor} type="button" onClick={() => setIsOpen(!isOpen)}>
        Shift
      </button>
      <SimplePopover {...props} relativeTo={anchor} isOpen={isOpen} onClose={handleClose}>
        {children ?? <Details />}
      </SimplePopover>
      <div data-testid="list" style={{ height: 40, overflow: 'auto', marginTop: 200 }}>
        <p style={{ height: 400 }}>Other shifts</p>
      </div>
      <input aria-label="Search" />
    </div>
  );
}

/**
 * The text is 200 high in a box of 60, so there is something to scroll inside the popover, and the
 * second popover allows tests of nesting.
 */
const Details = () => (
  <div data-testid="details" style={{ height: 60, overflow: 'auto' }}>
    <p style={{ height: 200 }}>06:00 to 14:00</p>
    <Popover label="Colleagues">
      <p data-testid="nested">Renée, Łukasz</p>
    </Popover>
  </div>
);

/**
 * Locators search when they are used, so they can be made before anything is rendered.
 */
const details = page.getByTestId('details');
const shift = page.getByRole('button', { name: 'Shift' });
const press = (testId: string) => page.getByTestId(testId).click();
const scroll = (testId: string) => page.getByTestId(testId).element().scrollBy(0, 20);

// The press on the button guards against a double change: if it first closed the popover as a
// press beside it, and the click then toggled the state, the popover would be open again.
test.each([
  { event: 'a press beside it', act: () => press('list'), isOpen: false },
  { event: 'a press in it', act: () => press('details'), isOpen: true },
  { event: 'scrolling beside it', act: () => scroll('list'), isOpen: false },
  { event: 'scrolling in it', act: () => scroll('details'), isOpen: true },
  { event: 'a new window size', act: () => page.viewport(900, 700), isOpen: false },
  { event: 'a press on its button', act: () => shift.click(), isOpen: false },
])('$event leaves it open: $isOpen', async ({ act, isOpen }) => {
  // Undoes the size set by another case, and makes 900 by 700 a change of size.
  await page.viewport(1280, 800);
  await render(<Shifts />);
  await shift.click();
  await expect.element(details).toBeVisible();
  await new Promise((resolve) => setTimeout(resolve, 50));
  await act();
  // A fixed wait, because a popover that should stay open gives no change to wait for; a late
  // closing would show up by then.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(details.query() !== null).toBe(isOpen);
  // Exactly one call also rules out that one action reports the closing twice.
  expect(onClose).toHaveBeenCalledTimes(isOpen ? 0 : 1);
});

test('the on-screen keyboard closes no popover with a field in it', async () => {
  await page.viewport(800, 600);
  await render(
    <Shifts>
      <input aria-label="Note" />
    </Shifts>,
  );
  await shift.click();
  const note = page.getByRole('textbox', { name: 'Note' });
  await note.fill('Late');
  // Only the height shrinks, from 600 to 400, while the field has the focus, as with a keyboard
  // that covers part of the screen.
  await page.viewport(800, 400);
  await new Promise((resolve) => setTimeout(resolve, 150));
  await expect.element(note).toHaveValue('Late');
  // Now the width changes too, from 800 to 700, which closes the popover in spite of the field.
  await page.viewport(700, 400);
  await expect.element(note).not.toBeInTheDocument();
});

// The inner popover is rendered through a portal of its own, so its elements aren't inside the
// outer one in the page, and a plain check for containment would take the press for one beside it.
test('what is pressed in a popover that was opened from it closes neither', async () => {
  await render(<Shifts />);
  await shift.click();
  await page.getByRole('button', { name: 'Colleagues' }).click();
  await press('nested');
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(page.getByTestId('nested')).toBeVisible();
  await expect.element(details).toBeVisible();
});

test('Escape closes the innermost popover, and the focus goes to what had opened it', async () => {
  await render(<Shifts />);
  await shift.click();
  const colleagues = page.getByRole('button', { name: 'Colleagues' });
  await colleagues.click();
  await userEvent.keyboard('{Escape}');
  // Checked without waiting, so the first Escape must have removed the inner popover by now. The
  // second one then reaches the outer popover.
  expect(page.getByTestId('nested').query()).toBeNull();
  await expect.element(colleagues).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  expect(details.query()).toBeNull();
  await expect.element(shift).toHaveFocus();
});

test('Tab leads out of the popover to what had opened it', async () => {
  await render(
    <Shifts>
      <button type="button">Swap</button>
    </Shifts>,
  );
  await shift.click();
  // Puts the focus on the only item, which is both first and last: at index 0 of one item, Tab has
  // nowhere to go within the popover.
  await page.getByRole('button', { name: 'Swap' }).click();
  await userEvent.tab();
  await expect.element(shift).toHaveFocus();
  expect(page.getByRole('button', { name: 'Swap' }).query()).toBeNull();
});

/**
 * Compares heights only. For a button from 100 to 120, a box that starts at 130 is at the
 * 'bottom', one that ends at 90 is at the 'top', and one from 90 to 130 overlaps the button and is
 * 'beside'. Without a popover it returns undefined.
 */
function getSide() {
  const { top, bottom } = shift.element().getBoundingClientRect();
  const box = document.querySelector('.popover')?.getBoundingClientRect();
  if (!box) return undefined;
  return box.top >= bottom ? 'bottom' : box.bottom <= top ? 'top' : 'beside';
}

test('it stays in the window and beside its anchor while its content grows', async () => {
  await page.viewport(800, 420);
  // Grows from 40 to 2000 at a press, far more than the window's height of 420.
  const Growing = () => {
    const [height, setHeight] = useState(40);
    return (
      <button type="button" style={{ display: 'block', height }} onClick={() => setHeight(2000)}>
        Load
      </button>
    );
  };
  await render(
    <Shifts>
      <Growing />
    </Shifts>,
  );
  await shift.click();
  expect(getSide()).toBe('bottom');
  await page.getByRole('button', { name: 'Load' }).click();
  // The new placement may come after the growth, so the check is repeated. More than 200 shows
  // that the panel did grow, and the limit of 420 that it was kept in the window.
  await vi.waitFor(() => {
    const box = document.querySelector('.popover')?.getBoundingClientRect();
    expect(box?.height).toBeGreaterThan(200);
    expect(box?.bottom).toBeLessThanOrEqual(420);
  });
  // Growing mustn't make the panel jump to the other side of its button.
  expect(getSide()).toBe('bottom');
});

test('it stands at its anchor in a page that fingers have zoomed into', async () => {
  await page.viewport(400, 800);
  // At scale 2, half of the 400 by 800 window is visible. The page's padding puts the button at
  // least 200 from the left, so a panel held within a width of 200 would be moved away from it.
  const zoomed = { scale: 2, width: 200, height: 400 };
  const spy = vi.spyOn(window, 'visualViewport', 'get');
  spy.mockReturnValue(zoomed as VisualViewport);
  await render(
    <Shifts>
      <p>Early shift</p>
    </Shifts>,
  );
  await shift.click();
  const [content, anchor] = [document.querySelector('.popover'), shift.element()];
  const [box, place] = [content, anchor].map((element) => element?.getBoundingClientRect());
  expect(box?.left).toBe(place?.left);
  spy.mockRestore();
});

/**
 * Higher than any window in these tests, so it fits neither above nor below the button.
 */
const Tall = ({ name }: { name: string }) => <p style={{ height: 2000 }}>{name}</p>;

test('content without room scrolls when it may, and is shown as a popup otherwise', async () => {
  await page.viewport(800, 600);
  const screen = await render(
    <Shifts isScrollLargeContent>
      <Tall name="Rules" />
    </Shifts>,
  );
  await shift.click();
  expect(getSide()).toBe('bottom');
  // The id is that of the popup that popovers share, so its absence shows that the content scrolls
  // beside the anchor.
  expect(document.getElementById('popover_popup')).toBeNull();
  await shift.click();

  await screen.rerender(
    <Shifts label="Rules">
      <Tall name="All rules" />
    </Shifts>,
  );
  await shift.click();
  const popup = page.getByRole('dialog', { name: 'Rules' });
  const text = popup.getByText('All rules');
  await expect.element(text).toBeVisible();
  // In the popup, the text has the same padding as the title.
  const title = popup.getByText('Rules', { exact: true }).element();
  expect(text.element().getBoundingClientRect().left).toBe(title.getBoundingClientRect().left);
  await popup.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(popup).not.toBeInTheDocument();
  // One closing came from the second press on the button, the other from Cancel.
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('a popover that loses the shared popup to another one counts as closed', async () => {
  await page.viewport(800, 600);
  await render(
    <>
      <Popover label="Rules">
        <Tall name="All rules" />
      </Popover>
      <Popover label="Holidays">
        <Tall name="All holidays" />
      </Popover>
    </>,
  );
  const rules = page.getByRole('button', { name: 'Rules' });
  const holidays = page.getByRole('button', { name: 'Holidays' });
  await rules.click();
  await expect.element(page.getByText('All rules')).toBeVisible();
  // Opens the second popover while the first one is open, as a link in its content may do.
  (holidays.element() as HTMLElement).click();
  await expect.element(page.getByText('All holidays')).toBeVisible();
  await expect.element(page.getByText('All rules')).not.toBeInTheDocument();
  // The first button must know of the closing too, not just lose its content; otherwise its next
  // press would have the wrong effect.
  expect(rules.element().getAttribute('aria-expanded')).toBe('false');
  expect(holidays.element().getAttribute('aria-expanded')).toBe('true');
});

test('at the window’s right edge the panel stays by its button', async () => {
  await page.viewport(1280, 800);
  const portal = document.createElement('div');
  portal.id = '_popover_portal';
  document.body.append(portal);
  await render(
    <div style={{ position: 'absolute', right: 0, top: 100 }}>
      <Popover label="Period">
        <p style={{ width: 300 }}>March</p>
      </Popover>
    </div>,
  );
  await page.getByRole('button', { name: 'Period' }).click();
  const month = page.getByText('March');
  await expect.element(month).toBeVisible();
  const { left, right } = month.element().getBoundingClientRect();
  // The text is 300 wide and ends before 1280, so it starts left of 980. The limit of 900 leaves
  // 80 for padding and gaps, and fails if the panel drifts further from its button.
  expect(left).toBeGreaterThan(900);
  expect(right).toBeLessThan(1280);
  portal.remove();
});
