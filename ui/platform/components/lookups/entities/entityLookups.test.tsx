/*
 * Runs the lookups in a browser against a fake service and checks what they show, request and
 * report. `requests` and the `onChange` spy are reset before each test, while `answer` is set by
 * the tests that use the common fake. `Owner` feeds each reported value back into the lookup, and
 * the locators depend on its label "Field". Tests that control when or how a request is answered
 * call `vi.restoreAllMocks` and then install a fake of their own.
 */
import { User } from '@tovu/runtime';
import { type ComponentType, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../core/http/fakeService';
import { setUpPopupPage } from '../../popups/fakePage';
import type { MruEntry, MruListener } from '../LookupMruProvider';
import * as lookups from './EntityLookups';
import { formatOffset } from './timeLookupKinds';

setUpPopupPage();
const onChange = vi.fn();
let requests: Request[];
/**
 * Called for each request rather than once, so a test can change the records between two steps.
 */
let answer: (address: URL) => unknown;
/**
 * Reads `requests` when called, because `beforeEach` assigns a new list for each test.
 */
const readQueries = () => requests.map(({ url }) => new URL(url).search);
beforeEach(() => {
  vi.clearAllMocks();
  User.set({ company: { id: 42 } });
  requests = fakeService(({ url }) => Response.json(answer(new URL(url))));
});
afterEach(() => vi.restoreAllMocks());

/** Stores the lookup's value, as a page does. */
function Owner({
  Lookup,
  value: first,
  ...props
}: {
  Lookup: unknown;
  value?: unknown;
  [name: string]: unknown;
}) {
  const [value, setValue] = useState(first);
  const Rendered = Lookup as ComponentType<Record<string, unknown>>;
  // The spy records the call before the new value is rendered, so a test can check both the report
  // and the text that follows from it.
  const store = (next: unknown, name: string) => {
    onChange(next, name);
    setValue(next);
  };
  // `props` can override the label, name and debounce, but not `value` and `onChange`, which come
  // after it.
  return (
    <Rendered label="Field" name="field" debounce={1} {...props} value={value} onChange={store} />
  );
}
/**
 * A locator looks for its element each time it is used, so this one serves all tests and survives
 * a new render.
 */
const field = page.getByRole('combobox', { name: 'Field' });
/**
 * `wanted` may be a part of the option's name, so 'Ann' finds 'Ann Ødegård'.
 */
const type = async (text: string, wanted: string) => {
  await userEvent.fill(field, text);
  await userEvent.click(page.getByRole('option', { name: wanted }));
};
const browse = () => userEvent.click(page.getByRole('button', { name: 'Browse Field' }));

/**
 * The id 0 checks that a key of zero counts as a value and not as a missing one. Ann has an
 * employer but no username, Bea the reverse, and neither has an employee number, which decides the
 * columns of the table.
 */
const ann = { account_id: 0, display_name: 'Ann Ødegård', ein: { display_name: 'Halden' } };
const bea = { account_id: 2, display_name: 'Bea Li', username: 'bea' };
const people = { employees: [ann, bea], applicants: [ann, bea], _total_count: 2 };
const banks = { items: [{ id: 7, name: 'First Bank' }] };
const accounts = { items: [{ id: 7, name: ann.display_name, full_name: ann.display_name }] };
/**
 * One record has the fields of several kinds, so the same answer serves many of the cases below.
 */
const times = { items: [{ id: 7, name: 'Night', display_name: 'Night', offset: 0 }] };

// Each case has the lookup, the service's answer, the text to type, a part of the option's name,
// and the value to be reported. Ids differ by kind: applicants and areas of interest report them
// as texts, employees as numbers.
test.each<[ComponentType<never>, object, string, string, unknown]>([
  [
    lookups.EmployeeSingleSelectLookup,
    people,
    'ann',
    'Ann',
    { account_id: 0, display_name: ann.display_name },
  ],
  [
    lookups.EmployeeMultiSelectLookup,
    people,
    'ann',
    'Ann',
    [{ account_id: 0, display_name: ann.display_name }],
  ],
  [
    lookups.ApplicantSingleSelectLookup,
    people,
    'bea',
    'Bea',
    { account_id: '2', display_name: 'Bea Li' },
  ],
  [
    lookups.ApplicantMultiSelectLookup,
    people,
    'bea',
    'Bea',
    [{ account_id: '2', display_name: 'Bea Li' }],
  ],
  [
    lookups.AreasOfInterestMultiSelectLookup,
    times,
    'n',
    'Night',
    [{ id: '7', display_name: 'Night' }],
  ],
  [
    lookups.DirectDepositBankAccountLookup,
    accounts,
    'a',
    'Ann',
    { id: 7, employee_name: ann.display_name },
  ],
  [
    lookups.ReceivingBankSingleSelectLookup,
    banks,
    'f',
    'First',
    { id: 7, bank_name: 'First Bank' },
  ],
  [lookups.VendorSingleSelectLookup, banks, 'f', 'First', { id: 7, vendor_name: 'First Bank' }],
  [lookups.PayCategorySingleSelectLookup, times, 'n', 'Night', { id: 7, name: 'Night' }],
  [lookups.ShiftPremiumSingleSelectLookup, times, 'n', 'Night', { id: 7, name: 'Night' }],
  [lookups.TimezoneSingleSelectLookup, times, 'n', 'Night', { id: 7, display_name: 'Night' }],
  [lookups.TaListSingleSelectLookup, times, 'n', 'Night', expect.objectContaining({ id: 7 })],
  [lookups.TimeOffSingleSelectLookup, times, 'n', 'Night', expect.objectContaining({ id: 7 })],
])(
  'a lookup reports its own record, and names what it is given: %o',
  async (Lookup, found, text, wanted, value) => {
    answer = () => found;
    // Every lookup gets these props, whether its kind uses them or not, so that the cases need no
    // props of their own.
    const whose = { accountId: 1, startDate: '2027-03-01' };
    const list = { employeeId: 1, tsLookupDate: '2027-03-01', tsListType: 'X' };
    const screen = await render(<Owner Lookup={Lookup} {...whose} {...list} />);
    await type(text, wanted);
    expect(onChange.mock.calls).toEqual([[value, 'field']]);
    const shown = (field.element() as HTMLInputElement).value;
    expect(shown).toContain(wanted);

    // The second half starts anew with a service that finds nothing, so the name shown can come
    // only from the value that was reported before.
    await screen.unmount();
    answer = () => ({ items: [], employees: [], applicants: [] });
    await render(
      <Owner Lookup={Lookup} {...whose} {...list} value={onChange.mock.calls[0]?.[0]} />,
    );
    await expect.element(field).toHaveValue(shown);
    // Text that matches no record must not replace the selection: Escape brings the former name
    // back.
    await userEvent.fill(field, 'nobody');
    await userEvent.keyboard('{Escape}');
    await expect.element(field).toHaveValue(shown);
    await userEvent.click(page.getByRole('button', { name: 'Clear' }));
    // The areas of interest report an empty list when cleared, the other lookups null.
    expect(onChange).toHaveBeenLastCalledWith(
      Lookup === (lookups.AreasOfInterestMultiSelectLookup as unknown) ? [] : null,
      'field',
    );
  },
);

test('the table of employees shows what its rows have, and the employer is told where it is wanted', async () => {
  answer = () => people;
  await render(
    <Owner
      Lookup={lookups.EmployeeSingleSelectLookup}
      canSelectEINInfo
      filter={{ terminated: false }}
    />,
  );
  await browse();
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Choose an employee');
  for (const name of ['Username', 'Employer']) {
    await expect.element(page.getByText(name, { exact: true })).toBeInTheDocument();
  }
  // No row has an `employee_id`, and a missing field is dropped from the option instead of being
  // kept as undefined, so its column doesn't appear.
  await expect.element(page.getByText('Employee number')).not.toBeInTheDocument();
  await userEvent.click(page.getByRole('radio').first());
  // The first row is Ann. Her employer is part of the value because `canSelectEINInfo` is set;
  // without it, the value would have her id and name alone.
  expect(onChange.mock.calls[0]?.[0]).toEqual(ann);
  // A single request shows that opening the table doesn't search for suggestions too, and that the
  // owner's filter reaches the service.
  expect(readQueries()).toEqual(['?q=&status.terminated=false&page=1&size=20']);
});

test('Apply keeps people who are on no page that was loaded', async () => {
  answer = () => people;
  // Far Away is missing from the service's answer, so only the lookup's value can supply this
  // record when the selection is applied.
  const far = { account_id: 900, display_name: 'Far Away' };
  await render(<Owner Lookup={lookups.EmployeeMultiSelectLookup} value={[far, bea]} />);
  await expect.element(field).toHaveValue('2 employees');
  await browse();
  // The box at index 1 is Ann's, as the names expected below show. Bea is already selected, so a
  // click on hers would remove her.
  await userEvent.click(page.getByRole('checkbox').nth(1));
  await userEvent.click(page.getByRole('button', { name: 'Apply' }));
  // The values have no employer or username, since `toValue` leaves them out here. The checks
  // below ignore the order of the records.
  const names = [far, bea, ann].map(({ account_id, display_name }) => ({
    account_id,
    display_name,
  }));
  const [chosen] = onChange.mock.lastCall ?? [];
  expect(chosen).toHaveLength(3);
  expect(chosen).toEqual(expect.arrayContaining(names));
});

test.each<[ComponentType<never>, object]>([
  [lookups.EmployeeSingleSelectLookup, { account_id: 2 }],
  [lookups.EmployeeMultiSelectLookup, [{ account_id: 2 }]],
])('an owner who keeps the key alone still reads the name: %o', async (Lookup, key) => {
  answer = () => people;
  const Rendered = Lookup as ComponentType<Record<string, unknown>>;
  const withKey = (value: object) => (
    <Rendered value={value} label="Field" debounce={1} onChange={onChange} />
  );
  // An empty array means "nothing selected" to both lookups: the one for several records finds no
  // entries, and the one for a single record reads neither an id nor a name from it.
  const screen = await render(withKey([]));
  await type('bea', 'Bea');
  // From here on the service finds nobody, so the name of the bare key must be the one remembered
  // from the selection.
  answer = () => ({ employees: [] });
  await screen.rerender(withKey(key));
  await userEvent.fill(field, 'nobody');
  // Waits until the search has been sent, so that Escape comes after a search without Bea and not
  // before it.
  await vi.waitFor(() => expect(readQueries().at(-1)).toContain('nobody'));
  await userEvent.keyboard('{Escape}');
  await expect.element(field).toHaveValue('Bea Li');
});

test('a failed search leaves the field to type on, and the table to try again', async () => {
  vi.restoreAllMocks();
  let isDown = true;
  // `isDown` is read at each request, so changing it below repairs the service for the next
  // attempt.
  fakeService(() => (isDown ? Response.json({}, { status: 500 }) : Response.json(people)));
  await render(<Owner Lookup={lookups.EmployeeSingleSelectLookup} />);
  await userEvent.fill(field, 'a');
  // The option that opens the table has to be offered even though the search for suggestions
  // failed.
  await userEvent.click(page.getByRole('option', { name: 'Browse' }));
  await expect.element(page.getByRole('alert')).toBeInTheDocument();
  isDown = false;
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  await expect.element(page.getByText('Bea Li')).toBeInTheDocument();
  await userEvent.click(page.getByRole('button', { name: 'Close' }).last());
  await type('bea', 'Bea');
});

test('a default time off comes only where nobody has chosen', async () => {
  const [vacation, sick] = [
    { id: 1, name: 'Vacation' },
    { id: 2, name: 'Sick' },
  ];
  answer = () => ({ items: [vacation, sick] });
  const Lookup = lookups.TimeOffSingleSelectLookup;
  // The default is a text while the records have numbers as ids, and "2" must still find Sick.
  const screen = await render(<Owner Lookup={Lookup} defaultTimeOffId="2" />);
  await expect.element(field).toHaveValue('Sick');
  await screen.unmount();

  // Only the first request is held back. The user's own search is answered at once, so Vacation is
  // chosen before the late answer arrives, which must not put Sick in its place.
  const late = Promise.withResolvers<Response>();
  vi.restoreAllMocks();
  let count = 0;
  fakeService(() => {
    count += 1;
    return count === 1 ? late.promise : Response.json({ items: [vacation, sick] });
  });
  await render(<Owner Lookup={Lookup} defaultTimeOffId="2" />);
  await type('v', 'Vacation');
  late.resolve(Response.json({ items: [vacation, sick] }));
  // Gives a wrong late change time to appear. Without the wait, the check would pass before the
  // answer has been handled.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(field).toHaveValue('Vacation');
});

/**
 * Fakes a provider of recently used records. `kind` becomes part of the method names, such as
 * `onTimeOffMruUpdated`, and `listeners` lets a test check that the select unsubscribes. The list
 * arrives asynchronously, so tests poll for the entries.
 */
function createProvider(kind: string, list: MruEntry[]) {
  const listeners = new Set<MruListener>();
  return {
    getMru: async () => list,
    addMruValue: vi.fn(),
    [`on${kind}MruUpdated`]: (listener: MruListener) => void listeners.add(listener),
    [`off${kind}MruUpdated`]: (listener: MruListener) => void listeners.delete(listener),
    listeners,
  };
}
const readEntries = () =>
  page
    .getByRole('option')
    .elements()
    .map((option) => option.textContent);

test('a select offers the value and what was chosen of late; the table has the others', async () => {
  answer = () => ({
    pay_categories: [
      { id: 3, name: 'regular' },
      { id: 5, name: 'Bonus' },
    ],
  });
  // The ids are texts here, while the value below has the number 9. Both mean the same record, so
  // Night is listed once, as the current one, ahead of Overtime.
  const provider = createProvider('PayCategory', [
    { object_id: '4', label: 'Overtime' },
    { object_id: '9', label: 'Night' },
  ]);
  const screen = await render(
    <Owner
      Lookup={lookups.PayCategoryMruSelect}
      value={{ id: 9, name: 'Night' }}
      payCategoryMruProvider={provider}
      accountId={1}
      startDate="2027-03-01"
    />,
  );
  await expect.poll(readEntries).toEqual(['Browse…', 'Night', 'Overtime']);
  await userEvent.selectOptions(field, 'Overtime');
  // The entry's id '4' is reported as the number 4. The service doesn't return Overtime, so this
  // value comes from the entry alone.
  expect(onChange.mock.lastCall).toEqual([{ id: 4, name: 'Overtime' }, 'field']);
  expect(provider.addMruValue).not.toHaveBeenCalled();

  await userEvent.selectOptions(field, 'Browse…');
  await expect.element(page.getByRole('radio')).toHaveLength(2);
  // Choosing "Browse…" reports nothing, so the select goes back to its current value while the
  // table is open.
  await expect.element(field).toHaveDisplayValue('Overtime');
  await userEvent.click(page.getByRole('radio').first());
  // The service lists "regular" first, but the first row is Bonus, so the table has sorted its
  // rows.
  expect(onChange.mock.lastCall).toEqual([{ id: 5, name: 'Bonus' }, 'field']);
  // Bonus is not among the recent records, so choosing it in the table adds it. The fake doesn't
  // extend its list, so the select shows Bonus from the value.
  expect(provider.addMruValue.mock.calls).toEqual([[{ object_id: 5, label: 'Bonus' }]]);
  await expect.element(field).toHaveDisplayValue('Bonus');
  await screen.unmount();
  expect(provider.listeners.size).toBe(0);
});

test('a select that can’t be used needs no choice', () => {
  // The check runs without rendering: it returns a list of errors, or null if there are none.
  const { validate } = lookups.PayCategoryMruSelectControl;
  expect(validate({ value: null, props: { isRequired: true } })).toHaveLength(1);
  expect(validate({ value: null, props: { isRequired: true, isDisabled: true } })).toBeNull();
});

test('a kind of time off comes with its durations, however it was chosen', async () => {
  // The recent entry has just an id and a name, so the durations show that the whole record was
  // loaded before `onChange` was called.
  const row = { id: 2, name: 'Sick', requestable: false, available_dynamic_durations: ['HOUR'] };
  answer = () => ({ items: [row] });
  const provider = createProvider('TimeOff', [{ object_id: 2, label: 'Sick' }]);
  await render(<Owner Lookup={lookups.TimeOffMruSelect} timeOffMruProvider={provider} />);
  await expect.poll(readEntries).toContain('Sick');
  await userEvent.selectOptions(field, 'Sick');
  await vi.waitFor(() => expect(onChange).toHaveBeenCalled());
  const record = { id: 2, display_name: 'Sick', available_dynamic_durations: ['HOUR'] };
  expect(onChange.mock.calls).toEqual([[record, 'field']]);
  // A completed record is treated as newly chosen, but it is not added again because its id is
  // already in the recent list.
  expect(provider.addMruValue).not.toHaveBeenCalled();
});

test('the last choice of a select counts, however late the one before it is complete', async () => {
  const items = [
    { id: 0, name: 'Sick', requestable: false },
    { id: 1, name: 'Vacation', requestable: false },
  ];
  const late = Promise.withResolvers<Response>();
  vi.restoreAllMocks();
  // The first request, for Sick, stays open while later ones are answered at once, so the answers
  // arrive in the reverse order of the choices.
  requests = fakeService(() => (requests.length > 1 ? Response.json({ items }) : late.promise));
  const mru = items.map(({ id, name }) => ({ object_id: id, label: name }));
  await render(
    <Owner
      Lookup={lookups.TimeOffMruSelect}
      allowEmpty
      timeOffMruProvider={createProvider('TimeOff', mru)}
    />,
  );
  await expect.poll(readEntries).toContain('Sick');
  await userEvent.selectOptions(field, 'Sick');
  await userEvent.selectOptions(field, 'Vacation');
  await expect.element(field).toHaveDisplayValue('Vacation');
  late.resolve(Response.json({ items }));
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(field).toHaveDisplayValue('Vacation');
  await userEvent.selectOptions(field, '');
  // The two calls are for Vacation and for clearing the select. The late answer for Sick is
  // dropped and never reported.
  expect(onChange).toHaveBeenCalledTimes(2);
  expect(onChange).toHaveBeenLastCalledWith(undefined, 'field');
});

test('what its owner enters while a choice is completed stays', async () => {
  const late = Promise.withResolvers<Response>();
  vi.restoreAllMocks();
  fakeService(() => late.promise);
  const provider = createProvider('TimeOff', [{ object_id: 2, label: 'Sick' }]);
  const [before, after] = [vi.fn(), vi.fn()];
  const Select = lookups.TimeOffMruSelect as unknown as ComponentType<Record<string, unknown>>;
  // Rendered without `Owner`, so that the test can replace `onChange` itself while the record is
  // still loading.
  const screen = await render(<Select timeOffMruProvider={provider} onChange={before} />);
  await expect.poll(readEntries).toContain('Sick');
  await userEvent.selectOptions(page.getByRole('combobox'), 'Sick');
  await screen.rerender(<Select timeOffMruProvider={provider} onChange={after} />);
  late.resolve(Response.json({ items: [{ id: 2, name: 'Sick', requestable: false }] }));
  // The handler from the latest render gets the record, although the choice was made while
  // `before` was in place.
  await vi.waitFor(() => expect(after).toHaveBeenCalledOnce());
  expect(before).not.toHaveBeenCalled();
});

test.each([
  [0, 'GMT'],
  [5.5, 'GMT+5:30'],
  [5.75, 'GMT+5:45'],
  [-10, 'GMT-10:00'],
])('%d hours from GMT is %s', (hours, text) => {
  // Offsets are given in milliseconds: 5.5 hours are 19,800,000, shown as +5:30. Zero has no
  // digits after GMT.
  expect(formatOffset(hours * 3_600_000)).toBe(text);
});
