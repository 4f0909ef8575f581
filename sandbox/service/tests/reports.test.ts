/*
 * Checks reports as a browser uses them: views are opened, saved, shared and deleted, reports run
 * with changed settings, and an export is followed to its file. A run starts from the user's
 * default view, over which a test lays its own fields, filters or parameters. Rows are recognised
 * by their row_id, in which parts such as the employee, the payroll or the day are joined by
 * hyphens. Tests move the clock, change views and plant faults without undoing it, so they rely on
 * the reset before each test.
 */
import { Temporal } from 'temporal-polyfill';
import { beforeEach, expect, test, vi } from 'vitest';
import type {
  ReportSettingsResponse,
  SavedReportSetting,
} from '../../../ui/platform/services/reports/reportViewRecords';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
// Returning the promise makes Vitest wait until the reset is done.
beforeEach(() => callSandbox('POST', 'reset'));

const KEYS = [
  'PEOPLE',
  'DETAILED_HOURS',
  'TIME_OFF',
  'PAYROLL_REGISTER',
  'TURNOVER',
  'REPORT_TIME_DOT_BOARD',
  'MONTHLY_HOURS',
  'W2',
  'SUCCESSION',
];
const toPath = (key: string) => `/ui/reports/${key}`;

/**
 * The id -3 stands for whichever view is the user's default. The response has the real id of that
 * view, which tests use to see which one was chosen.
 */
const openView = (browser: TestBrowser, key: string, id = -3): Promise<ReportSettingsResponse> =>
  browser.get(`${toPath(key)}/settings/${id}`);

const listViews = async (browser: TestBrowser, key: string): Promise<SavedReportSetting[]> =>
  (await browser.get(`${toPath(key)}/settings`)).saved_settings;

/** Runs the user's default view of a report, with changed settings. */
async function runReport(browser: TestBrowser, key: string, changes: object = {}) {
  // A change replaces a whole setting of the default view: `selectors: []` removes its parameters,
  // while leaving selectors out keeps them. Just the body is returned, so a refused run shows as
  // missing rows and not as a status.
  const { settings } = await openView(browser, key);
  const path = `${toPath(key)}/execution`;
  return (await browser.call('POST', path, { ...settings, ...changes })).body;
}

test('each report of the library has rows, and views of all kinds', async () => {
  const browser = await TestBrowser.signIn();
  const { categories } = await browser.get('/ui/reports/hub/by-category');
  const known = categories.flatMap(({ reports }: { reports: { report_id: string }[] }) =>
    reports.map(({ report_id }) => report_id),
  );
  // sort works in place, so KEYS is copied: the counts below are read by their position in it.
  expect(known.sort()).toEqual([...KEYS].sort());
  // Without parameters, reports are about all time.
  const counts = await Promise.all(
    KEYS.map(async (key) => (await runReport(browser, key, { selectors: [] })).meta?.total_rows),
  );
  expect(counts.slice(0, 3)).toEqual([120, expect.any(Number), 226]);
  expect(counts[1]).toBeGreaterThan(55_000);
  expect(counts[3]).toBeGreaterThan(5500);
  for (const key of KEYS) {
    const views = await listViews(browser, key);
    const types = new Set(views.map(({ access }) => access.type));
    // The key is in both lists so that a failure names the report.
    expect([key, types.size, views.some(({ locked }) => locked)]).toEqual([key, 5, true]);
    const opened = await Promise.all(views.map(({ id }) => openView(browser, key, id)));
    expect(opened.some(({ settings }) => settings.run_immediately === false)).toBe(true);
    // Each report has one view with a field that the report doesn't offer. Opening it must still
    // work and keep the field.
    const isGone = ({ settings, report }: ReportSettingsResponse) =>
      settings.fields.some((field) => !report.columns?.some(({ name }) => name === field));
    expect(opened.filter(isGone)).toHaveLength(1);
  }
});

