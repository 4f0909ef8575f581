/*
 * Tests the cost center select in a real browser, from its list of recent entries to browsing and
 * use in a form. Fake providers stand in for the server, and `costCenterPopupSlot.load` supplies a
 * small popup or a failure. Some tests render the select with a fixed value to see what it
 * reports, while others use `Owner`, which passes each choice back as the new value. The last test
 * checks only the parameters for the list, without rendering.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { messagePort } from '../../core/http/messagePort';
import { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import type { CostCenterRights } from '../../services/costCenters/CostCenterService';
import { FormControl } from '../formControls/control/FormControl';
import { listPopups, setUpPopupPage } from '../popups/fakePage';
import { buildCostCenterListParams } from './buildCostCenterListParams';
import { CostCenterSelect, type CostCenterSelectProps } from './CostCenterSelect';
import { CostCenterSelectControl } from './CostCenterSelectControl';
import {
  type CostCenterPopupProps,
  type CostCenterSelection,
  costCenterPopupSlot,
} from './costCenterPopupSlot';
import type { CostCenter, CostCenterMruProvider, CostCenterOption } from './costCenters';

const onChange = vi.fn();
setUpPopupPage();
// Each test starts with all toggles off, so that one that turns a toggle on can't affect the next.
beforeEach(() => User.set({ company: { toggles: [] } }));
// The slot is shared by the whole module, so a popup left in it would reach later tests.
afterEach(() => {
  vi.clearAllMocks();
  costCenterPopupSlot.load = undefined;
});

/**
 * One id is a text and the other a number, since the select has to match ids of both kinds.
 */
const PACKING = { object_id: '12', label: 'Packing' };
const TRANSPORT = { object_id: 7, label: 'Transport' };
const CAFE: CostCenter = { id: 30, display_name: 'Café' };

/**
 * Creates a provider whose listeners can be called by `update` and counted through `listeners`.
 */
function createMru(list: CostCenterOption[]) {
  const listeners = new Set<(list: readonly CostCenterOption[]) => void>();
  return {
    getMru: vi.fn<CostCenterMruProvider['getMru']>(async () => list),
    onConstCenterMruUpdated: (listener) => listeners.add(listener),
    offConstCenterMruUpdated: (listener) => listeners.delete(listener),
    addMruValue: vi.fn(),
    // Acts as a change of the recent entries while the select is on the page.
    update: (next: CostCenterOption[]) => {
      for (const listener of listeners) listener(next);
    },
    listeners,
  } satisfies CostCenterMruProvider & Record<string, unknown>;
}

const NO_RIGHTS = { canUseTreeSearch: false, showNearBy: false };
/**
 * Replaces only `getRights` of a real provider, so that its `costCenterIndex` still reaches the
 * list's parameters.
 */
const createProvider = (getRights: () => Promise<CostCenterRights>) =>
  Object.assign(new CostCenterProvider({ costCenterIndex: 2 }), { getRights });

/** Stores each selected cost center, as a page does. */
function Owner({ value: first, ...props }: CostCenterSelectProps) {
  // `value` is only the first value. Later ones come from the select's own reports.
  const [value, setValue] = useState(first);
  const change = (next: CostCenter | null, name?: string) => {
    onChange(next, name);
    setValue(next);
  };
  return <CostCenterSelect label="Team" name="team" {...props} value={value} onChange={change} />;
}

const getSelect = () => page.getByLabelText('Team').element() as HTMLSelectElement;
/**
 * Includes the empty option, which is why the lists below start with ''.
 */
const listOptions = () => [...getSelect().options].map(({ label }) => label);

