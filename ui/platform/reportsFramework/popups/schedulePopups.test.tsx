/*
 * Runs the popups for e-mail schedules, report schedules and delivery with payroll in a browser,
 * against a faked service. A test first sets the service's answers, then opens a popup through
 * `ViewPopupService`, acts as a user would, and checks the visible text, the callbacks or the
 * requests. The fake has to come before the popup, which may ask for data as soon as it opens.
 * Where answers must change during a test, the handler reads variables of that test.
 */
import { afterEach, expect, type Mock, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { fakeService } from '../../core/http/fakeService';
import { EmailSchedulePopupContainer } from './emailSchedules/EmailSchedulePopupContainer';
import type { EmailConfig } from './emailSchedules/emailConfigs';
import { ManageEmailSchedulesPopupContainer } from './emailSchedules/ManageEmailSchedulesPopupContainer';
import { DeliverWithPayrollItemContainer } from './payroll/DeliverWithPayrollItemContainer';
import { DeliverWithPayrollPopupContainer } from './payroll/DeliverWithPayrollPopupContainer';
import {
  readSchedule,
  ScheduleReportPopupContainer,
} from './schedule/ScheduleReportPopupContainer';
import type { StoredSchedule } from './schedule/scheduleRecords';

setUpPopupPage();
afterEach(() => void vi.restoreAllMocks());

/**
 * The slash makes a missing escape visible: in an address the id has to appear as `a%2Fb`. The
 * first test checks that no request contains it raw.
 */
const VIEW = { reportId: 'a/b', settingsId: 7 };
/**
 * Without `exact`, a name would also match buttons that merely contain it. The locator looks the
 * button up anew at each use, so it can be made before the button is there.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });

/**
 * Opens the popup for a new schedule. The returned mock lets a test wait until the popup reports
 * that the list of schedules may have changed.
 */
function openEmailSchedule() {
  const onEmailConfigsUpdate = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <EmailSchedulePopupContainer
        {...VIEW}
        viewName="Crane drivers"
        mode="add"
        onEmailConfigsUpdate={onEmailConfigsUpdate}
        emailSettings={{ format_types: [{ type: 'PDF', display_name: 'PDF' }] }}
        configOptions={{ isNeverExpireAllowed: false }}
      />
    ),
  });
  return onEmailConfigsUpdate;
}

test('an e-mail schedule whose answer was lost is there once, as it was typed last', async () => {
  // Plays the service's storage, so the test can check what was really kept and not only what was
  // sent.
  const schedules: EmailConfig[] = [];
  let isLost = true;
  const requests = fakeService(async (request) => {
    if (request.method === 'GET') {
      if (request.url.endsWith('/email-configs/70')) return Response.json(schedules[0]);
      const isList = request.url.endsWith('/email-configs');
      return Response.json(isList ? { email_configs: schedules } : { items: [] });
    }
    const sent = await request.json();
    // A second POST would add another entry, even though the id is the same. The check at the end
    // would then find two schedules.
    if (request.method === 'PUT') Object.assign(schedules[0] as object, sent);
    else schedules.push({ ...sent, id: 70 });
    // The schedule is already stored at this point. Only the first write fails afterwards, with
    // the `TypeError` by which `fetch` reports a broken connection, so the popup can't know that
    // the write arrived.
    if (!isLost) return Response.json({});
    isLost = false;
    throw new TypeError('The line is dead');
  });
  const onEmailConfigsUpdate = openEmailSchedule();
  await page.getByRole('textbox', { name: /^Name/ }).fill('Monday');
  await page.getByRole('textbox', { name: /^Time/ }).fill('07:00');
  await button('Save').click();
  await expect.element(page.getByText(/didn’t answer/)).toBeVisible();
  // The name changes between the two attempts. The second save therefore has to find the stored
  // schedule and also bring it up to date.
  await page.getByRole('textbox', { name: /^Name/ }).fill('Mondays');
  await button('Save').click();
  await vi.waitFor(() => expect(onEmailConfigsUpdate).toHaveBeenCalledOnce());
  expect(schedules.map(({ id, name }) => ({ id, name }))).toEqual([{ id: 70, name: 'Mondays' }]);
  expect(requests.every(({ url }) => !url.includes('a/b'))).toBe(true);
});