test('a view comes back as it was saved, whatever it holds', async () => {
  const browser = await TestBrowser.signIn();
  // The settings include entries like `glow`, `mood` and `nobody_knows`, which must survive saving
  // unchanged, at the top as well as deep inside.
  const settings = {
    ...(await openView(browser, 'PEOPLE')).settings,
    fields: ['Name', 'Pay_Week7', 'Hours'],
    formats: [{ field_name: 'Hours', index: 2, format: { width: 180, glow: { soft: true } } }],
    filters: [{ field_name: 'Job', operator: { name: 'like' }, values: ['crane'], mood: 'calm' }],
    nobody_knows: [1, { deep: 'value' }],
  };
  const sent = { name: 'Cranes', settings, access: { type: 'PERSONAL' }, original_settings_id: -1 };
  const { body: created } = await browser.call('POST', `${toPath('PEOPLE')}/settings`, sent);
  const stored = await openView(browser, 'PEOPLE', created.id);
  expect(stored.settings).toMatchObject(settings);
  const columns = (stored.report.columns ?? []).filter(({ name }) =>
    settings.fields.includes(name),
  );
  // Hours is one field with four parts, so it gives four columns. The report lists columns in its
  // own order: Pay_Week7 comes last here, though the view has it second.
  expect(columns.map(({ name, index }) => `${name} ${index ?? ''}`)).toEqual([
    'Name ',
    'Hours 0',
    'Hours 1',
    'Hours 2',
    'Hours 3',
    'Pay_Week7 ',
  ]);
  // The format was saved for index 2 of Hours. That part is at place 3, after Name and the parts 0
  // and 1.
  expect(columns[3]?.format).toEqual({ width: 180, glow: { soft: true } });

  const path = `${toPath('PEOPLE')}/settings`;
  // A default set this way belongs to one user. The other one still gets -1, and the personal view
  // answers 404 to them.
  await browser.call('POST', `${path}/default`, { id: created.id, default: true });
  expect((await openView(browser, 'PEOPLE')).id).toBe(created.id);
  const other = await TestBrowser.signIn(1002);
  expect((await openView(other, 'PEOPLE')).id).toBe(-1);
  expect((await other.call('GET', `${path}/${created.id}`)).status).toBe(404);

  // When the default view is deleted, the user falls back to the view -1.
  await browser.call('DELETE', `${path}/${created.id}`);
  expect((await openView(browser, 'PEOPLE')).id).toBe(-1);
});

test('payroll finds those without a bank account, by their departments', async () => {
  const browser = await TestBrowser.signIn();
  const views = await listViews(browser, 'PEOPLE');
  // If no view had this name, undefined would make openView use its own default id and open
  // another view. The check for exactly three accounts would then have to notice it.
  const id = views.find(({ name }) => name === 'Without a bank account')?.id;
  const { settings } = await openView(browser, 'PEOPLE', id);
  const fields = ['BankAccount', 'Department'];
  // The fields are replaced but the view's filters stay, so the rows are still those that the view
  // selects.
  const { body } = await runReport(browser, 'PEOPLE', { ...settings, fields });
  const rows: string[][] = body.rows.map(({ values }: { values: string[] }) => values);
  expect(rows.map(([account]) => account)).toEqual(['No', 'No', 'No']);
  expect(rows.every(([, department]) => department)).toBe(true);
});

test('a column reads as its own settings say', async () => {
  const browser = await TestBrowser.signIn();
  const { metadata } = await browser.get(`${toPath('PEOPLE')}/field/Job/settings`);
  expect(metadata.options).toHaveLength(2);
  const readJob = async (settings?: object) => {
    // Without an argument this stays undefined, which must read the same as `number: false`.
    const column_settings = settings && [{ field_name: 'Job', settings }];
    const { body } = await runReport(browser, 'PEOPLE', { fields: ['Job'], column_settings });
    return body.rows[0].values[0];
  };
  const job = await readJob();
  expect(await readJob({ number: true })).toBe(`${job} · HV-0001`);
  expect(await readJob({ number: false })).toBe(job);
});