test('the current choice stands above those of late, but not twice', async () => {
  const mru = createMru([PACKING, TRANSPORT]);
  const select = (value?: CostCenter | null) => (
    <CostCenterSelect label="Team" costCenterMruProvider={mru} value={value} onChange={onChange} />
  );
  const screen = await render(select(CAFE));
  // The recent entries arrive through a promise, so the list is complete only after a while.
  await vi.waitFor(() => expect(listOptions()).toEqual(['', 'Café', 'Packing', 'Transport']));
  await page.getByLabelText('Team').selectOptions('Packing');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(
    { id: '12', display_name: 'Packing' },
    undefined,
  );
  // The choice was reported, but `value` is still Café, so the select goes on showing 30.
  expect(getSelect().value).toBe('30');

  // The number 12 and the text '12' are the same cost center, so Packing appears once and Café
  // disappears.
  await screen.rerender(select({ id: 12, display_name: 'Packing' }));
  await vi.waitFor(() => expect(listOptions()).toEqual(['', 'Packing', 'Transport']));
  expect(getSelect().value).toBe('12');
  // The current choice is already in the new list, so it keeps its place there rather than moving
  // to the top.
  mru.update([TRANSPORT, PACKING]);
  await vi.waitFor(() => expect(listOptions()).toEqual(['', 'Transport', 'Packing']));
  await page.getByLabelText('Team').selectOptions('');
  expect(onChange).toHaveBeenLastCalledWith(null, undefined);
  await screen.unmount();
  // Unmounting must remove the listener, or the provider would keep calling a select that is gone.
  expect(mru.listeners.size).toBe(0);
});

test.each<[string, () => Promise<CostCenterRights>, string]>([
  ['fail', () => Promise.reject({ errors: [{ message: 'No network' }] }), 'No network'],
  ['don’t come', () => Promise.reject(new Error('Nothing came')), 'Try again in a moment'],
  ['allow nothing', async () => NO_RIGHTS, 'no cost centers that you can choose'],
])('when the rights %s, people are told, and the real value comes back', async (...each) => {
  // The first item is used only in the test's title.
  const [, getRights, reason] = each;
  // The failure is also logged, which would clutter the output of the test.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const tell = vi.spyOn(messagePort, 'error');
  costCenterPopupSlot.load = async () => () => <p>All cost centers</p>;
  let settle = () => {};
  // Holds the rights back until `settle` is called. Otherwise the select could return to its value
  // before the test sees it on 'browse'.
  const wait = new Promise<void>((resolve) => {
    settle = resolve;
  });
  const provider = createProvider(() => wait.then(getRights));
  await render(<Owner value={CAFE} costCenterProvider={provider} />);
  await page.getByLabelText('Team').selectOptions('Browse…');
  await vi.waitFor(() => expect(getSelect().value).toBe('browse'));
  settle();
  // The failed attempt calls `onClose`, which drops the picked 'browse' option, so the value 30
  // shows again.
  await vi.waitFor(() => expect(getSelect().value).toBe('30'));
  expect(listPopups()).toEqual([]);
  expect(tell).toHaveBeenCalledExactlyOnceWith({ content: expect.stringContaining(reason) });
  // 'browse' is an action and not a cost center, so the owner must never receive it.
  expect(onChange).not.toHaveBeenCalled();
});

test('when the code to browse doesn’t come, people are told', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const tell = vi.spyOn(messagePort, 'error');
  costCenterPopupSlot.load = () => Promise.reject(new Error('offline'));
  // The rights allow the tree here, so the only failure is that of the popup's code.
  const provider = createProvider(async () => ({ ...NO_RIGHTS, canUseTreeSearch: true }));
  await render(<Owner value={CAFE} costCenterProvider={provider} />);
  await page.getByLabelText('Team').selectOptions('Browse…');
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(getSelect().value).toBe('30'));
});

