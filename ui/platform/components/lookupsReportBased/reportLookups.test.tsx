/*
 * Tests the report-based lookups in a browser page, from the user's typing and ticking to the
 * value that the owner receives. `serve` answers the requests, while `One` and `Many` hold a
 * lookup's value in state, as an owner does, and pass each change on to the shared `onChange`
 * mock. The locators and the replaceable loader `reportLookupSlot.load` are shared too, so the
 * loader is set anew before each test. Validation and the paths of the requests are checked
 * without drawing a field.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeLookupReport } from '../../reportsFramework/report/fakeLookupReport';
import LookupReport from '../../reportsFramework/report/ReportBasedLookupEntry';
import { ERROR_CODE } from '../LibraryConstants';
import { setUpPopupPage } from '../popups/fakePage';
import {
  createEmployeeSingleSelectReportLookup,
  EmployeeMultiSelectReportLookup,
  EmployeeSingleSelectReportLookup,
} from './catalog/EmployeeReportLookups';
import { ProfileSingleSelectLookup } from './catalog/ProfileSingleSelectLookup';
import { createDataProvider, type ReportLookupKind } from './catalog/ReportLookupKind';
import { reportLookupKinds } from './catalog/reportLookupKinds';
import { reportLookupSlot } from './LookupReportOnDemand';
import { MultiSelectReportLookupControl } from './multiSelect/MultiSelectReportLookup';

/**
 * Rows of the report, each with a key and a name. Their order matters: `serve` leaves the first
 * one out of the suggestions, so Ann can be chosen only in the report.
 */
const PEOPLE = [
  ['1', 'Ann'],
  ['2', 'Bea'],
  ['3', 'Carl'],
] as const;
/**
 * Gives the record that an owner holds for a row. The key becomes a number: ['2', 'Bea'] turns
 * into { account_id: 2, display_name: 'Bea' }.
 */
const toRecord = ([id, display_name]: readonly [string, string]) => ({
  account_id: Number(id),
  display_name,
});
const ANN = toRecord(PEOPLE[0]);
/**
 * A locator searches the page when it is used, so these can be made before anything is drawn.
 */
const field = page.getByRole('combobox');
const dialog = page.getByRole('dialog');
const onChange = vi.fn();

setUpPopupPage();
beforeEach(() => {
  vi.clearAllMocks();
  // The company id comes back in expected paths such as /v2/companies/42/lookup/vehicles.
  User.set({ account_id: 7, company: { id: 42 } });
  // Some tests assign another loader. Restoring mocks doesn't undo a plain assignment, so it is
  // done here.
  reportLookupSlot.load = async () => ({ default: LookupReport });
});
afterEach(() => vi.restoreAllMocks());

/**
 * Starts the fake report and returns what it offers, such as the list of `requests`. A test can
 * pass its own `answer` for the requests that it cares about.
 */
const serve = (answer?: (request: Request) => Response | undefined) =>
  fakeLookupReport({
    rows: PEOPLE,
    // The test's own answer goes first, then the suggestions for employees, which are Bea and
    // Carl. With undefined, the request is left to the fake report itself.
    answer: (request) =>
      answer?.(request) ??
      (request.url.includes('/ui/lookup/employees')
        ? Response.json({ employees: PEOPLE.slice(1).map(toRecord), _total_count: 2 })
        : undefined),
  });

/**
 * An owner of a lookup for one record. The `value` given to it is only the initial state; after
 * that, the lookup's own changes decide.
 */
function One({ value: first }: { value?: object }) {
  const [value, setValue] = useState<object | null | undefined>(first);
  return (
    <EmployeeSingleSelectReportLookup
      label="Mentor"
      name="mentor"
      value={value}
      onChange={(next, name) => {
        onChange(next, name);
        setValue(next);
      }}
    />
  );
}

