/*
 * Tests the button for quick links and its popup in a real browser, with the service's answer
 * mocked. Each test sets an answer first, then opens the popup and reads what the dialog shows.
 * The tests cover links and groups, long texts, failed loads, actions from several sources, and
 * key presses inside a row that handles keys itself.
 */
import { type AskRequest, Event, emitter } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { Router } from '../../core/router/Router';
import { QuickLinksService } from '../../services/quickLinks/QuickLinksService';
import { setUpPopupPage } from '../popups/fakePage';
import { QuickLinks } from './QuickLinks';
import type { QuickActionPopupProps } from './quickLinks/quickActions';
import { sendEmailSlot } from './sendEmailSlot';

const ACCOUNT = {
  accountId: 5,
  displayName: 'Ioana',
  employeeId: 'HV-5',
  ein: { display_name: 'Halden' },
  defaultJob: {},
  _links: {},
};
/**
 * Mixes plain links with groups, which have an empty `spaHref` and `children`. The profile link is
 * second on purpose, as the popup is expected to show it first.
 */
const LINKS = [
  { label: 'Pay', spaHref: 'pay' },
  { label: 'Ioana', type: 'EMPLOYEE_PROFILE', spaHref: 'profile?id=5' },
  {
    label: 'File',
    spaHref: '',
    children: [{ label: 'Job', spaHref: 'profile?id=5&section=job' }],
  },
  { label: 'Leave', spaHref: '', children: [{ label: 'Days off', spaHref: 'daysOff' }] },
];
const getLinks = vi.spyOn(QuickLinksService, 'getAccountQuickLinks');
/**
 * Makes the service return an empty answer, overridden by `content`. It stays in force until the
 * next call, so a test can change the answer between two loads.
 */
const answer = (content: object) =>
  getLinks.mockResolvedValue({
    quickLinks: [],
    quickActions: [],
    quickOrvantisActions: [],
    account: ACCOUNT,
    ...content,
  });

setUpPopupPage();
// Keeps expected errors, such as those of the failed load, out of the test output.
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => {
  vi.mocked(console.error).mockRestore();
  // One test fills this slot. Emptied again, it offers no email action to the tests that follow.
  sendEmailSlot.load = undefined;
});

const dialog = page.getByRole('dialog');
/**
 * Returns the texts in the order of the page, without icon buttons that have no text and without
 * "Close". It reads the dialog at once and doesn't wait, so a test first has to await an element
 * of the loaded popup.
 */
const getTexts = (role: 'link' | 'button') =>
  dialog
    .getByRole(role)
    .elements()
    .map(({ textContent }) => textContent)
    .filter((text) => text && text !== 'Close');

async function open(props = {}) {
  await render(<QuickLinks accountId={5} {...props} />);
  await page.getByRole('button', { name: 'Employee quick links and actions' }).click();
}

test('the popup leads to the employee’s pages, and opens groups of them', async () => {
  answer({ quickLinks: LINKS });
  await open();
  await expect.element(dialog.getByText('HV-5')).toBeVisible();
  expect(getTexts('link')).toEqual(['Ioana', 'Pay']);
  // A single group of links needs no title.
  expect(dialog.getByRole('heading').all()).toEqual([]);
  // Opening "File" must reveal its own link only. "Days off" belongs to the closed group "Leave".
  await dialog.getByRole('button', { name: 'File' }).click();
  await expect.element(dialog.getByRole('link', { name: 'Job' })).toBeVisible();
  await expect.element(dialog.getByRole('link', { name: 'Days off' })).not.toBeInTheDocument();
  // Replaced so that the click doesn't leave the test page, while the requested route can still be
  // checked.
  const navigate = vi.spyOn(Router, 'navigate').mockReturnValue(undefined as never);
  await dialog.getByRole('link', { name: 'Job' }).click();
  expect(navigate.mock.calls[0]?.[0]).toBe('profile?id=5&section=job');
  navigate.mockRestore();
});

test('however long a job’s name is, it can be read', async () => {
  // 810 letters without a space, so the text fits only if the popup breaks it within the word.
  const displayName = 'Warehouse'.repeat(90);
  answer({ account: { ...ACCOUNT, defaultJob: { id: 1, displayName } } });
  await open();
  const job = dialog.getByText(displayName);
  await expect.element(job).toBeVisible();
  const { right } = dialog.element().getBoundingClientRect();
  // The text must end inside the dialog's right edge, since being visible alone would also hold
  // for text that sticks out.
  expect(job.element().getBoundingClientRect().right).toBeLessThan(right);
});