const rows = [
  { value: '4', name: 'Night shift' },
  { value: '9', name: 'Day shift' },
];
// Each case has a selection from the popup, the expected cost center and whether it joins the
// recent entries. Two rows become one value with the joined id '4,9' and a label that counts them.
// A set isn't remembered, even if it holds a single id.
test.each<[string, CostCenterSelection, CostCenter, boolean]>([
  [
    'one row',
    { view: 'listView', selectedCCs: rows.slice(0, 1) },
    { id: '4', display_name: 'Night shift' },
    true,
  ],
  [
    'two rows',
    { view: 'searchView', selectedCCs: rows },
    { id: '4,9', display_name: 'Team cost centers (2)' },
    true,
  ],
  [
    'an item',
    { view: 'treeView', selectedCCs: TRANSPORT },
    { id: 7, display_name: 'Transport' },
    true,
  ],
  [
    'a set',
    { view: 'treeView', selectedCCs: new Set([4, 9]) },
    { id: '4,9', display_name: 'Team cost centers(2)' },
    false,
  ],
  [
    'a set of one',
    { view: 'treeView', selectedCCs: new Set([30]), center: CAFE },
    { id: '30', display_name: 'Café' },
    false,
  ],
])('browsing gives %s', async (_name, selection, expected, isRemembered) => {
  // Shows the parameters it got in its label, so that finding the button by name also checks them.
  const Popup = ({ onCCSelect, ccParams, isTreeAvailable }: CostCenterPopupProps) => (
    <button type="button" onClick={() => onCCSelect(selection)}>
      Choose {JSON.stringify([ccParams.index, ccParams.TreeRootId, isTreeAvailable])}
    </button>
  );
  costCenterPopupSlot.load = async () => Popup;
  // With no recent entries, the option found at the end can only come from the new value.
  const mru = createMru([]);
  const provider = createProvider(async () => ({
    ...NO_RIGHTS,
    canSearch: '/search',
    rootId: '5',
  }));
  await render(
    <Owner value={null} isMultiSelect costCenterProvider={provider} costCenterMruProvider={mru} />,
  );
  await page.getByLabelText('Team').selectOptions('Browse…');
  // 2 is the provider's index, "5" the `rootId` from the rights, and false means that the tree
  // isn't available.
  await page.getByRole('button', { name: 'Choose [2,"5",false]' }).click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expected, 'team');
  expect(mru.addMruValue).toHaveBeenCalledTimes(isRemembered ? 1 : 0);
  // The popup closes in a later task than the click, so the test has to wait for it.
  await expect.element(page.getByRole('button', { name: 'Choose' })).not.toBeInTheDocument();
  // `Owner` has passed the choice back by now, so the select lists it as its current option.
  await vi.waitFor(() => expect(getSelect().value).toBe(String(expected.id)));
  expect(getSelect().selectedOptions[0]?.label).toBe(expected.display_name);
});

// The owner is told in both cases. The toggle decides whether the form also stores the choice.
test.each([false, true])('with the toggle %j, a field in a form waits: the same', async (isOn) => {
  User.set({ company: { toggles: isOn ? ['R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX'] : [] } });
  const mru = createMru([PACKING]);
  await render(
    <FormControl>
      <CostCenterSelectControl
        label="Team"
        costCenterMruProvider={mru}
        onChange={onChange}
        required
      />
    </FormControl>,
  );
  // Waits for the empty option and Packing, since an option can't be selected before it is loaded.
  await vi.waitFor(() => expect(listOptions()).toHaveLength(2));
  await page.getByLabelText('Team').selectOptions('Packing');
  expect(onChange).toHaveBeenCalledOnce();
  // With the toggle on, the form's value stays empty because this `onChange` stores nothing. With
  // it off, the form holds '12'.
  await vi.waitFor(() => expect(getSelect().value).toBe(isOn ? '' : '12'));
});

// Each pair has a context and the parameters that must result. In the second, the date of the
// request, 2027-03-15, wins over `date`. In the fourth, a `displayStyle` of 0 must be kept and not
// treated as missing.
test.each([
  [{}, { ViewType: 'DEF', index: '', limit_cc: false, includePositions: true }],
  [
    { timeOffRequestDate: ['2027-03-15'], isCustomForm: true, accountId: 8, date: '2027-01-01' },
    { ViewType: 'CFI', Date: '2027-03-15', AccountId: 8 },
  ],
  [{ timeOffRequestDate: new Set<string>() }, { ViewType: 'TOR', Date: '' }],
  [
    { timesheetId: 3, hrActionID: 4, displayStyle: 0, ein: 5 },
    { id: 4, display_type: 0, CompanyEIN: 5 },
  ],
  [
    { isBasicScheduler: true, isExpenseAttribute: true, expenseAttributeId: 6, date: '2027-01-01' },
    { ViewType: 'ET-A', id: 6, Date: '2027-01-01' },
  ],
])('the list of cost centers for %j', (context, expected) => {
  // Compares only the listed parameters, so others may be present.
  expect(buildCostCenterListParams(context)).toMatchObject(expected);
});
