/*
 * Runs the punch clock in a browser page against the app's storage and checks both what the user
 * sees and what is kept. Before each test, the time is frozen, finding the position is made to
 * fail, and the configuration and recent cost centers are written to storage. A test then renders
 * Clock, clicks through it by the names of buttons and fields, and reads the stored punches of
 * user 7. Mocks and storage are reset afterwards, so the tests don't depend on their order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import startTexts from '../../../../../resources/lang/en-US.json';
import { listPopups, setUpPopupPage } from '../../../components/popups/fakePage';
import { GeolocationService } from '../../../core/device/GeolocationService';
import { addTexts } from '../../../core/i18n/addTexts';
import { StorageService } from '../../../core/storage/StorageService';
import type { UserConfig } from '../../../core/user/UserConfig';
import { UserConfigServiceClass } from '../../../core/user/UserConfigService';
import type { OfflinePunch } from '../punches/ClockUtils';
import { OfflinePunchService, OfflinePunchServiceClass } from '../punches/OfflinePunchService';
import { Clock } from './Clock';

addTexts(startTexts);
setUpPopupPage();

/**
 * Offsets of time zones are in milliseconds, so 9 hours for Tokyo become 32,400,000.
 */
const HOUR = 3_600_000;
const zone = (hours: number, display_name: string) => ({
  _account_timezone: { current_offset: hours * HOUR, display_name },
});
/**
 * The two employers are nine hours apart, so a time or timestamp on the page shows which of them
 * was used.
 */
const [LONDON, TOKYO] = [
  { id: 1, display_name: 'London', ...zone(0, 'GMT') },
  { id: 2, display_name: 'Tokyo', ...zone(9, 'Japan Time') },
];
/**
 * The user's own employer is London. The list of two employers is what makes the clock offer a
 * choice of employer, as it needs more than one.
 */
const USER: UserConfig = {
  webUrl: 'https://a.example',
  user: { userId: 7, first_name: 'Zoë', last_name: 'Øst', ein: LONDON },
  company: { name: 'Halden & Voss' },
  timezone: { current_offset: 0, display_name: 'GMT' },
  punchConfig: {
    punch_offline: true,
    buttons: [
      { type: 'PUNCH_IN', label: 'Clock in' },
      { type: 'CHANGE_CCS', label: 'Transfer' },
    ],
    offline_punch_eins: [LONDON, TOKYO],
    prompts: [
      { index: 0, name: 'Location' },
      { index: 1, name: 'Department' },
    ],
  },
};
/**
 * Both employers have the same ids, 10 and 20, in both fields. Only the labels differ, as in
 * "London 20" and "Tokyo 20", so a label shows whose list a field was filled from.
 */
const RECENT = [LONDON, TOKYO].flatMap(({ id: ein_id, display_name }) =>
  [0, 1].map((id) => ({
    id,
    ein_id,
    values: [10, 20].map((object_id) => ({ object_id, label: `${display_name} ${object_id}` })),
  })),
);

/**
 * Takes the last button with exactly this name in the document, in case there are several.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
/**
 * Reads the storage itself instead of asking the service, whose answer can contain more than this
 * list, as one test below shows.
 */
const getPunches = () => StorageService.getAsync<OfflinePunch[]>('punches:7');

beforeEach(async () => {
  // 1 March 2024 is a Friday, and the texts expected below rely on that.
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from('2024-03-01T08:05:09Z'));
  // Punches are still saved without a position, unless the configuration sets check_distance.
  vi.spyOn(GeolocationService, 'getHighAccuracyPosition').mockRejectedValue('No signal');
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  await StorageService.setAsync('userConfig', USER);
  await StorageService.setAsync('ccMru:7', RECENT);
  // Each test gets a new service, as if the page had been reloaded.
  const fresh = new OfflinePunchServiceClass();
  // Code that imports the shared service gets the methods of the new one. They are bound to it, so
  // that they work on its state and not on that of the shared object.
  for (const name of ['getUserPunches', 'getUserCurrentEIN', 'savePunch', 'setUserCurrentEIN']) {
    // The cast gives the four names one type, since TypeScript can't match the mock to a union of
    // different methods.
    const method = name as 'getUserPunches';
    vi.spyOn(OfflinePunchService, method).mockImplementation(fresh[method].bind(fresh));
  }
});

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test('a punch is kept, and shown', async () => {
  const { container } = await render(<Clock userConfig={USER} status="offline" />);
  await expect.element(page.getByText('You’re offline.')).toBeVisible();
  await press('Clock in');
  await expect.poll(listPopups).toEqual(['component_modal']);
  // Looks only at the line in the widget, because the dialog about the saved punch contains the
  // same sentence.
  expect(container.querySelector('.punch-info')).toHaveTextContent(
    'You clocked in at 08:05 Friday',
  );
  expect(await getPunches()).toMatchObject([{ raw_type: 'PUNCH_IN', ein_id: 1 }]);
});