test('only support sees how a report runs', async () => {
  const path = `${toPath('PEOPLE')}/debug/queries?settingsId=111`;
  const [first] = await (await TestBrowser.signIn(1122)).get(path);
  expect(first.sql).toContain('ORDER BY "Employer", "Name"');
  // The refusal is a 400, the same status that a forbidden change of a view has below.
  const { status } = await (await TestBrowser.signIn()).call('GET', path);
  expect(status).toBe(400);
});

test('views are changed by those who may, unless they are locked', async () => {
  const administrator = await TestBrowser.signIn();
  // Opens a view and sends it back with a single field. The changes come last in the body, so
  // `locked` goes beside the settings and not into them.
  const change = async (browser: TestBrowser, id: number, changes: object) => {
    const { settings, name } = await openView(browser, 'TURNOVER', id);
    const body = { name, settings: { ...settings, fields: ['Year'] }, ...changes };
    return (await browser.call('PUT', `${toPath('TURNOVER')}/settings/${id}`, body)).status;
  };
  const views = await listViews(administrator, 'TURNOVER');
  const locked = views.find((view) => view.locked)?.id ?? 0;
  // The view -1 can't be changed even by an administrator.
  expect(await change(administrator, -1, {})).toBe(400);
  expect(await change(administrator, locked, {})).toBe(400);
  // One request may both unlock a view and change it. It has to come before the last check, which
  // then shows that user 1003 is refused without any lock.
  expect(await change(administrator, locked, { locked: false })).toBe(200);
  expect(await change(await TestBrowser.signIn(1003), locked, {})).toBe(400);
});

test('a view that comes back under its translated name keeps its own', async () => {
  const browser = await TestBrowser.signIn();
  // Sends the new name under a German header, then reads it back without one. The answer to the
  // change has the sent name in both cases, so only the second reading shows what was stored.
  const rename = async (find: string, name: string) => {
    const view = (await listViews(browser, 'PEOPLE')).find((stored) => stored.name === find);
    const path = `${toPath('PEOPLE')}/settings/${view?.id}`;
    const german = { 'Accept-Language': 'de-DE' };
    expect((await browser.call('PUT', path, { name }, german)).body.name).toBe(name);
    return (await openView(browser, 'PEOPLE', view?.id)).name;
  };
  // This name is the German translation of "As audited", so the stored one is kept, and the next
  // call can still find the view by it. The other name is no translation and is stored.
  expect(await rename('As audited', 'Geprüfter Stand')).toBe('As audited');
  expect(await rename('As audited', 'Geprüft')).toBe('Geprüft');
});

test('the company has one default view, and a locked one can’t be deleted', async () => {
  const administrator = await TestBrowser.signIn();
  const views = `${toPath('TIME_OFF')}/settings`;
  const make = async (name: string, more: object) => {
    const { settings } = await openView(administrator, 'TIME_OFF');
    const access = { type: 'COMPANY_DEFAULT' };
    const { body } = await administrator.call('POST', views, { name, settings, access, ...more });
    return body.id;
  };
  const first = await make('First', { locked: true });
  // The second default turns the first one into an ordinary company view. The lock prevents
  // deletion but not this step.
  const second = await make('Second', { schedule: { enabled: true } });
  expect((await administrator.call('DELETE', `${views}/${first}`)).status).toBe(400);
  const types = new Map(
    (await listViews(administrator, 'TIME_OFF')).map(({ id, access }) => [id, access.type]),
  );
  expect([-1, first, second].map((id) => types.get(id))).toEqual([
    'SYSTEM',
    'COMPANY',
    'COMPANY_DEFAULT',
  ]);
  // A shared view's schedule is disabled, since other users could neither see nor end it.
  expect(await openView(await TestBrowser.signIn(1003), 'TIME_OFF')).toMatchObject({
    id: second,
    schedule: { enabled: false },
  });
});