test('a failed load says why, and can be tried again', async () => {
  // Rejects with an object in the shape of a service error, whose first message the popup has to
  // show.
  getLinks.mockRejectedValue({ errors: [{ message: 'No such person' }] });
  await open();
  await expect.element(dialog.getByRole('alert')).toHaveTextContent('No such person');
  // Has to come before the click, because the retry asks the service again.
  answer({ quickLinks: LINKS });
  await dialog.getByRole('button', { name: 'Try again' }).click();
  await expect.element(dialog.getByRole('link', { name: 'Pay' })).toBeVisible();
});

test('it offers the actions that the service allows and the client can do', async () => {
  // Only "login-as-employee" works without further code. "request-time-off" needs a module and
  // "communicate" needs the email slot, both absent at first. "dismiss" never gets a button here.
  const quickActions = ['request-time-off', 'login-as-employee', 'communicate', 'dismiss'].map(
    (type) => ({ type }),
  );
  answer({ quickActions });
  // In this test, no module provides further actions. The popup must not wait for them.
  const screen = await render(<QuickLinks accountId={5} />);
  const button = screen.getByRole('button');
  await button.click();
  await expect.element(dialog.getByText('Sign in as')).toBeVisible();
  expect(getTexts('button')).toEqual(['Sign in as this employee']);
  // Keeps the test from opening a real window, and records the address that the action asks for.
  const openWindow = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true as never);
  await dialog.getByText('Sign in as').click();
  expect(openWindow.mock.calls[0]?.[0]).toContain('@userId=5');
  await expect.element(dialog).not.toBeInTheDocument();

  // From here on, a listener provides one action and the slot provides the email form, so the same
  // answer of the service leads to three buttons instead of one.
  const asked: unknown[] = [];
  emitter.on(Event.LoadExtQuickLinkAction, ({ payload, resolve, reject }: AskRequest) => {
    asked.push(payload);
    if (payload !== 'request-time-off') return reject('NOT_FOUND');
    const type = 'QUICK_ACTION';
    return resolve({ default: { type, label: 'Days off', popupComponent: DaysOff } });
  });
  sendEmailSlot.load = async () => ({ default: () => <p>A new email</p> });
  const onActionCompleted = vi.fn();
  // Renders the same button again with the callback. The popup is closed at this point, so the
  // next click opens it with the new props.
  await screen.rerender(<QuickLinks accountId={5} onActionCompleted={onActionCompleted} />);
  await button.click();
  await expect.element(dialog.getByText('Days off')).toBeVisible();
  expect(getTexts('button')).toEqual(['Days off', 'Sign in as this employee', 'Write an email']);
  // Modules are asked only for the type that the client doesn't handle itself, and only once.
  expect(asked).toEqual(['request-time-off']);
  await dialog.getByText('Days off').click();
  await page.getByRole('button', { name: 'Send for Ioana' }).click();
  // `DaysOff` reports completion without an argument. The type in this call is therefore added on
  // the way to the button's callback.
  expect(onActionCompleted.mock.calls).toEqual([['request-time-off']]);

  await button.click();
  await dialog.getByText('Write an email').click();
  await expect.element(page.getByText('A new email')).toBeVisible();
});

/**
 * Plays the part of a module's popup: it receives the account, reports completion and then closes
 * itself.
 */
const DaysOff = ({ account, onActionCompleted, onClose }: QuickActionPopupProps) => (
  <button
    type="button"
    onClick={() => {
      onActionCompleted();
      onClose();
    }}
  >
    Send for {account.displayName}
  </button>
);

// The button has to stop Enter from bubbling, or the row would open together with the popup.
test('in a row that reacts to keys, the button keeps its own to itself', async () => {
  answer({ quickLinks: LINKS });
  const onKeyDown = vi.fn();
  const onOpen = vi.fn();
  await render(
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a table row that opens by keys.
    <div onKeyDown={({ key }) => onKeyDown(key)}>
      <QuickLinks accountId={5} onOpen={onOpen} />
    </div>,
  );
  // Tab moves the focus to the button and Enter clicks it, so the popup opens without a mouse.
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(dialog.getByRole('link', { name: 'Pay' })).toBeVisible();
  expect(onOpen).toHaveBeenCalledOnce();
  // Checks Enter alone, since other keys such as Tab may reach the row.
  expect(onKeyDown).not.toHaveBeenCalledWith('Enter');
});
