/*
 * Checks the pill and the field for selected employees against a fake service. `Choice` renders
 * both from one state, so a change in the field also reaches the pill, and it prints the
 * parameters that a request would contain. The tests steer the service through `held` and read its
 * requests from `asked`. A recurring concern is that a failed or empty selection must not look
 * like all employees.
 */
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { fakeService } from '../../../../core/http/fakeService';
import type { ReportSelector } from '../../../../services/reports/reportViewRecords';
import { EMPTY_COUNTERS } from '../../../../services/selectorLists/GeneralSelectorListService';
import { loadedSelectors, toBeSentSelectors } from '../../../model/selectors/selectorsTransform';
import { getPillComponent } from '../../selectorComponents';
import { AccountsListSelector } from './AccountsListSelector';
import './askForPeople';

setUpPopupPage();

/**
 * Gives `total` and the visible counts the same number. Groups, profiles and filters keep their
 * values from `EMPTY_COUNTERS`.
 */
const counters = (total: number) => ({
  ...EMPTY_COUNTERS,
  total,
  visible: total,
  visible_items: total,
});

/** The number of employees in each selection. The service refuses all other selections. */
let held: Record<string, number> = {};
/**
 * Requests in the order of arrival, as method and path. Those for `screen/` are left out.
 */
let asked: string[] = [];
const onChange = vi.fn();

