/*
 * Runs the real panel in a browser against a faked service. `help` decides what the next request
 * for the configuration gets, and `requests` collects what was sent, so a test sets `help`, acts,
 * and then checks the screen or the requests. The loaders of the links and topics tabs are
 * replaced by short texts. Each test starts with new page markup and leaves the panel closed.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { GlobalPanelService } from '../../../components/globalPanel/GlobalPanelService';
import { fakeService } from '../../../core/http/fakeService';
import { Router } from '../../../core/router/Router';
import type { PersonalExperienceSettings } from '../../../services/supportPanel/SupportPanelConfigMapper';
import { SupportPanel } from './SupportPanel';
import { SupportPanelService } from './SupportPanelService';
import { OPEN_TIME_KEY, SUPPORT_PANEL_ID } from './supportPanelConstants';
import { tabLoaders } from './tabParts';

const ROLES = [
  { role: 'A', profile_name: 'Planner', description: 'Plans shifts' },
  { role: 'B', profile_name: 'Approver & more', description: 'Confirms hours' },
];

/**
 * A number stands for a failed request with that HTTP status, an object for the configuration
 * itself.
 */
let help: PersonalExperienceSettings | number;
let requests: Request[];

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The address has a query with an `action` of its own. The role test checks that this query
  // isn't passed on.
  vi.spyOn(Router, 'getFullPath').mockReturnValue('team/people?who=7&action=CANCEL');
  // Written anew for each test, so that the panel and its popups have elements to appear in.
  document.body.innerHTML = `
    <div id="_app"><div id="_global-panel_portal"></div></div><div id="_popup_portal"></div>`;
  User.set({ show_personal_experience: true });
  // Reads `help` when a request arrives, not when the fake is set up. A test can therefore change
  // the answer between two steps.
  requests = fakeService(({ method }) => {
    // Confirming or declining a role succeeds whatever `help` holds.
    if (method === 'PUT') return Response.json({});
    return typeof help === 'number' ? new Response('', { status: help }) : Response.json(help);
  });
  tabLoaders.links = async () => () => <p>Links</p>;
  // Makes the `isHidden` prop visible as text, since "Topics" appears only when the tab isn't
  // hidden.
  tabLoaders.topics = async () => (props) => <p>{props.isHidden ? 'hidden' : 'Topics'}</p>;
});
afterEach(() => {
  GlobalPanelService.close(SUPPORT_PANEL_ID);
  // `User` is shared by the tests, so what one test has set must be taken back.
  User.set({ show_personal_experience: undefined, roles: undefined });
  vi.restoreAllMocks();
});

async function open(settings: typeof help) {
  help = settings;
  SupportPanelService.init();
  // Waits for the answer before the panel opens, so a test starts with the configuration or the
  // failure in place.
  await SupportPanelService.updateConfig();
  GlobalPanelService.open(<SupportPanel />, SUPPORT_PANEL_ID);
}

const panel = page.getByRole('dialog', { name: 'Help and support' });
const press = (name: string) => userEvent.click(page.getByRole('button', { name, exact: true }));

test('what didn’t load is asked for again', async () => {
  await open(503);
  await expect.element(panel).toHaveTextContent('Check your connection');
  // Must come before the click, because the retry sends its request at once.
  help = { search_settings: {} };
  await press('Try again');
  await expect.element(page.getByRole('tab', { name: 'Helpful links' })).toBeVisible();
  // The answer has no panel name, so the title falls back to `ProductName`.
  await expect.element(panel).toHaveTextContent('quentaDirezir');
  await expect.element(page.getByText('Links', { exact: true })).toBeVisible();
});

test('a role is taken in the panel, and topics come in its place', async () => {
  const topics = [{ id: 1, trigger_id: 't' }];
  await open({ role_optin_data: ROLES, topics });
  await expect.element(page.getByRole('tab', { name: 'My roles' })).toBeVisible();
  const confirm = page.getByRole('button', { name: 'Confirm' });
  // The first click selects the role, the second takes the selection back, and the third selects
  // it again. The Confirm button follows each step.
  await userEvent.click(page.getByRole('radio', { name: 'Planner' }));
  await expect.element(confirm).toBeEnabled();
  await userEvent.click(page.getByRole('radio', { name: 'Planner' }));
  await expect.element(confirm).toBeDisabled();
  await userEvent.click(page.getByRole('radio', { name: 'Planner' }));
  await press('Next role');
  await expect.element(panel).toHaveTextContent('2 of 2');
  await expect.element(page.getByRole('button', { name: 'Next role' })).toBeDisabled();
  // The selection of the first role doesn't carry over to the second one.
  await expect.element(confirm).toBeDisabled();

  await userEvent.click(page.getByRole('radio', { name: 'Approver & more' }));
  // The next configuration has no roles, which ends the question and renames the tab from "My
  // roles" to "My topics".
  help = { topics };
  await userEvent.click(confirm);
  await expect.element(panel).toHaveTextContent('Your role is now Approver & more.');
  await expect.element(page.getByText('Topics', { exact: true })).toBeVisible();
  // The Confirm button has gone and taken the focus with it, so the panel moves the focus to its
  // first focusable element, the tab.
  await expect.element(page.getByRole('tab', { name: 'My topics' })).toHaveFocus();
  const answer = requests.find(({ method }) => method === 'PUT');
  expect(Object.fromEntries(new URL(answer?.url ?? '').searchParams)).toEqual({
    action: 'CONFIRM',
    url: 'team/people',
  });
  // The service gets the role's key, while the message on the screen uses its name.
  expect(await answer?.json()).toEqual({ role: 'B' });
});

test('who has got a role unasked can’t go without, others are asked first', async () => {
  // The user already has the offered role, so there is nothing to decline. With a single role,
  // there is no next one either.
  User.set({ roles: ['A'] });
  await open({ role_optin_data: ROLES.slice(0, 1) });
  await expect.element(page.getByRole('radio')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'No, thanks' })).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: 'Next role' })).not.toBeInTheDocument();
  // Closed so that the second half mounts a new panel for a user without roles.
  GlobalPanelService.close(SUPPORT_PANEL_ID);

  User.set({ roles: [] });
  await open({ role_optin_data: ROLES });
  await press('No, thanks');
  await press('Cancel');
  await expect.element(page.getByRole('button', { name: 'Cancel' })).not.toBeInTheDocument();
  // Cancelling the question sends nothing.
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  await press('No, thanks');
  help = {};
  await press('Yes');
  await expect.element(panel).toHaveTextContent('no help for this page');
  expect(requests.find(({ method }) => method === 'PUT')?.url).toContain('action=CANCEL');
});

// The clock stands at 0 when the panel opens and at 125,000 ms when the page unloads. That is 2
// minutes and 5 seconds, stored as 00:02:05.
test('the next page learns how long the panel was open', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(0);
  await open({ search_settings: {} });
  // The opening time is taken in an effect, so the panel has to be there before the clock moves
  // on.
  await expect.element(panel).toBeVisible();
  now.mockReturnValue(125_000);
  window.dispatchEvent(new Event('beforeunload'));
  expect(localStorage.getItem(OPEN_TIME_KEY)).toBe('00:02:05');
});