test('a new schedule can be saved as it opens: with the view’s name, on Mondays at 8', async () => {
  const requests = fakeService(async ({ method }) =>
    Response.json(method === 'GET' ? { email_configs: [] } : { id: 70 }),
  );
  openEmailSchedule();
  await expect.element(page.getByRole('textbox', { name: /^Name/ })).toHaveFocus();
  await button('Save').click();
  // The click is over before the request has to be, so the test waits for the POST before it reads
  // the body.
  await vi.waitFor(() => expect(requests.some(({ method }) => method === 'POST')).toBe(true));
  const sent = await requests.find(({ method }) => method === 'POST')?.json();
  expect(sent).toMatchObject({
    name: 'Crane drivers',
    schedule: { type: 'WEEKDAYS', days: ['MONDAY'], time: '08:00' },
  });
});

test('an answer without the schedule isn’t a success', async () => {
  // The write succeeds with status 200, but its answer has no id, so nothing confirms that a
  // schedule was stored.
  fakeService(({ method }) => Response.json(method === 'GET' ? { email_configs: [] } : {}));
  openEmailSchedule();
  await page.getByRole('textbox', { name: /^Name/ }).fill('Monday');
  await page.getByRole('textbox', { name: /^Time/ }).fill('07:00');
  await button('Save').click();
  await expect.element(page.getByText(/nothing will be there twice/)).toBeVisible();
});

test.each([
  ['its e-mail schedules', ManageEmailSchedulesPopupContainer],
  ['its delivery with payroll', DeliverWithPayrollPopupContainer],
])('the report hears that a view may be gone from %s', async (_, Popup) => {
  fakeService(() => Response.json({ errors: [{ message: 'No view 7.' }] }, { status: 404 }));
  const onReadView = vi.fn(async () => {});
  // Holds the props of both popups together, so that one test body can render either.
  const props = { ...VIEW, onReadView, onActiveEmailConfigChange: vi.fn() };
  ViewPopupService.showPopup({
    componentElement: <Popup {...props} onSetIsDeliverWithPayrollEnabled={vi.fn()} />,
  });
  await expect.element(page.getByText('No view 7.')).toBeVisible();
  // The message alone isn't enough: after a 404 the report must also be asked, just once, to read
  // the view again.
  expect(onReadView).toHaveBeenCalledOnce();
});

test('whoever gives up after a lost answer finds the schedule in the list', async () => {
  // Writes end in a network error and the list stays empty, so nothing the popup can read shows
  // whether the schedule was stored.
  fakeService((request) =>
    request.method === 'GET' ? Response.json({ email_configs: [] }) : Response.error(),
  );
  const onEmailConfigsUpdate = openEmailSchedule();
  await page.getByRole('textbox', { name: /^Name/ }).fill('Monday');
  await page.getByRole('textbox', { name: /^Time/ }).fill('07:00');
  await button('Save').click();
  await expect.element(page.getByText(/didn’t answer/)).toBeVisible();
  // Cancelling normally changes nothing, but after a lost answer the schedule may exist. The
  // callback has to run so that the list can show it.
  await button('Cancel').click();
  await vi.waitFor(() => expect(onEmailConfigsUpdate).toHaveBeenCalledOnce());
});

test.each([
  ['without a limit of the user’s own', () => Response.json({ items: [] }), '3500'],
  ['while nobody knows the limit', () => new Response(null, { status: 500 }), '5000'],
])('%s, a schedule opens with at most so many rows', async (_, answerLimit, rows) => {
  // The stored limit is 5000. An answer that names no limit brings the field down to 3500, whereas
  // a failed request leaves the stored 5000 as it is.
  const stored = { id: 70, name: 'Mondays', rows_max_limit: 5000, schedule: {}, recipients: {} };
  // Only the address of the schedule itself ends in `/70`. Other requests get the answer from the
  // table.
  fakeService(({ url }) => (url.endsWith('/70') ? Response.json(stored) : answerLimit()));
  ViewPopupService.showPopup({
    componentElement: (
      <EmailSchedulePopupContainer
        {...VIEW}
        mode="edit"
        emailConfigId={70}
        onEmailConfigsUpdate={vi.fn()}
        emailSettings={{ format_types: [] }}
        configOptions={{ isNeverExpireAllowed: false }}
      />
    ),
  });
  await expect.element(page.getByRole('textbox', { name: /^Maximum rows/ })).toHaveValue(rows);
});

test('an e-mail to nobody isn’t stored', async () => {
  const requests = fakeService(() => Response.json({ email_configs: [] }));
  openEmailSchedule();
  await page.getByRole('textbox', { name: /^Name/ }).fill('Monday');
  await page.getByRole('textbox', { name: /^Time/ }).fill('07:00');
  // The box is ticked when the popup opens, so this click clears it and leaves the e-mail without
  // a recipient.
  await page.getByRole('checkbox', { name: 'Send to me' }).click();
  await button('Save').click();
  await expect.element(page.getByText('Choose at least one recipient.')).toBeVisible();
  // Reading is allowed, but no request that writes may have been sent.
  expect(requests.filter(({ method }) => method !== 'GET')).toEqual([]);
});

