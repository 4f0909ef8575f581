/*
 * Starts the real online client in a browser against a fake service and follows it from a failing
 * start to the end of the session. The tests share one page and one running client: the first
 * starts it, and the later ones rely on its dialogs and session. They therefore have to run in
 * this order, and each must clean up what would disturb the next.
 */
import { StaticBundleRef } from '@tovu/runtime';
import { beforeAll, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { ComponentElementView } from '../platform/app/shell/views/ComponentElementView';
import { BaseService } from '../platform/core/http/BaseService';
import { fakeService } from '../platform/core/http/fakeService';
import { messagePort } from '../platform/core/http/messagePort';
import { openPage } from '../platform/core/navigation/openPage';
import { Session } from '../platform/core/session/Session';
import { SessionTokens } from '../platform/core/session/SessionTokens';
import { DirtyStateService } from '../platform/core/unsavedChanges/DirtyStateService';
import { LeaveGuard } from '../platform/core/unsavedChanges/LeaveGuard';
import { startOnlineClient } from './online';

// Replaces navigation with a spy, so the last test can read the addresses that would be opened.
vi.mock('../platform/core/navigation/openPage', () => ({ openPage: vi.fn() }));

const MENU = [
  { url: 'dashboard', visible: true, children: [{ url: 'dashboard/home', visible: true }] },
];
const answers: Record<string, unknown> = {
  '/ta/rest/ui/bootstrap/me': { account_id: 7, company: { short_name: 'acme' } },
  '/ta/rest/ui/navigation': { employee: MENU },
};
/**
 * Paths that still answer with status 503. The first test removes them one by one, so the start
 * gets one request further with each retry.
 */
const missing = new Set(Object.keys(answers));
const renderLayout = vi.fn();

beforeAll(async () => {
  for (const method of ['error', 'debug', 'warn'] as const)
    vi.spyOn(console, method).mockReturnValue();
  vi.spyOn(SessionTokens, 'getActiveSessionId').mockReturnValue('s1');
  document.body.innerHTML = `
    <div id="_app"><div id="_feature"></div></div><div id="_popup_portal"></div>`;
  fakeService(({ url }) => {
    const { pathname } = new URL(url);
    // Paths without a prepared answer succeed with JSON `null`, so other requests of the client
    // don't fail the start.
    return missing.has(pathname)
      ? new Response('', { status: 503 })
      : Response.json(answers[pathname] ?? null);
  });
});

test('what does not load at the start is told in the page, with another try', async () => {
  const home = ComponentElementView(<h1>Good morning</h1>);
  const pages = [new StaticBundleRef('dashboard/home', () => [Promise.resolve({ home })])];
  // Not awaited here: the promise can't resolve before the clicks below have let the user and the
  // menu load.
  const start = startOnlineClient({ pages, modules: '#none', renderLayout });
  const retry = page.getByRole('button', { name: 'Try again' });
  // Two rounds: once the user loads, the menu still fails and the button appears again. After the
  // second round both paths answer.
  for (const path of [...missing]) {
    await expect.element(retry).toBeVisible();
    await expect.element(page.getByText('The service can’t be reached right now.')).toBeVisible();
    // The page itself shows the error, so there is no additional dialog.
    expect(page.getByRole('alertdialog').query()).toBeNull();
    expect(renderLayout).not.toHaveBeenCalled();
    missing.delete(path);
    await userEvent.click(retry);
  }
  await start;
  await expect.element(page.getByRole('heading', { name: 'Good morning' })).toBeVisible();
  expect(renderLayout).toHaveBeenCalledTimes(1);
});

test('from then on the client speaks through dialogs', async () => {
  messagePort.error({ content: 'The hours are locked.' });
  await expect.element(page.getByText('The hours are locked.')).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'OK' }));

  const form = DirtyStateService.registerPlugin();
  form.setDirty(true);
  const leaving = LeaveGuard.leavePage({ content: 'Leave the form?' });
  // Attached before the keys are pressed, so the rejection already has a handler when it happens.
  const refusal = expect(leaving).rejects.toBe('dirty_check');
  await expect.element(page.getByText('Leave the form?')).toBeVisible();
  // The question whether to leave the form stays open while another message appears.
  messagePort.warning({ id: 'other', content: 'No connection' });
  await expect.element(page.getByText('No connection')).toBeVisible();
  // One Escape for each of the two open dialogs. Dismissing the question is what rejects
  // `leaving`.
  await userEvent.keyboard('{Escape}');
  await userEvent.keyboard('{Escape}');
  await refusal;
  // Removes the unsaved form, since the next test uses the same page and state.
  form.unRegister();
});

test('the end of the session is told, and leads on', async () => {
  // The id `s1` comes from the `SessionTokens` spy that was set before the start.
  expect(Session.getSnapshot()).toMatchObject({ sid: 's1', state: 'ACTIVE' });
  Session.switch({ sid: 's2' });
  await userEvent.click(page.getByRole('button', { name: 'Not now' }));
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
  // Another tab's session has replaced this one. After "Not now", each request opens the dialog again.
  new BaseService().post('/ui/time/clock');
  await userEvent.click(page.getByRole('button', { name: 'Open home page' }));
  expect(openPage).toHaveBeenLastCalledWith(location.pathname);
  // Makes the first session active again, so that it is `s1` that expires.
  Session.activate({ sid: 's1' });
  Session.expire();
  // The address combines `acme`, the short name from the user's answer, with the id of the expired
  // session.
  await vi.waitFor(() =>
    expect(openPage).toHaveBeenLastCalledWith(
      expect.stringContaining('/ta/acme.login?@rtm=1&sid=s1'),
    ),
  );
});
