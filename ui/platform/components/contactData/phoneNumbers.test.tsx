/*
 * Tests the list of calling codes, the merging of edits in the phone container, and the check for
 * missing phones. The container is rendered in a browser and operated by its labels, so these
 * tests also depend on the English texts.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { listCallingCodes } from './callingCodes';
import { checkPhoneNumbers } from './checkPhoneNumbers';
import { PhoneNumberContainer } from './PhoneNumberContainer';

const WORK = { code: 1, number: '555 0142', primary: true };
const needed = { isEdit: true, isRequired: true, isView: true };

test('each calling code comes once, with the names of its countries', () => {
  const codes = listCallingCodes();
  expect(new Set(codes.map(({ id }) => id)).size).toBe(codes.length);
  expect(codes[0]?.display_name).toBe('Afghanistan +93');
  expect(codes.find(({ id }) => id === 1)?.display_name).toBe('United States, Canada +1');
});

// Marking a phone returns all three, with the missing ones filled from `NO_PHONE`, while changing
// a code touches only its own phone.
test('one phone is preferred, and an empty code is 0', async () => {
  const onChange = vi.fn();
  await render(<PhoneNumberContainer value={{ work_phone: WORK }} onChange={onChange} />);
  await page.getByRole('radio', { name: /Mobile/ }).click();
  const unmarked = { code: 0, number: '', primary: false };
  expect(onChange).toHaveBeenLastCalledWith({
    work_phone: { ...WORK, primary: false },
    home_phone: unmarked,
    cell_phone: { ...unmarked, primary: true },
  });
  // The mock doesn't feed changes back into `value`, so the work phone is still the preferred one
  // here and in the following expectations.
  const code = page.getByRole('group', { name: 'Work phone' }).getByLabelText('Code');
  await userEvent.selectOptions(code, '49');
  expect(onChange).toHaveBeenLastCalledWith({ work_phone: { ...WORK, code: 49 } });
  await userEvent.selectOptions(code, '0');
  expect(onChange).toHaveBeenLastCalledWith({ work_phone: { ...WORK, code: 0 } });
});

// Each row has a title, the props and the keys of the expected errors.
test.each([
  ['nothing is needed', {}, []],
  [
    'a phone that isn’t even shown',
    { home_phone_security: { ...needed, isView: false } },
    ['home_phone'],
  ],
  ['a preferred one', { primary_preferred_phone_security: needed }, ['primary_phone']],
  ['in a disabled editor', { work_phone_security: needed, isDisabled: true }, ['work_phone']],
  [
    'in a disabled editor, but for what nobody can mend',
    { work_phone_security: { ...needed, isEdit: false }, isDisabled: true },
    [],
  ],
])('what is missing: %s', (_, props, expected) => {
  // The only phone has a number but isn't preferred, so home and work phones count as missing
  // wherever they are required.
  const value = { cell_phone: { ...WORK, primary: false } };
  expect(Object.keys(checkPhoneNumbers({ value, props }) ?? {})).toEqual(expected);
});