beforeEach(() => {
  // List 12 has twelve employees, list 1 has one, and list 7 exists but is empty.
  held = { 12: 12, 1: 1, 7: 0 };
  asked = [];
  onChange.mockClear();
  vi.spyOn(console, 'error').mockReturnValue();
  fakeService(({ url, method }) => {
    const path = url.replace(/.*\/ui\//, '');
    if (path.startsWith('screen/')) return Response.json({ items: [] });
    asked.push(`${method} ${path}`);
    if (path === 'employees/1234') {
      return Response.json({ display_name: 'Ana Novak', ein: { display_name: 'Inc.' } });
    }
    if (path.endsWith('/employees/included')) {
      return Response.json({ employees: [{ display_name: 'Ioana Pătrașcu' }] });
    }
    // Answers both the creation of a list and its copying, with the same id. Without `held.new`, a
    // POST for a new list falls through to the refusal below.
    if (method === 'POST' && held.new) {
      return Response.json({ id: 90, counters: counters(held.new) });
    }
    // For `lists/12/counters` this looks up `held[12]`. A path without such an id looks up the
    // empty key, which `held` doesn't have.
    const total = held[/lists\/(\d+)\/counters/.exec(path)?.[1] ?? ''];
    // Compares with undefined because 0 is a valid answer: list 7 must load as empty, not fail.
    if (total === undefined) {
      return Response.json({ errors: [{ message: 'Not today.' }] }, { status: 500 });
    }
    return Response.json({ counters: counters(total) });
  });
});
afterEach(() => void vi.restoreAllMocks());

/** A report's selected employees, in a pill and in the field below, with values from a saved view. */
function Choice({ stored, name = 'AccountList' }: { stored: object; name?: string }) {
  // Converts the stored parameters once, on mounting, as for a saved view. The copy keeps the
  // test's own object unchanged.
  const [selector, setSelector] = useState(() => {
    const definition: ReportSelector = {
      name,
      type: 'AccountList',
      parameters: {},
      is_visible: true,
    };
    const [loaded] = loadedSelectors([definition], [{ name, parameters: { ...stored } }]);
    return loaded ?? definition;
  });
  const shared = {
    selectorName: name,
    label: 'Who',
    options: selector.options ?? {},
    parameters: selector.parameters,
    // The inner call reaches the spy declared above, since a method's name isn't in scope in its
    // own body. The new parameters then replace the old ones entirely.
    onChange(parameters: Record<string, unknown>) {
      onChange(parameters);
      setSelector({ ...selector, parameters });
    },
  };
  const Pill = getPillComponent(selector);
  return (
    <>
      <ul>{Pill && <Pill {...shared} onShowFiltersPanel={() => {}} />}</ul>
      <AccountsListSelector {...shared} />
      <output>{JSON.stringify(toBeSentSelectors([selector])[0]?.parameters)}</output>
    </>
  );
}
/**
 * Locators search again on each use, so these two can be shared by all tests.
 */
const field = page.getByRole('combobox');
const pill = page.getByRole('listitem').getByRole('button');

test.each([
  {
    // The stored text contains the number of employees when the view was saved: 13. Now there are 12.
    kind: 'a stored choice',
    stored: { EmployeeListId: '12', display_name: 'Employees (13)' },
    onPill: 'Employees (12)',
    inField: 'Employees (12)',
  },
  {
    kind: 'one person',
    stored: { EmployeeListId: '1' },
    onPill: 'Ioana Pătrașcu',
    inField: 'Employees (1)',
  },
  {
    kind: 'people who have all left',
    stored: { EmployeeListId: '7' },
    onPill: 'Employees (0)',
    inField: 'Employees (0)',
  },
  {
    kind: 'a refused choice',
    stored: { EmployeeListId: '99', display_name: 'Employees (3)' },
    onPill: 'Employees (3)',
    inField: 'Employees (3)',
  },
  {
    kind: 'a refused choice without a name',
    stored: { EmployeeListId: '99' },
    onPill: 'Selected people',
    inField: 'Selected people',
  },
])('$kind never reads as everybody', async ({ stored, onPill, inField }) => {
  // For a single person the pill requests a name while the field shows the count, hence the two
  // expectations.
  await render(<Choice stored={stored} />);
  await expect.element(pill).toHaveTextContent(onPill);
  await expect.element(field).toHaveDisplayValue(inField);
  // Loading counters and titles must not count as a change by the user.
  expect(onChange).not.toHaveBeenCalled();
  // Requests for the report contain the saved view's employees, even if their number couldn't be loaded.
  const sent = `"EmployeeListId":"${stored.EmployeeListId}"`;
  // An `output` element has the role `status`.
  await expect.element(page.getByRole('status')).toHaveTextContent(sent);
});

// List 5 is unknown to the service at first, so its counters are refused. The stored name fills
// the field until the retry succeeds.
test('after a refusal there is the reason, another try, and another choice', async () => {
  await render(<Choice stored={{ EmployeeListId: '5', display_name: 'Employees (3)' }} />);
  await expect.element(page.getByText('Not today.')).toBeVisible();
  held[5] = 4;
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  await expect.element(field).toHaveDisplayValue('Employees (4)');
  await expect.element(page.getByText('Not today.')).not.toBeInTheDocument();
  // Choosing everybody reports a null selection, for which there is no pill.
  await userEvent.selectOptions(field, 'All employees');
  expect(onChange.mock.calls).toEqual([[{ selection: null }]]);
  await expect.element(pill).not.toBeInTheDocument();
});

// A list that couldn't be made must not stay cached, or the retry would fail without a request.
// One that was made is reused by the second render, although the first was unmounted.
test('preset people make their lists once, and are chosen while that fails', async () => {
  // The type and size give "Employees: 2" without a request. After loading, the field shows the
  // title of the new selection, "Employees (2)".
  const stored = { accounts: '21,22', object_type: 'ACCOUNT_LIST', object_size: 2 };
  const first = await render(<Choice stored={stored} name="ManagerList" />);
  await expect.element(page.getByText('Not today.')).toBeVisible();
  await expect.element(pill).toHaveTextContent('Employees: 2');
  await expect.element(field).toHaveDisplayValue('Employees: 2');
  held.new = 2;
  // Forgets the refused attempt, so that only requests from the retry onwards are compared.
  asked = [];
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  await expect.element(field).toHaveDisplayValue('Employees (2)');
  await first.unmount();
  await render(<Choice stored={{ ...stored }} name="ManagerList" />);
  await expect.element(field).toHaveDisplayValue('Employees (2)');
  // The copy arrives with its counters, so no request for them follows.
  expect(asked).toEqual([
    'POST lookup/general-selector-lists',
    'POST lookup/general-selector-lists/90/copies',
  ]);
});

// The third value is the only request expected, if any. The id '0' isn't taken for a single
// employee, so that pill shows a count instead of asking for a name.
test.each<[object, string, string?]>([
  [{ accounts: '1234', object_name: 'Ana' }, 'Ana'],
  [{ accounts: '1234' }, 'Ana Novak (Inc.)', 'GET employees/1234'],
  [{ accounts: '0' }, 'Approvers (1)'],
  [{ accounts: '5,6' }, 'Approvers (2)'],
  [
    { accounts: '5,6', object_type: 'PAY_CALC2_PROFILE', object_name: 'Night' },
    'Pay calculation profile: Night',
  ],
])('the pill for %j reads "%s"', async (parameters, expected, request) => {
  held.new = 2;
  const selector = {
    name: 'ApproverList',
    type: 'AccountList',
    is_visible: true,
    parameters: { ...parameters },
  };
  const Pill = getPillComponent(selector);
  if (!Pill) throw new Error('There is no pill.');
  const shared = {
    selectorName: selector.name,
    options: {},
    onChange,
    onShowFiltersPanel: vi.fn(),
  };
  await render(<Pill {...shared} parameters={selector.parameters} />);
  await expect.element(page.getByRole('button')).toHaveTextContent(expected);
  // Preselected employees get their pill text without a list being created for them, which would
  // appear here as a POST.
  expect(asked).toEqual(request ? [request] : []);
});