test('parameters choose the rows, and who manages nobody sees only their own', async () => {
  const browser = await TestBrowser.signIn();
  const count = async (parameters: object, who = browser) => {
    const selectors = [{ name: 'Period', type: 'Date', parameters }];
    return (await runReport(who, 'DETAILED_HOURS', { selectors })).meta.total_rows;
  };
  // January 6 is a Wednesday, so the week before runs from Monday, December 28, to Sunday, January
  // 3.
  await callSandbox('POST', 'clock', { now: '2027-01-06T12:00Z' });
  const lastWeek = await count({ RangeType: '1', CalendarType: '3' });
  const sameDays = { RangeType: '2', FromDate: '2026-12-28', ToDate: '2027-01-03' };
  expect(lastWeek).toBeGreaterThan(400);
  // The same week is asked for by fixed dates and by a number of weeks, and must have as many rows
  // each time.
  expect(await count(sameDays)).toBe(lastWeek);
  expect(await count({ RangeType: '1', CalendarType: '45', CalendarNWeeks: '1' })).toBe(lastWeek);
  // Wednesday's hours are missing, since the employee forgot to clock out.
  expect(await count(sameDays, await TestBrowser.signIn(1003))).toBe(4);
  // These parameters lie beside the selectors and not in one, so the period of the default view
  // still applies.
  const own = { parameters: { AccountId: '1004' } };
  expect((await runReport(browser, 'DETAILED_HOURS', own)).meta.total_rows).toBeLessThan(600);
});

test('the service finds the days by its own clock, whatever dates come along', async () => {
  const browser = await TestBrowser.signIn();
  // In New York, where the user works, it is still January 31.
  await callSandbox('POST', 'clock', { now: '2027-02-01T04:00Z' });
  const findDays = async (parameters: object) => {
    // These dates are sent with each case, which overrides only what it names. The service must
    // ignore the rest, or the days found would be those of 2020.
    const wrong = { FromDate: '2020-01-01', ToDate: '2020-01-02', PayPeriodDateFrom: '2020-01-01' };
    const selectors = [{ name: 'Period', type: 'Date', parameters: { ...wrong, ...parameters } }];
    // Sorting in both directions brings the first and the last day to the top row, so one row is
    // enough. The last ten characters of its key are the day; without rows the result is
    // undefined.
    const findDay = async (is_descending: boolean) => {
      const orders = [{ field_name: 'Day', is_descending }];
      const { body } = await runReport(browser, 'DETAILED_HOURS', { selectors, orders });
      return body.rows[0]?.row_id.slice(-10);
    };
    return [await findDay(false), await findDay(true)];
  };
  const payPeriod = { RangeType: '3', PayPeriodProfile: '-3' };
  const count = { RangeType: '1', CalendarNMonths: '1' };
  // Expected are the first and last days that have rows, not the limits of the range. With Today
  // as January 31, `AddDays(Today, -3)` is January 28, while the UTC date, February 1, would give
  // the 29th. The range ends on the 31st, a Sunday, but the last row is from the 30th. A single
  // date finds its whole pay period: December 3 leads to November 23 and December 5.
  for (const [parameters, first, last] of [
    [{ ...payPeriod, PayPeriodType: '1' }, '2027-01-18', '2027-01-30'],
    [{ ...payPeriod, PayPeriodType: '4', PayPeriodDate: '2026-12-03' }, '2026-11-23', '2026-12-05'],
    [{ ...payPeriod, PayPeriodProfile: '3' }, undefined, undefined],
    [
      { ...count, CalendarType: '42', CalendarNMonthsIncludeCurrent: '1' },
      '2027-01-01',
      '2027-01-30',
    ],
    [{ RangeType: '4', ExpFrom: 'AddDays(Today, -3)', ExpTo: 'Today' }, '2027-01-28', '2027-01-30'],
    [{ RangeType: '5', ToSingleDate: '2027-01-05' }, '2027-01-05', '2027-01-05'],
  ] as const) {
    expect([parameters, await findDays(parameters)]).toEqual([parameters, [first, last]]);
  }
});