test('clock and punches follow the employer', async () => {
  const { container } = await render(<Clock userConfig={USER} status="pending" />);
  await expect.element(page.getByText('The service can’t be reached.')).toBeVisible();
  await userEvent.selectOptions(page.getByRole('combobox', { name: 'Employer' }), 'Tokyo');
  await expect.element(page.getByText('[Japan Time]')).toBeVisible();
  // 08:05 in UTC is 17:05 in Tokyo.
  expect(container.querySelector('.time')).toHaveTextContent('17:05');
  await press('Clock in');
  const timestamp = '2024-03-01T17:05:09.000+09:00';
  // Polls, since the click returns before the punch is stored. The timestamp has the employer's
  // local time together with its offset.
  await expect.poll(getPunches).toMatchObject([{ timestamp, ein_id: 2 }]);
});

test('a change of cost centers starts from the last one', async () => {
  await render(<Clock userConfig={USER} status="offline" />);
  const getSelect = (name: string) => page.getByRole('combobox', { name });
  await press('Transfer');
  await expect.element(getSelect('Location')).toHaveValue('');
  // The user hasn't selected any cost center yet.
  await expect.element(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await userEvent.selectOptions(getSelect('Location'), 'London 20');
  await press('Save');
  await press('OK');
  // Only Location has a selection, so Department is left out of the punch. The index counts from
  // 0, but the number in the name from 1.
  const cost_centers = [{ index: 0, value: { name: 'cost_center1', id: 20 } }];
  expect(await getPunches()).toMatchObject([{ raw_type: 'CHANGE_CCS', cost_centers }]);

  // The form stays open for another change, but doesn't save the same one again.
  const save = page.getByRole('button', { name: 'Save' });
  // The latest punch is this very change and the selection still equals it, so there is nothing
  // new to save.
  await expect.element(save).toBeDisabled();
  // Clearing the field is a change too: the last punch has 20 here and the form now has nothing.
  await userEvent.selectOptions(getSelect('Location'), '');
  await expect.element(save).toBeEnabled();
  await userEvent.selectOptions(getSelect('Location'), 'London 20');
  await expect.element(save).toBeDisabled();
  await press('Clock in');
  await press('OK');
  // The change of cost centers is no longer the latest punch, so the same selection may be saved
  // again.
  await expect.element(save).toBeEnabled();

  await press('Close');
  await expect.element(getSelect('Location')).not.toBeInTheDocument();
  await press('Transfer');
  // The form starts from the stored punch. That contains only the id 20, and the label comes from
  // the recent cost centers.
  await expect.element(getSelect('Location')).toHaveValue('20');
  await expect.element(getSelect('Location')).toHaveTextContent('London 20');
  await userEvent.selectOptions(getSelect('Employer'), 'Tokyo');
  // Choosing another employer has closed the form, so it has to be opened again. Tokyo has no such
  // punch yet, and the field starts empty.
  await press('Transfer');
  await expect.element(getSelect('Location')).toHaveValue('');
  await expect.element(getSelect('Location')).toHaveTextContent('Tokyo 20');
});

test('without cost centers to choose from, the button for them says so', async () => {
  const punchConfig = { ...USER.punchConfig, prompts: [] };
  await render(<Clock userConfig={{ ...USER, punchConfig }} status="offline" />);
  await press('Transfer');
  const reason = page.getByText('There are no cost centers that you can choose here.');
  await expect.element(reason).toBeVisible();
});

test('what can’t be read is empty, and punching goes on', async () => {
  await StorageService.setAsync('punches:7', [{ raw_type: 'PUNCH_IN', timestamp: 'earlier' }]);
  // Bound before the spy replaces the method, so that the mock can still reach the real one
  // without calling itself.
  const getAsync = StorageService.getAsync.bind(StorageService);
  const reading = vi
    .spyOn(StorageService, 'getAsync')
    .mockImplementation((key) =>
      /^(userConfig|newPunches)/.test(key) ? getAsync(key) : Promise.reject(new Error('Locked')),
    );
  await render(<Clock userConfig={USER} status="offline" />);
  await press('Clock in');
  await expect.element(page.getByText('You clocked in at 08:05 Friday').first()).toBeVisible();
  reading.mockRestore();
  // The list that couldn't be read still has only its old entry and wasn't overwritten. The
  // service returns that entry and the new punch together.
  expect(await getPunches()).toHaveLength(1);
  expect(await OfflinePunchService.getUserPunches()).toHaveLength(2);
});

test('nulls mean that there is none, and an odd punch is kept without being shown', async () => {
  const buttons = [
    null,
    { type: 'PUNCH_IN', label: 'Clock in' },
    ...Array(4).fill({ type: 'MEAL', label: null }),
  ];
  // Defaults in destructuring replace undefined but not null, so these values would break the
  // widget if they reached it. That is why the test passes on what loadConfig returns.
  const nothing = { offline_punch_eins: null, prompts: null, check_distance: null };
  await StorageService.setAsync('userConfig', {
    ...USER,
    punchConfig: { ...USER.punchConfig, buttons, ...nothing },
  });
  // There is no 30 February, so this timestamp can't be a real date.
  const odd = [null, {}, { raw_type: 'CHANGE_CCS', timestamp: '2024-02-30', cost_centers: [null] }];
  await StorageService.setAsync('punches:7', odd);
  const userConfig = await new UserConfigServiceClass().loadConfig();
  await render(<Clock userConfig={userConfig} status="offline" />);
  await press('Clock in');
  await expect.element(page.getByText('You clocked in at 08:05 Friday').first()).toBeVisible();
  // The odd entries stay unchanged and in their place, and the new punch follows them.
  expect(await getPunches()).toEqual([...odd, expect.objectContaining({ raw_type: 'PUNCH_IN' })]);
});

test.each([{}, 'odd'])('what is no list of punches counts as none: %j', async (odd) => {
  for (const key of ['punches:7', 'newPunches:7', 'ccMru:7'])
    await StorageService.setAsync(key, odd);
  await render(<Clock userConfig={USER} status="offline" />);
  await press('Clock in');
  await expect.element(page.getByText('You clocked in at 08:05 Friday').first()).toBeVisible();
  // The value that was no list is replaced by a list with just the new punch.
  expect(await getPunches()).toMatchObject([{ raw_type: 'PUNCH_IN' }]);
  await press('OK');
  await press('Transfer');
  await expect.element(page.getByRole('combobox', { name: 'Location' })).toBeVisible();
});

test('a refused punch says why, and nothing is kept', async () => {
  const userConfig = { ...USER, punchConfig: { ...USER.punchConfig, check_distance: true } };
  await StorageService.setAsync('userConfig', userConfig);
  await render(<Clock userConfig={userConfig} status="offline" />);
  await press('Clock in');
  await expect.element(page.getByRole('alertdialog', { name: 'Error' })).toBeVisible();
  await expect.element(page.getByText('No signal')).toBeVisible();
  // The key was never written, so there isn't even an empty list.
  expect(await getPunches()).toBeUndefined();
});

// In the first case there is a user but no permission, so the clock appears without buttons. In
// the second, Clock shows only the notice about the connection.
test.each([
  ['without leave to punch, only the time is there', USER.user, '[GMT]'],
  ['without a user, only the reason is there', undefined, 'The service can’t be reached.'],
])('%s', async (_name, user, text) => {
  const userConfig = { ...USER, user, punchConfig: { punch_offline: false } };
  await render(<Clock userConfig={userConfig} status="pending" />);
  await expect.element(page.getByText(text)).toBeVisible();
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
});
