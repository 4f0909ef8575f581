/*
 * Tests in a browser which options the employee field offers and what `onChange` gets when the
 * user picks one or applies the popup. A fake service answers the requests. Tests steer it through
 * variables: `isDown` makes requests fail, `copied` sets the counters of the copy that the popup
 * edits, and `whenNamed` holds back the response with a group's name.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { EMPTY_COUNTERS } from '../../services/selectorLists/GeneralSelectorListService';
import type { EmployeeSelection } from '../../services/selectorLists/selectorTypes';
import { setUpPopupPage } from '../popups/fakePage';
import { EmployeeLookupInput } from './EmployeeLookupInput';
// Imported here, so that the tests don't wait for the popup's code.
import './popup/EmployeeLookupPopup';

setUpPopupPage();

/**
 * For example, `choose(2)` is called "Employees (2)" and has 2 as its id, total and visible count.
 */
const choose = (total: number): EmployeeSelection => ({
  id: total,
  display_name: `Employees (${total})`,
  counters: { ...EMPTY_COUNTERS, total, visible: total },
});
/**
 * Shared by several tests, so those that check the whole list of calls clear it first.
 */
const onChange = vi.fn();
const field = page.getByLabelText('Who');
const readOptions = () =>
  [...(field.element() as HTMLSelectElement).options].map(({ label }) => label);

/** Whether the service can't be reached. */
let isDown = false;
/** How many employees and groups the fake service finds in the selection that the popup edits. */
let copied = EMPTY_COUNTERS;
/** The response with a group's name waits for this promise. */
let whenNamed: Promise<void> | undefined;
beforeEach(() => {
  isDown = false;
  copied = EMPTY_COUNTERS;
  vi.spyOn(console, 'error').mockReturnValue();
  fakeService(async ({ url }) => {
    // Answered before `isDown` is checked, so these requests succeed even while the others fail.
    if (url.includes('/screen/')) return Response.json({ items: [] });
    if (isDown) return Response.error();
    // Goes on at once unless a test has set a promise that is still pending.
    if (url.endsWith('/groups/included')) await whenNamed;
    // Only a copy's response has counters. Otherwise the value is `undefined`, which JSON leaves
    // out.
    return Response.json({ id: 7, counters: url.endsWith('/copies') ? copied : undefined });
  });
});
afterEach(() => void vi.restoreAllMocks());

test.each([
  { props: {}, options: ['Browse…', 'All employees'], shown: 'All employees' },
  {
    props: { selection: choose(2), allCustomLabel: 'The crew' },
    options: ['Browse…', 'The crew', 'Employees (2)'],
    shown: 'Employees (2)',
  },
  // An empty selection stands for all employees.
  {
    props: { selection: choose(0) },
    options: ['Browse…', 'All employees'],
    shown: 'All employees',
  },
  // A selection without a name, such as a new copy, is called by its number of employees.
  {
    props: { selection: { id: 1, counters: { ...EMPTY_COUNTERS, total: 3, visible: 3 } } },
    options: ['Browse…', 'All employees', 'Employees (3)'],
    shown: 'Employees (3)',
  },
  {
    props: {
      selection: { id: 1, counters: { ...EMPTY_COUNTERS, advanced_filter_configured: true } },
    },
    options: ['Browse…', 'All employees', 'Employees (0)'],
    shown: 'Employees (0)',
  },
  {
    props: { isDisplayAllEmployeesOption: false, allowEmpty: true, selection: choose(2) },
    options: ['', 'Browse…', 'Employees (2)'],
    shown: 'Employees (2)',
  },
])('it offers $options', async ({ props, options, shown }) => {
  await render(<EmployeeLookupInput label="Who" displayLabel {...props} onChange={onChange} />);
  expect(readOptions()).toEqual(options);
  await expect.element(field).toHaveDisplayValue(shown);
  // Looks for an option that is neither shown nor opens the popup. With "Browse…" and "All
  // employees" alone there is none, and the test ends. In the last row it is the empty option,
  // hence the comparison with `undefined`: an empty string is falsy, too.
  const other = options.find((option) => ![shown, 'Browse…'].includes(option));
  if (other === undefined) return;
  await field.selectOptions(other);
  // Everybody, under either label, and the empty option are all reported as null.
  expect(onChange).toHaveBeenLastCalledWith(null);
});

test('a selector that can’t be opened offers another try; nobody selected is everybody', async () => {
  isDown = true;
  await render(<EmployeeLookupInput label="Who" displayLabel onChange={onChange} />);
  onChange.mockClear();
  await field.selectOptions('Browse…');
  const popup = page.getByRole('dialog', { name: 'Choose employees' });
  const retry = popup.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeVisible();
  // While the content isn't loaded, there is nothing to apply.
  await expect.element(popup.getByRole('button', { name: 'Apply' })).not.toBeInTheDocument();
  // Has to come before the click, so that the second try reaches the service.
  isDown = false;
  await retry.click();
  // The clicked button "Try again" no longer exists, so another button has the focus.
  await expect.element(popup.getByRole('button', { name: 'Available' })).toHaveFocus();
  await popup.getByRole('button', { name: 'Selected (0)' }).click();
  await expect.element(popup.getByText('Nothing is selected yet.')).toBeVisible();
  await popup.getByRole('button', { name: 'Apply' }).click();
  await expect.element(popup).not.toBeInTheDocument();
  // The copy's counters are empty, so applying it means everybody: exactly one call, with null.
  expect(onChange.mock.calls).toEqual([[null]]);
});

test('the selector stays open until its owner has kept the choice', async () => {
  // The first "Apply" is rejected and has to leave the popup open, the second one succeeds and
  // closes it.
  const keep = vi.fn().mockRejectedValueOnce(new Error('No.')).mockResolvedValueOnce(undefined);
  await render(<EmployeeLookupInput label="Who" displayLabel onChange={keep} />);
  await field.selectOptions('Browse…');
  const popup = page.getByRole('dialog', { name: 'Choose employees' });
  await popup.getByRole('button', { name: 'Selected (0)' }).click();
  const apply = popup.getByRole('button', { name: 'Apply' });
  await apply.click();
  // Waits until the rejection has been handled and the button is free for the second click.
  await expect.element(apply).toHaveAttribute('aria-busy', 'false');
  expect(keep).toHaveBeenCalledTimes(1);
  await apply.click();
  await expect.element(popup).not.toBeInTheDocument();
});

test('who cancels while it is applied has chosen nothing', async () => {
  // The group makes the popup ask for its name while it applies the choice. That response is held
  // back, which leaves time to cancel.
  copied = { ...EMPTY_COUNTERS, total: 3, visible_groups: 1 };
  const name = Promise.withResolvers<void>();
  whenNamed = name.promise;
  onChange.mockClear();
  await render(<EmployeeLookupInput label="Who" displayLabel onChange={onChange} />);
  await field.selectOptions('Browse…');
  const popup = page.getByRole('dialog', { name: 'Choose employees' });
  const apply = popup.getByRole('button', { name: 'Apply' });
  await apply.click();
  await expect.element(apply).toHaveAttribute('aria-busy', 'true');
  await popup.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(popup).not.toBeInTheDocument();
  // Released only after the popup has closed, so the response comes too late to count.
  name.resolve();
  // A call that must not happen can't be awaited, so the late response gets 50 ms to show an
  // effect.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(onChange).not.toHaveBeenCalled();
});