test('one record comes from the suggestions, or from the first row that is ticked', async () => {
  serve();
  await render(<One value={ANN} />);
  await expect.element(field).toHaveValue('Ann');
  await userEvent.fill(field, 'b');
  await userEvent.click(page.getByRole('option', { name: 'Bea' }));
  expect(onChange).toHaveBeenLastCalledWith(toRecord(PEOPLE[1]), 'mentor');

  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  // The choice made from the suggestions has to be ticked in the report as well, although the
  // record's key is the number 2 and the row's is the text '2'.
  await expect.element(dialog.getByRole('radio', { name: 'Bea' })).toBeChecked();
  // Ticking a row is enough here: the popup closes without an Apply button.
  await userEvent.click(dialog.getByRole('radio', { name: 'Ann' }));
  await expect.element(dialog).not.toBeInTheDocument();
  await expect.element(field).toHaveValue('Ann');
  await userEvent.click(page.getByRole('button', { name: /clear/i }));
  // The first call, for Bea, was checked above. Exactly two may follow, so closing the popup must
  // not report a change of its own.
  expect(onChange.mock.calls.slice(1)).toEqual([
    [ANN, 'mentor'],
    [null, 'mentor'],
  ]);
});

/**
 * An owner of a lookup for many records. Its value is either a list of records or a string, the id
 * of a stored set.
 */
function Many({ value: first }: { value?: object[] | string }) {
  const [value, setValue] = useState<object[] | string | null | undefined>(first);
  return (
    <EmployeeMultiSelectReportLookup
      label="People"
      isSelectAllPagesAllowed
      value={value}
      onChange={(next) => {
        onChange(next);
        setValue(next);
      }}
    />
  );
}

/**
 * Selects all rows through the popup; the 3 in the button's text is the number of `PEOPLE`. It
 * returns right after the click on Apply, so callers wait for the outcome themselves.
 */
async function chooseAll() {
  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  await userEvent.click(dialog.getByRole('button', { name: 'Select rows' }));
  await userEvent.click(page.getByText('Select all pages (3)'));
  await userEvent.click(dialog.getByRole('button', { name: 'Apply' }));
}

test('all rows are one reference, which any other choice replaces', async () => {
  serve();
  await render(<Many />);
  await chooseAll();
  await expect.element(field).toHaveValue('3 employees');
  // The owner gets the id of a stored set, the string '9', in place of three records.
  expect(onChange.mock.calls).toEqual([['9']]);
  // Applying the popup without a change keeps the selection.
  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  await userEvent.click(dialog.getByRole('button', { name: 'Apply' }));
  await expect.element(dialog).not.toBeInTheDocument();
  await expect.element(field).toHaveValue('3 employees');
  // This is still the call from `chooseAll`: applying the same set again reports nothing.
  expect(onChange).toHaveBeenCalledOnce();

  await userEvent.fill(field, 'b');
  await expect.element(field).toHaveValue('b');
  await userEvent.click(page.getByRole('option', { name: 'Bea' }));
  await expect.element(field).toHaveValue('Bea');
  // The suggestion takes the place of the whole set and isn't added to it, so the value goes from
  // '9' to a list with Bea alone.
  expect(onChange).toHaveBeenLastCalledWith([toRecord(PEOPLE[1])]);
  await chooseAll();
  await userEvent.click(page.getByRole('button', { name: /clear/i }));
  await expect.element(field).toHaveValue('');
  expect(onChange).toHaveBeenLastCalledWith(null);
});

test('all rows are named also where nobody knows their number any more', async () => {
  serve();
  // The id comes from the owner and wasn't chosen in this lookup, so there is no count to show and
  // the field says 'All' where it said '3 employees' before.
  await render(<Many value="9" />);
  await expect.element(field).toHaveValue('All');
  await userEvent.click(page.getByRole('button', { name: /clear/i }));
  expect(onChange).toHaveBeenLastCalledWith(null);
});

