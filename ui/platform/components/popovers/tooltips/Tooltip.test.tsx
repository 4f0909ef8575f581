/*
 * Tests tooltips in a real browser, through the components that show them, with pointer, focus and
 * key events. The panels are found by their accessible name, which is the tooltip's text, or its
 * title if it has one. The locators at the top search the page anew at each use, so the tests can
 * share them. A panel appears some time after the event that opens it, hence the checks that wait
 * with `expect.element`.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../popups/fakePage';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { Popover } from '../Popover';
import { ContextInfoWithTooltip } from './ContextInfoWithTooltip';
import { InputIconWithTooltip } from './InputIconWithTooltip';
import { Tooltip } from './Tooltip';
import { TOOLTIP_MESSAGES_TYPE } from './tooltipConstants';

setUpPopupPage();
const rate = page.getByText('Rate', { exact: true });
const tooltip = page.getByRole('dialog', { name: 'Paid per hour' });
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * The padding leaves room for the tooltip around its trigger, and the input is a place outside it
 * for the focus and the mouse to go.
 */
const RateField = (props: { isTooltipDismissible?: boolean }) => (
  <div style={{ padding: 100 }}>
    <Tooltip text="Paid per hour" {...props}>
      Rate
    </Tooltip>
    <input aria-label="Amount" />
  </div>
);

test('a pointer that rests opens a tooltip, without taking the focus from who types', async () => {
  await render(<RateField />);
  const amount = page.getByRole('textbox', { name: 'Amount' });
  await amount.click();
  // Fakes only the timeouts. `requestAnimationFrame` stays real, as the loop below waits for
  // frames.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await rate.hover();
  // The pointer has to rest for 500 ms: after 499 nothing may show, and one more millisecond opens
  // the tooltip.
  vi.advanceTimersByTime(499);
  // Gives React a few frames to render. Without them, a tooltip that opened too early could go
  // unnoticed.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  expect(tooltip.query()).toBeNull();
  vi.advanceTimersByTime(1);
  // `wait` below needs real timeouts again.
  vi.useRealTimers();
  await expect.element(tooltip).toBeVisible();
  // The keys reach the field only if the opening tooltip has left the focus there.
  await userEvent.keyboard('12');
  await expect.element(amount).toHaveValue('12');

  // The tooltip stays open while the mouse is over the tooltip itself.
  await tooltip.hover();
  // Leaves time for a delayed closing, which would show up in the next check.
  await wait(200);
  await expect.element(tooltip).toBeVisible();
  await amount.hover();
  await expect.element(tooltip).not.toBeInTheDocument();
  await expect.element(amount).toHaveFocus();
});

test('a press on what the mouse has just explained leaves the tooltip open', async () => {
  // The fixed time makes the test independent of how long the clicks take to arrive.
  const now = vi.spyOn(performance, 'now').mockReturnValue(1000);
  await render(<RateField />);
  await rate.hover();
  await expect.element(tooltip).toBeVisible();
  // On the fixed clock, no time has passed since the tooltip opened, so this press doesn't close
  // it.
  await rate.click();
  await expect.element(tooltip).toBeVisible();
  // Now 400 ms have passed since the hover, so the next press counts as a separate one and closes
  // the tooltip.
  now.mockReturnValue(1400);
  await rate.click();
  await expect.element(tooltip).not.toBeInTheDocument();
  now.mockRestore();
});

test('keys open and close a tooltip; a dismissed one waits for the focus to come back', async () => {
  await render(<RateField isTooltipDismissible />);
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  await expect.element(tooltip).toBeVisible();
  // The tooltip's only button closes it, so the Tab key does the same instead of focusing the button.
  await userEvent.tab();
  await expect.element(tooltip).not.toBeInTheDocument();
  // The dismissed tooltip ignores Enter until its trigger has lost the focus and received it
  // again, which the two Tab steps below bring about.
  await userEvent.keyboard('{Enter}');
  expect(tooltip.query()).toBeNull();
  await userEvent.tab();
  await userEvent.tab({ shift: true });
  await userEvent.keyboard(' ');
  await expect.element(tooltip).toBeVisible();
});

test('a button in a tooltip keeps its keys, and its menu takes the place of the tooltip', async () => {
  await render(
    <Popover ariaLabel="Leave" tooltipText="Paid per hour">
      <p>14 days</p>
    </Popover>,
  );
  const button = page.getByRole('button', { name: 'Leave' });
  await button.click();
  await expect.element(page.getByText('14 days')).toBeVisible();
  expect(tooltip.query()).toBeNull();
  await button.click();
  // The mouse is still over the button after the clicks. It has to leave first, so that hovering
  // starts anew.
  await userEvent.unhover(button);
  await button.hover();
  await expect.element(tooltip).toBeVisible();
  // Focuses by script, as a click would already toggle the menu that Enter is meant to open.
  (button.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('14 days')).toBeVisible();
  expect(tooltip.query()).toBeNull();
});

test('one tooltip is open at a time, and none under a popup', async () => {
  await render(
    <>
      <RateField />
      <ContextInfoWithTooltip text="Where hours are charged">Cost center</ContextInfoWithTooltip>
    </>,
  );
  const other = page.getByRole('dialog', { name: 'Where hours are charged' });
  await rate.click();
  await expect.element(tooltip).toBeVisible();
  // A click by script doesn't move the mouse, so the first tooltip closes because the other one
  // opens, not because the pointer has left it.
  (page.getByRole('button', { name: 'Additional information' }).element() as HTMLElement).click();
  await expect.element(other).toBeVisible();
  await expect.element(tooltip).not.toBeInTheDocument();
  ViewPopupService.showPopup({ componentElement: <p>Question</p> });
  await expect.element(other).not.toBeInTheDocument();
});

test('a tooltip without room is shown as a popup, which stays when the pointer leaves', async () => {
  // A text 600 px high can't fit on any side of its anchor in a window of 400 px, so the popup
  // takes over.
  await page.viewport(400, 400);
  await render(
    <ContextInfoWithTooltip textTitle="Rules" text={<p style={{ height: 600 }}>All rules</p>}>
      Overtime
    </ContextInfoWithTooltip>,
  );
  await page.getByRole('button', { name: 'Additional information: Rules' }).click();
  const popup = page.getByRole('dialog', { name: 'Rules' });
  await expect.element(popup).toBeVisible();
  await popup.getByText('All rules').hover();
  // The mouse has left the icon by now. A tooltip beside its anchor could close in this time, but
  // the popup has to stay.
  await wait(200);
  await popup.getByRole('button', { name: 'Close' }).click();
  await expect.element(popup).not.toBeInTheDocument();
  await page.viewport(1280, 800);
});

// Blank messages are dropped before the rest is joined, so the first case gives "A. B" without
// stray full stops. In the second case nothing remains, and the mark has no tooltip.
test.each([
  { messages: ['A', '', ' ', 'B'], text: 'A. B' },
  { messages: ['', ' '], text: undefined },
])('the mark of a field tells $text', async ({ messages, text }) => {
  const messagesType = TOOLTIP_MESSAGES_TYPE.ERROR;
  const { container } = await render(
    <InputIconWithTooltip isVisible messages={messages} messagesType={messagesType} />,
  );
  // The icon is there in both cases, even without a message to tell.
  expect(container.querySelector('.icon-error-message-filled')).not.toBeNull();
  const trigger = container.querySelector<HTMLElement>('.c-tooltip__content');
  trigger?.click();
  if (text) await expect.element(page.getByRole('dialog', { name: text })).toBeVisible();
  else expect(trigger).toBeNull();
});
