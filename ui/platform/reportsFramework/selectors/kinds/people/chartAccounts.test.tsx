/*
 * Covers the two ways in which the chart selector hands over a choice: writing into the chart's
 * record, and calling `onChange`. The first test follows one record through a change of mode, a
 * new pick and a replacement by an empty record. The second picks somebody through the browse
 * popup.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { ChartAccountsListSelector } from './ChartAccountsListSelector';

setUpPopupPage();
const PEOPLE = [
  { id: '5', full_name: 'Zoé' },
  { id: '9', full_name: 'Émile' },
  { id: '7', full_name: 'Marek' },
];

test('a chart’s own record gets the choice, and keeps one person where only one can be shown', async () => {
  const parameters: Record<string, unknown> = { accounts: '9,5' };
  const onEmptySelectorsCheck = vi.fn();
  const shared = { label: 'Who', options: PEOPLE, onEmptySelectorsCheck };
  const mount = (isSingleEmployee: boolean, record = parameters) => (
    <ChartAccountsListSelector
      {...shared}
      parameters={record}
      selectorParams={{ isSingleEmployee }}
    />
  );
  const { rerender } = await render(mount(false));
  expect(onEmptySelectorsCheck).not.toHaveBeenCalled();
  // The employee who stays is the first in the options, Zoé with id 5, although the record names 9
  // first.
  await rerender(mount(true));
  expect(parameters.accounts).toBe('5');
  const field = page.getByRole('combobox', { name: 'Who' });
  await expect.element(field).toHaveValue('Zoé');

  await userEvent.fill(field, 'mar');
  await userEvent.click(page.getByRole('option', { name: 'Marek' }));
  expect(parameters.accounts).toBe('7');
  expect(page.getByRole('option', { name: 'Zoé' }).query()).toBeNull();
  // A record without ids replaces the old one, so the field must become empty.
  await rerender(mount(true, {}));
  await expect.element(field).toHaveValue('');
  // Once each for the change to one person, for picking Marek and for the empty record. Mounting
  // doesn't count.
  expect(onEmptySelectorsCheck).toHaveBeenCalledTimes(3);
});

// The ids run from 100 to 121 and the names from Person 10 to Person 31, so the last checkbox
// belongs to id 121.
test('the list leads to everybody, also to those on its second page', async () => {
  const options = Array.from({ length: 22 }, (_, index) => ({
    id: 100 + index,
    full_name: `Person ${index + 10}`,
  }));
  const onChange = vi.fn();
  await render(
    <ChartAccountsListSelector label="Who" options={options} parameters={{}} onChange={onChange} />,
  );
  await page.getByRole('button', { name: /browse/i }).click();
  await page.getByRole('button', { name: 'Next page' }).click();
  await expect.element(page.getByText('Person 31')).toBeVisible();
  await page.getByRole('checkbox').last().click();
  await page.getByRole('button', { name: 'Apply' }).click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ accounts: '121' });
});