test('months are those of the calendar on the day of the run', async () => {
  const browser = await TestBrowser.signIn();
  // Counting back from the 31st must also reach November, which has no such day.
  await callSandbox('POST', 'clock', { now: '2027-01-31T12:00Z' });
  const findMonths = async (parameters?: object) => {
    const selectors = parameters && [{ name: 'Months', type: 'SavableMonth', parameters }];
    const orders = [{ field_name: 'Month', is_descending: false }];
    // The months are gathered from one page, so it must be large enough for the rows of all of
    // them.
    const page = { number: 0, size: 500 };
    // An undefined `selectors` would still overwrite those of the view when spread, so the key is
    // added only if there are parameters.
    const changes = { orders, page, ...(selectors && { selectors }) };
    const { body } = await runReport(browser, 'MONTHLY_HOURS', changes);
    return [
      ...new Set(
        body.rows.map(({ row_id }: { row_id: string }) => row_id.split('-').slice(1, 3).join('-')),
      ),
    ];
  };
  expect(await findMonths()).toEqual(['2026-12']);
  const last = { monthType: '1', rangeType: '-2', calendarNMonths: '2' };
  expect(await findMonths(last)).toEqual(['2026-11', '2026-12']);
  // The current month counts as one of the two, so January comes in and November drops out.
  expect(await findMonths({ ...last, calendarNMonthsIncludeCurrent: '1' })).toEqual([
    '2026-12',
    '2027-01',
  ]);
  expect(await findMonths({ monthType: '0', selectedMonth: '2026-02-28' })).toEqual(['2026-02']);
  const range = { monthType: '2', from: '2026-03-01', to: '2026-04-30' };
  expect(await findMonths(range)).toEqual(['2026-03', '2026-04']);
});

test('a payroll that is found in the lookup has its own rows', async () => {
  const browser = await TestBrowser.signIn();
  // The lookup lists the newest payroll first, which the comparison of ids below confirms.
  const [last, before] = (await browser.get('/ui/lookup/payrolls')).items;
  const listPaydays = async (parameters: object) => {
    const selectors = [{ name: 'Period', type: 'PayrollDate', parameters }];
    const orders = [{ field_name: 'PaidOn', is_descending: true }];
    const { body, meta } = await runReport(browser, 'PAYROLL_REGISTER', { selectors, orders });
    return [body.rows[0].row_id.split('-')[1], meta.total_rows];
  };
  // With -3, the payroll comes from PayrollLookup, whereas -1 finds the newest one.
  const one = { RangeType: '10', PayrollId: '-3', PayrollLookup: String(before.id) };
  const [newest, count] = await listPaydays({ RangeType: '10', PayrollId: '-1' });
  const [found, others] = await listPaydays(one);
  expect([newest, found]).toEqual([String(last.id), String(before.id)]);
  // Both payrolls together must have exactly the sum of their rows, with the newer one on top as
  // paydays descend.
  const both = { RangeType: '11', Payrolls: `${last.id},${before.id}` };
  expect(await listPaydays(both)).toEqual([newest, count + others]);
});

