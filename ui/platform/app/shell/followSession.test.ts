/*
 * Ends the session by answering requests with 401, and checks whether the client asks the user or
 * goes straight to the sign-in page. What decides is unsaved input, a visible page, a stored
 * mobile token and the time since `followSession` ran. It runs once for all tests, so its start
 * time and subscriptions are shared, while the session and the mocks are set up anew for each
 * test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { PopupService } from '../../components/popups/PopupService';
import { BaseService } from '../../core/http/BaseService';
import { fakeService } from '../../core/http/fakeService';
import { Router } from '../../core/router/Router';
import { describeRoute } from '../../core/router/routes';
import { Session } from '../../core/session/Session';
import { StorageService } from '../../core/storage/StorageService';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { DEVICE_KEYS } from '../../core/user/UserConfig';
import { AppShell } from './AppShell';
import { followSession } from './followSession';

setUpPopupPage();
const service = new BaseService();
/**
 * A locator searches the page at each use, so this one also finds dialogs that open later.
 */
const dialog = page.getByRole('alertdialog', { name: 'You’re signed out' });
/** Clicks the first button of that name, since a closing dialog stands behind the new one. */
const press = (name: string) => userEvent.click(page.getByRole('button', { name }).first());
let showNextPage = () => {};

// The spy must be in place before `followSession` registers its hook. The hook is kept in
// `showNextPage`, which still works after the mocks are restored.
beforeAll(() => {
  vi.spyOn(AppShell, 'viewChange').mockImplementation((hook) => {
    showNextPage = () => void hook(describeRoute({ path: 'a/b', ref: 'a/b' }));
  });
  followSession();
});

beforeEach(() => {
  fakeService(() => new Response('', { status: 401 }));
  vi.spyOn(Router, 'toLoginPage').mockResolvedValue();
  vi.spyOn(AppShell, 'hasView', 'get').mockReturnValue(true);
  Session.activate({ sid: 's1' });
});

// A mobile token or a shifted clock left behind would change whether the next test sees a
// question.
afterEach(async () => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  await StorageService.removeAsync(DEVICE_KEYS.USER_CONFIG);
});

test('who has unsaved entries keeps them, and is told at each save and at the next page', async () => {
  const form = DirtyStateService.registerPlugin();
  form.setDirty(true);
  // Both requests fail while one question is open, and they share it, so a single "Not now" closes
  // everything.
  service.get('/a');
  service.get('/b');
  await expect.element(dialog).toHaveTextContent('Copy what you typed');
  await press('Not now');
  await expect.element(dialog).not.toBeInTheDocument();

  // The save waits for the user's answer, so awaiting it here, before the button is pressed, would
  // never finish.
  const saving = expect(service.put('/a')).rejects.toEqual({ isHttpRequestAborted: true });
  await expect.element(dialog).toBeVisible();
  await press('Not now');
  await saving;
  await expect.element(dialog).not.toBeInTheDocument();
  // After a failed required request, the page shows the error itself, without a dialog.
  await expect(service.get('/a', {}, {}, { isRequired: true })).rejects.toBeTruthy();
  expect(dialog.query()).toBeNull();
  expect(Router.toLoginPage).not.toHaveBeenCalled();

  // Staying on the page doesn't revive the session, so the next change of page asks again.
  showNextPage();
  await press('Sign in again');
  expect(Router.toLoginPage).toHaveBeenCalledWith({ withMobileTicket: true, sid: 's1' });
  await expect.element(dialog).not.toBeInTheDocument();
  // A form that stayed registered as dirty would make the later tests ask about unsaved changes,
  // too.
  form.unRegister();
});

const { keptEntries } = DirtyStateService;
test.each<[string, () => unknown]>([
  [
    'a popup that may hold unsaved entries of its own',
    () => PopupService.openPopup((popup) => popup.setOnBeforeClose(() => false)),
  ],
  ['what was typed beside the pages, such as to the assistant,', () => keptEntries.add(() => true)],
])('%s keeps the page, too', async (_what, enter) => {
  // Only `Date` is faked, so the dialog's timers keep running. Ten minutes exceed the 300,000 ms
  // of a short session, which leaves the unsaved entries as the only reason to ask.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 600_000 });
  enter();
  service.get('/a');
  await expect.element(dialog).toHaveTextContent('Copy what you typed');
  await press('Not now');
  await expect.element(dialog).not.toBeInTheDocument();
  expect(Router.toLoginPage).not.toHaveBeenCalled();
  keptEntries.clear();
});

test('a phone signs in again by itself, but not for ever', async () => {
  await StorageService.setAsync(DEVICE_KEYS.USER_CONFIG, { mobileToken: 't' });
  vi.spyOn(AppShell, 'hasView', 'get').mockReturnValue(false);
  service.get('/a');
  await expect.element(dialog).toBeVisible();
  expect(Router.toLoginPage).not.toHaveBeenCalled();
  // No page is visible yet on which the user could stay, so the dialog only offers to sign in again.
  expect(page.getByRole('button').elements()).toHaveLength(1);
  // Closing the dialog without a button counts as acceptance here, because `canWait` is false
  // without a visible page or unsaved changes.
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(Router.toLoginPage).toHaveBeenCalledTimes(1));
  await expect.element(dialog).not.toBeInTheDocument();

  Session.activate({ sid: 's2' });
  // Now 600,000 ms or more have passed since the start, so the repeat check no longer applies and
  // the client signs in without a question. The count of 2 includes the sign-in above.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 600_000 });
  service.get('/a');
  await vi.waitFor(() => expect(Router.toLoginPage).toHaveBeenCalledTimes(2));
  expect(dialog.query()).toBeNull();
});