/**
 * Starts from the stored format and goes through `readSchedule`, so these tests cover the
 * conversion too. Completed reports are the only target on offer, and a `null` schedule stands for
 * a view that has none yet.
 */
function openSchedule(onSaveScheduleSettings: Mock, schedule: StoredSchedule | null = null) {
  ViewPopupService.showPopup({
    componentElement: (
      <ScheduleReportPopupContainer
        reportId="PEOPLE"
        {...readSchedule({
          schedule,
          name: 'Mine',
          exportSettings: { export_types: [] },
          isMyCompletedReportsSchedulable: true,
          isDeliveryDestinationsSchedulable: false,
        })}
        onSaveScheduleSettings={onSaveScheduleSettings}
      />
    ),
  });
}

test.each([
  ['a first schedule runs', null, true],
  ['one that was off stays off, and says so', { enabled: false }, false],
])('%s', async (_, stored, isOn) => {
  fakeService(() => Response.json({ limit_exceeded: false }));
  const onSaveScheduleSettings = vi.fn();
  // For the first row `stored` is `null` and stays so. The second row becomes a record without a
  // delivery, which `readSchedule` takes for completed reports.
  openSchedule(onSaveScheduleSettings, stored && { ...stored, delivery_config: null });
  await page.getByTitle('Monday').first().click();
  await page.getByRole('textbox', { name: /^Time #1/ }).fill('07:00');
  await button('Save').click();
  await vi.waitFor(() => expect(onSaveScheduleSettings).toHaveBeenCalledOnce());
  expect(onSaveScheduleSettings.mock.lastCall?.[0]).toMatchObject({ enabled: isOn });
  // A schedule that is on closes the dialog after saving. One that is off keeps it open, so that
  // the user sees that the view won't run.
  if (isOn) await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  else await expect.element(page.getByText(/this view won’t run by itself/)).toBeVisible();
});

test('at the limit of schedules, one can be prepared but not switched on', async () => {
  // The question about the limit is recognized by the end of its address, `schedule-report-limit`.
  // Other requests get an empty list.
  fakeService((request) =>
    Response.json(request.url.endsWith('limit') ? { limit_exceeded: true } : { items: [] }),
  );
  // Only the first call is refused. Later calls return `undefined`, which counts as success.
  const onSaveScheduleSettings = vi.fn().mockRejectedValueOnce({ errors: [{ message: 'Busy' }] });
  openSchedule(onSaveScheduleSettings);
  await expect.element(page.getByText(/as many schedules as are allowed/)).toBeVisible();
  await expect.element(page.getByLabelText('Run this view on a schedule')).toBeDisabled();
  // The dialog has got the focus from the popup that was shown during loading.
  await expect.element(page.getByRole('dialog')).toHaveFocus();
  // The empty form is stopped by its own checks, so the callback isn't called and its one refusal
  // is still left for the next save.
  await button('Save').click();
  await expect.element(page.getByText('Choose at least one day.')).toBeVisible();
  await page.getByTitle('Monday').first().click();
  await page.getByRole('textbox', { name: /^Time #1/ }).fill('07:00');
  await button('Save').click();
  // The service has refused the schedule with the message "Busy". The user's entries stay.
  await expect.element(page.getByText('Busy')).toBeVisible();
  // Nothing is typed again before this save. It can only succeed if the day and the time outlived
  // the refusal.
  await button('Save').click();
  await expect.element(page.getByText(/this view won’t run by itself/)).toBeVisible();
  expect(onSaveScheduleSettings.mock.lastCall?.[0]).toMatchObject({
    enabled: false,
    days: ['MONDAY'],
    times: ['07:00', null, null, null, null],
    expiration_type: 'EXPIRABLE',
  });
});

test('a delivery policy that is no longer active is told of, and goes with the next save', async () => {
  // The stored policy has id 9, while the only one available has id 1. That difference is what
  // makes the stored one inactive.
  const requests = fakeService((request) =>
    Response.json(
      request.url.endsWith('/lists')
        ? { items: [] }
        : {
            enabled: true,
            delivery_policy: { id: 9, name: 'Old' },
            copies_number: 1,
            available_delivery_policies: [{ id: 1, name: 'New' }],
            eligible_payroll_types_list: { id: 4, name: 'Bonus' },
            priority: null,
          },
    ),
  );
  const onSetIsDeliverWithPayrollEnabled = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <DeliverWithPayrollPopupContainer
        {...VIEW}
        onSetIsDeliverWithPayrollEnabled={onSetIsDeliverWithPayrollEnabled}
        onReadView={async () => {}}
      />
    ),
  });
  await expect
    .element(page.getByText(/The delivery policy “Old” is no longer active/))
    .toBeVisible();
  await page.getByRole('combobox', { name: 'Copies' }).selectOptions('2');
  await button('Save').click();
  await vi.waitFor(() => expect(onSetIsDeliverWithPayrollEnabled).toHaveBeenCalledWith(true));
  // The inactive policy is sent as an empty object, and so is the list that was never chosen. The
  // missing priority becomes 0, and the chosen list is reduced to its id.
  expect(await requests.at(-1)?.json()).toEqual({
    enabled: true,
    priority: 0,
    copies_number: 2,
    delivery_policy: {},
    eligible_pay_period_profiles_list: {},
    eligible_payroll_types_list: { id: 4 },
  });
});

test('lists are made and changed by those who may, the others can only look', async () => {
  // What a user may do is told by the links in an answer: `create` and `edit` are there only for
  // those who may use them.
  const mayLook = { self: '/1' };
  const mayChange = { ...mayLook, create: '/', edit: '/1' };
  fakeService(({ url }) => {
    // Gives the right to change to the lists of pay period profiles only, so one popup shows both
    // cases.
    const _links = url.includes('pay-period-profiles') ? mayChange : mayLook;
    const items = [{ id: 1, name: 'Monthly', num_items: 2, _links }];
    return Response.json(url.endsWith('/lists') ? { items, _links } : { enabled: true });
  });
  ViewPopupService.showPopup({
    componentElement: (
      <DeliverWithPayrollPopupContainer
        {...VIEW}
        onSetIsDeliverWithPayrollEnabled={vi.fn()}
        onReadView={async () => {}}
      />
    ),
  });
  const browse = page.getByRole('button', { name: /browse/i });
  const menu = page.getByRole('button', { name: /^Actions .*Monthly/ });
  await browse.nth(-2).click();
  await expect.element(menu).toBeVisible();
  await expect.element(button('Create new')).toBeVisible();
  // The first list has to be closed before the second opens, or its menu would still be found by
  // the checks below.
  await userEvent.keyboard('{Escape}');
  await expect.element(menu).not.toBeInTheDocument();
  await browse.last().click();
  // Waits until the list is shown. `query()` looks just once, so the two checks for `null` would
  // pass too early while the list was still loading.
  await expect.element(button('Monthly')).toBeVisible();
  expect(menu.query()).toBeNull();
  expect(button('Create new').query()).toBeNull();
});

test('a list that can’t be loaded isn’t taken for an empty one', async () => {
  // Read anew at each request, so switching it lets the next attempt succeed without another fake.
  let isUp = false;
  fakeService(() =>
    isUp
      ? Response.json({
          name: 'Monthly',
          available: [],
          selected: [{ id: 2, display_name: 'Hugo' }],
        })
      : new Response('', { status: 500 }),
  );
  ViewPopupService.showPopup({
    componentElement: (
      <DeliverWithPayrollItemContainer
        type="PAYROLL_TYPES_LIST"
        mode="EDIT"
        id={2}
        onUpdateList={() => {}}
      />
    ),
  });
  await expect.element(button('Try again')).toBeVisible();
  // With "Apply" on show, a user could store an empty selection over a list that merely failed to
  // load.
  expect(button('Apply').query()).toBeNull();
  isUp = true;
  await button('Try again').click();
  await expect.element(page.getByText('Hugo').first()).toBeVisible();
  // Nothing has been edited, so Escape is enough to close the popup.
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(page.getByRole('dialog').query()).toBeNull());
});

test('the first list of a company can be made', async () => {
  const onUpdateList = vi.fn();
  // The empty answer holds neither available nor selected entries, as for a company that has no
  // list yet. The form has to cope with that.
  const requests = fakeService(() => Response.json({}));
  ViewPopupService.showPopup({
    componentElement: (
      <DeliverWithPayrollItemContainer
        type="PAY_PERIOD_PROFILES_LIST"
        mode="CREATE"
        onUpdateList={onUpdateList}
      />
    ),
  });
  await page.getByRole('textbox', { name: /^List name/ }).fill('Monthly');
  await button('Apply').click();
  await vi.waitFor(() => expect(onUpdateList).toHaveBeenCalledOnce());
  const written = requests.filter(({ method }) => method === 'POST');
  // Expects exactly one POST, to the address of the lists as a whole, since a new list has no id.
  // The pattern leaves open what comes before `/ui`.
  expect(written.map(({ url }) => new URL(url).pathname)).toEqual([
    expect.stringMatching(/\/ui\/pay-period-profiles\/lists$/),
  ]);
});
