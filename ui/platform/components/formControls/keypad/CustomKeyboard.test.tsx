/*
 * Clicks and types into currency fields while the device counts as mobile, so that useKeypad opens
 * the page's own keypad. Its keys change the text at once, but the amount is reported when the
 * keypad closes or the user clicks outside it. The device must be set before rendering, since the
 * field reads Device.mobile while it renders.
 */
import { User } from '@tovu/runtime';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../core/device/fakeShell';
import { setUpPopupPage } from '../../popups/fakePage';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { CurrencyInput } from '../numbers/CurrencyInput';

setUpPopupPage();

/**
 * Chains the clicks, so each key waits for the one before it and the text grows in the given
 * order.
 */
const press = (...keys: string[]) =>
  keys.reduce<Promise<unknown>>(
    (before, name) => before.then(() => page.getByRole('button', { name, exact: true }).click()),
    Promise.resolve(),
  );

test('on a phone the page brings its own keys, which the mask hears of', async () => {
  pretendDevice({ mobile: true });
  User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
  const onChange = vi.fn();
  // Runs inside the click on Save: the first call came from Done, and the second must have arrived
  // before this handler.
  const onSave = vi.fn(() => expect(onChange).toHaveBeenCalledTimes(2));
  await render(
    <>
      <button type="button" onClick={onSave}>
        Save
      </button>
      <CurrencyInput label="Rate" name="rate" value={12.5} min={0} onChange={onChange} />
    </>,
  );
  const field = page.getByLabelText('Rate');
  await field.click();
  // After two decimals, a digit can only start a new amount.
  await press('7');
  await expect.element(field).toHaveValue('7');
  expect(page.getByRole('button', { name: 'Minus' }).elements()).toEqual([]);
  // The 7 would be a third decimal and is refused, so the deletion takes the 6: 1,234.56 becomes
  // 1,234.5.
  await press('Clear', '1', '2', '3', '4', 'Decimal sign', '5', '6', '7', 'Delete last character');
  await expect.element(field).toHaveValue('1,234.5');
  await expect.element(page.getByRole('status')).toHaveTextContent('1,234.5');
  expect(onChange).not.toHaveBeenCalled();
  await press('Done');
  await expect.element(field).toHaveValue('1,234.50');
  expect(onChange.mock.calls).toEqual([[1234.5, 'rate']]);
  expect(page.getByRole('dialog').elements()).toEqual([]);

  // Types on a physical keyboard, which a tablet may have, too.
  await userEvent.keyboard('{Backspace}9');
  // Clicks on the keypad left the focus in the field, so Backspace reaches it and opens the keypad
  // again.
  await expect.element(page.getByRole('dialog')).toBeInTheDocument();
  await press('Save');
  expect(onChange).toHaveBeenLastCalledWith(1234.59, 'rate');
  expect(onSave).toHaveBeenCalled();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('the keypad stands at its field in a popup that scrolls, and goes when that does', async () => {
  pretendDevice({ mobile: true });
  await page.viewport(360, 700);
  const rows = Array.from({ length: 20 }, (_, index) => (
    <CurrencyInput key={index} label={`Rate ${index + 1}`} value={null} />
  ));
  const componentElement = (
    <PopupWrapper>
      <PopupWrapper.Body>{rows}</PopupWrapper.Body>
    </PopupWrapper>
  );
  ViewPopupService.showPopup({ componentElement });
  const field = page.getByLabelText('Rate 12');
  await field.click();
  const keypad = page.getByRole('dialog', { name: 'Keypad' });
  const key = page.getByRole('button', { name: '5', exact: true });
  await key.click();
  await expect.element(field).toHaveValue('5');
  const [box, padBox] = [field, keypad].map((part) => part.element().getBoundingClientRect());
  // One of the two distances is negative, depending on the side where the keypad opened. With a
  // field from 300 to 340 and a keypad from 344 to 600, they are 4 and -300, so the gap is 4.
  const gap = Math.max(
    (padBox?.top ?? 0) - (box?.bottom ?? 0),
    (box?.top ?? 0) - (padBox?.bottom ?? 0),
  );
  expect(gap).toBeGreaterThan(0);
  expect(gap).toBeLessThan(10);
  // Finds the nearest ancestor that is already scrolled, which relies on the click having brought
  // row 12 into view.
  let scroller: Element | null = field.element();
  while (scroller && scroller.scrollTop === 0) scroller = scroller.parentElement;
  scroller?.scrollBy(0, -40);
  await expect.element(keypad).not.toBeInTheDocument();
  // Closing by scrolling completes the amount as Done does, so 5 gets its decimals.
  await expect.element(field).toHaveValue('5.00');
  await page.viewport(1280, 800);
});
