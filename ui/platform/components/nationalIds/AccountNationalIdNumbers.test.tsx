/*
 * Renders the identity numbers in a browser and checks what the user can see, what the owner is
 * told and where the focus goes. The tests share one set of kinds, one set of numbers and one
 * `onChange` mock, which `mount` clears first. Apart from the last test, the owner never passes a
 * new value back, so changes on the screen come from the component's own copy.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import {
  AccountNationalIdNumbers,
  type AccountNationalIdNumbersProps,
} from './AccountNationalIdNumbers';

const type = (id: string, access = {}) => ({
  id,
  display_name: id,
  _access: { view: true, edit: true, masked: false, ...access },
});
/**
 * Each kind stands for one case of access: "NSS" can be seen but not edited, and "TFN" can't even
 * be seen.
 */
const TYPES = [
  type('SSN', { masked: true }),
  type('SIN'),
  type('BSN'),
  type('NSS', { edit: false }),
  type('TFN', { view: false, edit: false }),
  type('NO_ID_NEEDED'),
];
/**
 * The order differs from that of `TYPES` on purpose of the checks below: fields follow the kinds,
 * while the list given to the owner keeps this order.
 */
const NUMBERS = {
  primary_number: { type: 'SSN', value: '*****1001' },
  secondary_numbers: [
    { type: 'NSS', value: '269054958815780' },
    { type: 'SIN', value: '046454286' },
    { type: 'TFN', value: '123456782' },
  ],
};

const onChange = vi.fn();
const mount = (props: Partial<AccountNationalIdNumbersProps> = {}) => {
  onChange.mockClear();
  return render(
    <AccountNationalIdNumbers configSet={TYPES} value={NUMBERS} onChange={onChange} {...props} />,
  );
};
const listOptions = () =>
  Array.from(
    page.getByRole('combobox').element().querySelectorAll('option'),
    ({ textContent }) => textContent,
  );
const listFields = () =>
  page
    .getByRole('textbox')
    .elements()
    .map((field) => (field as HTMLInputElement).name);
const listAddable = async () => {
  await page.getByRole('button', { name: 'Add' }).click();
  return page
    .getByRole('menuitem')
    .elements()
    .map(({ textContent }) => textContent);
};

test('each kind is offered once, to who may change its numbers', async () => {
  await mount();
  // "SIN", "NSS" and "TFN" are missing because they are taken by secondary numbers.
  expect(listOptions()).toEqual(['SSN', 'BSN', 'NO_ID_NEEDED']);
  // "TFN" has a number but no field, since its kind can't be viewed.
  expect(listFields()).toEqual(['SSN', 'SIN', 'NSS']);
  expect(await listAddable()).toEqual(['BSN']);
  await page.getByRole('menuitem', { name: 'BSN' }).click();
  expect(onChange.mock.lastCall?.[0].secondary_numbers.at(-1)).toEqual({ type: 'BSN', value: '' });
  await expect.element(page.getByRole('textbox', { name: 'BSN' })).toHaveFocus();
  // "BSN" was the last kind left to add, so the menu button has gone.
  expect(page.getByRole('button', { name: 'Add' }).elements()).toEqual([]);
});

test('who needs no number has none, and all of it reaches the owner', async () => {
  const onPrimaryTypeChanged = vi.fn();
  await mount({ onPrimaryTypeChanged });
  await userEvent.selectOptions(page.getByRole('combobox'), 'NO_ID_NEEDED');
  expect(onPrimaryTypeChanged.mock.calls).toEqual([
    [{ primary_number: { type: 'NO_ID_NEEDED', value: '' }, secondary_numbers: [] }],
  ]);
  // The special callback replaces `onChange` rather than adding to it.
  expect(onChange).not.toHaveBeenCalled();
  expect(listFields()).toEqual([]);
  expect(page.getByRole('button').elements()).toEqual([]);
});

test('one number goes, and the others stay', async () => {
  await mount();
  await page.getByRole('button', { name: 'Delete: SIN' }).click();
  // Skips "SIN". The hidden "TFN" number must still reach the owner, or deleting one number would
  // lose another.
  const [nss, , tfn] = NUMBERS.secondary_numbers;
  expect(onChange.mock.calls).toEqual([[{ ...NUMBERS, secondary_numbers: [nss, tfn] }]]);
  // "NSS" remains visible but has no delete button, as it can't be edited.
  expect(page.getByRole('button', { name: /^Delete/ }).elements()).toEqual([]);
});

test('the main number can be of a kind that only others may change', async () => {
  const value = { primary_number: { type: 'NSS', value: '269054958815780' } };
  await mount({ value });
  await expect.element(page.getByLabelText('National ID number')).toHaveValue('NSS');
  await expect.element(page.getByRole('textbox', { name: 'NSS' })).toHaveAttribute('readonly');
});

test('what is typed stays until the owner has other numbers', async () => {
  const screen = await mount();
  const main = page.getByRole('textbox', { name: 'SSN' });
  await userEvent.fill(main, '219099998');
  expect(onChange.mock.lastCall?.[0].primary_number).toEqual({ type: 'SSN', value: '219099998' });
  const update = (value: typeof NUMBERS) =>
    screen.rerender(<AccountNationalIdNumbers configSet={TYPES} value={value} />);
  // The clone has the same content in new objects, which mustn't discard the typed number.
  await update(structuredClone(NUMBERS));
  await expect.element(main).toHaveValue('219-09-9998');
  // Different content does replace it.
  await update({ ...NUMBERS, primary_number: { type: 'SSN', value: '*****2222' } });
  await expect.element(main).toHaveValue('*****2222');
});