test('when all rows can’t be had, the popup says why and keeps the ticks', async () => {
  // The answer below reads this variable at each request, so the test can end the failure midway.
  let isDown = true;
  // Only addresses that end in /keys fail. The rows still arrive, so the popup has ticks to keep.
  serve(({ url }) =>
    isDown && url.endsWith('/keys')
      ? Response.json({ errors: [{ message: 'Too many rows' }] }, { status: 400 })
      : undefined,
  );
  await render(<Many value={[ANN]} />);
  await chooseAll();
  await expect.element(dialog.getByText('Too many rows')).toBeVisible();
  // `elements()` reads the page once, without retrying, so this has to come after the wait for the
  // message.
  for (const box of dialog.getByRole('checkbox').elements()) expect(box).toBeChecked();
  expect(onChange).not.toHaveBeenCalled();
  isDown = false;
  // The ticks were kept, so a second Apply is enough to get all rows.
  await userEvent.click(dialog.getByRole('button', { name: 'Apply' }));
  await expect.element(field).toHaveValue('3 employees');
});

test('Apply waits until the report is there', async () => {
  // The test itself decides when the code of the report arrives, and can look at the popup before
  // that.
  const { promise, resolve } = Promise.withResolvers<{ default: typeof LookupReport }>();
  reportLookupSlot.load = () => promise;
  serve();
  await render(<Many value={[ANN]} />);
  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  const apply = dialog.getByRole('button', { name: 'Apply' });
  await expect.element(apply).toBeDisabled();
  resolve({ default: LookupReport });
  await userEvent.click(apply);
  // Unlike a stored set, a list is reported even if nothing was changed. The brackets are the
  // calls, the arguments of the one call, and the list with Ann.
  expect(onChange.mock.calls).toEqual([[[ANN]]]);
});

test('the popup’s report opens with the parameters that its owner gives', async () => {
  // This report only prints the filters it receives, which makes them readable as text in the
  // popup.
  reportLookupSlot.load = async () => ({
    default: ({ initialReportGlobalFilters }) => JSON.stringify(initialReportGlobalFilters),
  });
  await render(
    <EmployeeMultiSelectReportLookup
      label="People"
      isOpenOnMount
      initialReportGlobalFilters={['Period', { days: 7 }]}
    />,
  );
  await expect.element(dialog.getByText('["Period",{"days":7}]')).toBeVisible();
});

test('a report whose code didn’t come can be tried again', async () => {
  // Keeps the expected failure out of the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  reportLookupSlot.load = () => Promise.reject(new Error('offline'));
  serve();
  await render(<One />);
  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  await expect.element(dialog.getByText('Something went wrong.')).toBeVisible();
  // The loader is replaced before the click, so the retry succeeds only if it calls `load` again
  // and doesn't reuse the rejected promise.
  reportLookupSlot.load = async () => ({ default: LookupReport });
  await userEvent.click(dialog.getByRole('button', { name: 'Try again' }));
  await expect.element(dialog.getByRole('radio', { name: 'Ann' })).toBeVisible();
});

// An empty list counts as nothing selected, just like null. The id of a stored set is a selection,
// and so is an option whose value is 0, which a plain truth test would miss.
test.each([
  [[], [ERROR_CODE.REQUIRED]],
  [null, [ERROR_CODE.REQUIRED]],
  ['9', null],
  [[{ name: 'Ann', value: 0 }], null],
])('a required field that holds %j has the errors %j', (value, errors) => {
  const props = { isRequired: true };
  expect(MultiSelectReportLookupControl.validate({ value, props })).toEqual(errors);
  // A disabled field has no errors, whatever it holds, even if it is required.
  const disabled = { ...props, isDisabled: true };
  expect(MultiSelectReportLookupControl.validate({ value, props: disabled })).toBeNull();
});

/** The decoded paths and queries of the requests, without the "/ta/rest" at their beginning. */
const readRequests = (requests: Request[]) =>
  requests.map(({ url }) => decodeURIComponent(url.split('/ta/rest')[1] ?? ''));