test('requests for time off are approved all together or not at all', async () => {
  const browser = await TestBrowser.signIn();
  const filters = [{ field_name: 'Status', operator: { name: '=' }, values: ['Pending'] }];
  const listOpen = async () =>
    (await runReport(browser, 'TIME_OFF', { filters })).body.rows.map(
      ({ row_id }: { row_id: string }) => row_id,
    );
  const approve = async (...requests: string[]) =>
    (await browser.call('POST', '/ui/time/off/approvals', { requests })).status;
  const [first, second, ...others] = await listOpen();
  expect(await approve(first)).toBe(200);
  // The first request is no longer pending, so the pair is refused, and the second must stay open
  // although it could be approved alone.
  expect(await approve(first, second)).toBe(400);
  expect(await listOpen()).toEqual([second, ...others]);

  // The user requests a day off, 200 days from now. Users can't approve their own requests.
  const day = Temporal.Now.plainDateISO().add({ days: 200 });
  // dayOfWeek runs from 1 for Monday to 7 for Sunday, so this goes back to the Monday of that
  // week: from a Thursday by 4 - 1 = 3 days. The request therefore never falls on a weekend.
  const from = String(day.subtract({ days: day.dayOfWeek - 1 }));
  const wanted = { kind: 'VACATION', from, to: from };
  expect((await browser.call('POST', '/ui/time/off', wanted)).status).toBe(200);
  const own = (await listOpen()).find((key: string) => key.startsWith('1001-'));
  expect(await approve(second, own)).toBe(400);
  expect(await listOpen()).toEqual(expect.arrayContaining([second, own]));

  // The task counts the requests that the user can approve, and goes with the last of them.
  const readTask = async () =>
    (await browser.get('/ui/todo/todoList')).items.find(
      ({ action }: { action?: { url: string } }) => action?.url === 'team/timeOffRequests',
    )?.title;
  // Still open are the second request, the others and the user's own. The own one isn't counted,
  // hence the length plus one.
  expect(await readTask()).toBe(`${others.length + 1} requests for time off`);
  expect(await approve(second, ...others)).toBe(200);
  // The user's own request is still pending, but it doesn't keep the task alive.
  expect(await readTask()).toBeUndefined();
});

test('an export is a job, whose file has all rows of the view', async () => {
  const browser = await TestBrowser.signIn();
  const { settings } = await openView(browser, 'PEOPLE');
  const path = `${toPath('PEOPLE')}/export`;
  const started = await browser.call('POST', path, { ...settings, name: 'Everybody' });
  expect([started.status, started.headers.location]).toEqual([202, expect.any(String)]);
  const job = started.headers.location ?? '';
  // This is asked right after the start and expects the job to be unfinished, so a job that ended
  // at once would fail here.
  expect((await browser.get(job)).status).toBe('running');
  await vi.waitFor(async () => expect((await browser.get(job)).status).toBe('done'), 3000);
  const { download } = await browser.get(`${job}/data?export_type=CSV&use_unicode=1`);
  // trim takes off a line break at the end, which would otherwise count as one more, empty line.
  const lines = (await (await fetch(download)).text()).trim().split('\r\n');
  // A line with the headers, one for each employee, and one with the totals.
  expect(lines).toHaveLength(122);
  expect(lines[1]).toContain('"Amélie Novak"');
  const printed = await browser.get(`${job}/print/data?export_type=Html&show_header=1`);
  const page = await (await fetch(printed.download)).text();
  expect(page).toContain('<h1>Everybody</h1>');
  expect(page).not.toContain('<img');
});

test('a fault tells by a header whether to try again later', async () => {
  const browser = await TestBrowser.signIn();
  const path = `${toPath('PEOPLE')}/execution`;
  const headers = { 'x-retry-type': 'schedule' };
  // The fault is matched with /ta/rest before the path, a part that isn't in the path given to
  // browser.call. The empty body is enough, because the planted answer takes the place of a run.
  await callSandbox('POST', 'faults', [{ match: `POST /ta/rest${path}`, status: 400, headers }]);
  const answer = await browser.call('POST', path, {});
  expect([answer.status, answer.headers['x-retry-type']]).toEqual([400, 'schedule']);
});

test('any page of 60,000 rows comes at once', async () => {
  const browser = await TestBrowser.signIn();
  const orders = [{ field_name: 'Person' }, { field_name: 'Day', is_descending: true }];
  const openPage = (number: number) =>
    runReport(browser, 'DETAILED_HOURS', { orders, selectors: [], page: { number, size: 100 } });
  // Loads a page before the time is taken, so that work done just once isn't measured.
  await openPage(0);
  const start = performance.now();
  // With 100 rows to a page, page 500 begins after 50,000 rows, deep in the report. The time
  // covers two requests, as runReport opens the default view before it runs the report.
  const { body } = await openPage(500);
  // An idle machine needs less than a tenth of this time.
  expect(performance.now() - start).toBeLessThan(1500);
  expect(body.rows).toHaveLength(100);
});