// Each row holds a lookup, the filter of its owner, the parameters expected for the report, and
// the path expected for the suggestions. The two sides may differ: `isIncludeAll` reaches only the
// suggestions and `maxStartDate` only the report, while `color`, which employees don't know,
// reaches neither. A meaning can also be turned round: `hired: true` becomes `NonHired: '0'`.
test.each<[keyof typeof reportLookupKinds, object, object, string]>([
  [
    'employees',
    { isIncludeAll: false, terminated: false, color: 1 },
    { Terminated: '0' },
    '/ui/lookup/employees?q=a&b&include_all=false&status.terminated=false',
  ],
  [
    'applicants',
    { hired: true, searchMode: 'ALL' },
    { NonHired: '0' },
    '/ui/recruitment/lookup/applicants?q=a&b&search-mode=ALL&hired=true',
  ],
  [
    'payPeriods',
    { payPeriodProfileId: 7, payPeriodLocked: true, maxStartDate: '2027-03-01' },
    { PayPeridProfileId: 7, PayPeriodLocked: true, MaxStartDate: '2027-03-01' },
    '/ui/lookup/pay-periods-all?q=a&b&locked=1&pay_period_profile_id=7',
  ],
  [
    'costCenterJobs',
    { account_id: 5, ein_id: 2, applicant_tracking_only: false },
    { CompanyEIN: 2, ApplicantTrackingOnly: '0' },
    '/ui/lookup/cost-center/jobs-list?account_id=5&ein_id=2&applicant_tracking_only=false&q=a&b&page=1&size=4&sort=display_name',
  ],
  [
    'jobRequisitions',
    { showOnlyOpened: false, externalJobView: false },
    { ShowOnlyOpened: '1' },
    '/ui/recruitment/applicants/job-requisitions?q=a&b&external_job_view=false',
  ],
  ['vehicles', {}, {}, '/v2/companies/42/lookup/vehicles?q=a&b'],
])('%s are narrowed by %j: the report by %j', async (name, filter, params, path) => {
  // Every request gets an empty object, since only its address matters here.
  const requests: Request[] = serve(() => Response.json({})).requests;
  const kind: ReportLookupKind = reportLookupKinds[name];
  const provider = createDataProvider(kind);
  expect(provider.getReportParams({ filter })).toEqual(params);
  await provider.loadAutoSuggestions({ inputValue: 'a&b', filter });
  expect(readRequests(requests)).toEqual([path]);
  // The paths above are compared after decoding, which hides this: an unencoded & would end the
  // search text at 'a' and start another parameter.
  expect(requests[0]?.url).toContain('q=a%26b');
});

test('a lookup made while drawing is the same each time, and so keeps its text', async () => {
  serve();
  const Field = ({ report }: { report: string }) => {
    // The settings, and the function in them, are new at each drawing, so comparing them by
    // identity would give a new component each time. React would then remove the old field along
    // with its text.
    const Lookup = createEmployeeSingleSelectReportLookup({
      report,
      extendedFilterMapping: { filtersToReport: {}, filterValueToReport: { a: (value) => value } },
    });
    return <Lookup label="Mentor" />;
  };
  const screen = await render(<Field report="/lookup/Mentors" />);
  await userEvent.type(field, 'an');
  await screen.rerender(<Field report="/lookup/Mentors" />);
  await expect.element(field).toHaveValue('an');
  // Another report makes another component, so the field starts afresh and is empty.
  await screen.rerender(<Field report="/lookup/Others" />);
  await expect.element(field).toHaveValue('');
});

test('profiles are found by their kind; of an unknown one there is no field', async () => {
  const { requests } = serve(({ url }) =>
    url.includes('shift-premiums')
      ? Response.json({ items: [{ id: 3, name: 'Night' }] })
      : undefined,
  );
  const chosen = vi.fn();
  const screen = await render(
    <ProfileSingleSelectLookup type="EmplDefShift" label="Profile" onChange={chosen} />,
  );
  await userEvent.fill(field, 'n');
  await userEvent.click(page.getByRole('option', { name: 'Night' }));
  expect(readRequests(requests)).toEqual(['/v2/companies/42/lookup/shift-premiums?q=n']);
  // The service calls the field `name`, while the owner gets it as `display_name`.
  expect(chosen.mock.lastCall?.[0]).toEqual({ id: 3, display_name: 'Night' });
  // Every plain object inherits a property called 'constructor', so finding a kind by its key
  // alone would wrongly succeed for this one.
  await screen.rerender(<ProfileSingleSelectLookup type="constructor" label="Profile" />);
  await expect.element(field).not.toBeInTheDocument();
});
