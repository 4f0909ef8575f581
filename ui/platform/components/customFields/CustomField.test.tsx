/*
 * Checks custom fields in a browser: the input for a type, the text for a value, the arguments of
 * a change, the look of fields that can only be read, and validation. Many tests loop over pairs
 * of a config and its expected text. They compare the config along with the result, so that a
 * failure names its case. Locale and formats are global settings, which the fields read when they
 * render.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormControl } from '../formControls/control/FormControl';
import { ERROR_CODE } from '../LibraryConstants';
import { CustomField } from './CustomField';
import { CustomFieldControl } from './CustomFieldControl';
import { CUSTOM_FIELD_TYPE, type CustomFieldConfig } from './customFieldConfig';

// Some tests switch to a decimal comma, so the settings are made anew before each test.
beforeEach(() => {
  User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
  Config.set({ separator: '.', dateFormat: 'MM/DD/YYYY', ampm: true });
});

/**
 * The indexes differ from the positions in the array, so a mix-up of the two would show.
 */
const COLORS = [
  { index: 7, value: 'Green' },
  { index: 9, value: 'Amber' },
];

test('each type has its input, which shows the value as records have it', async () => {
  // A LIST holds the text itself, so 'Teal' is shown though it's not among the items. A COMBOBOX
  // holds the `index` of an item: 9 gives 'Amber'. Money is filled up to two decimals, and 13:05
  // becomes 01:05 on the 12-hour clock.
  const cases: [CustomFieldConfig, string][] = [
    [{ type: 'CHAR', value: 'Gdańsk' }, 'Gdańsk'],
    [{ type: 'TEXT_AREA', value: null }, ''],
    [{ type: 'INT', value: '12' }, '12'],
    [{ type: 'FLOAT', value: 2.5 }, '2.5'],
    [{ type: 'CURRENCY', value: '1,234.5' }, '1,234.50'],
    [{ type: 'CURRENCY', value: '' }, ''],
    [{ type: 'LIST', value: 'Teal', items: COLORS }, 'Teal'],
    [{ type: 'LIST', value: null, items: COLORS }, 'Not answered'],
    [{ type: 'COMBOBOX', value: 9, items: COLORS }, 'Amber'],
    [{ type: 'DATE', value: '2027-03-15' }, '03/15/2027'],
    [{ type: 'TIME', value: '13:05' }, '01:05'],
    [{ type: 'EMAIL', value: 'a@b.example' }, 'a@b.example'],
    [{ type: 'ACCOUNT', value: { account_id: 4, display_name: 'Amélie' } }, 'Amélie'],
  ];
  for (const Field of [CustomField, CustomFieldControl]) {
    for (const [config, text] of cases) {
      const screen = await render(
        <FormControl>
          <Field customFiledCfg={{ ...config, label: 'Own field' }} />
        </FormControl>,
      );
      const field = document.querySelector<HTMLInputElement>('input, textarea, select');
      // The value of a select needn't be what the user sees, so the text of its selected option is
      // read instead.
      const shown =
        field instanceof HTMLSelectElement ? field.selectedOptions[0]?.text : field?.value;
      expect([config, shown]).toEqual([config, text]);
      expect(field).toHaveAccessibleName(expect.stringContaining('Own field'));
      // The query above takes the first input in the document, which would be that of an earlier
      // case if it stayed mounted.
      await screen.unmount();
    }
  }
});

test('in a table cell, a field has its label only for who hears it', async () => {
  for (const type of Object.values(CUSTOM_FIELD_TYPE).filter((each) => each !== 'BOOLEAN')) {
    const config = { type, label: 'Own field', displayLabel: false };
    const screen = await render(<CustomField customFiledCfg={config} />);
    // The label must not be in the text of the cell, but the input still needs it as its
    // accessible name.
    expect([type, screen.container.textContent]).not.toEqual([
      type,
      expect.stringContaining('Own'),
    ]);
    const field = screen.container.querySelector('input, textarea, select');
    expect(field).toHaveAccessibleName(expect.stringContaining('Own field'));
    await screen.unmount();
  }
});

test('a change comes with the index of its field', async () => {
  const onChange = vi.fn();
  await render(
    <>
      <CustomField customFiledCfg={{ type: 'INT', label: 'Badge', index: 3 }} onChange={onChange} />
      <CustomField
        customFiledCfg={{ type: 'BOOLEAN', label: 'Driver', index: 4 }}
        onChange={onChange}
      />
      <CustomField
        customFiledCfg={{ type: 'BOOLEAN', label: 'Guest', isReadOnly: true }}
        onChange={onChange}
      />
    </>,
  );
  await userEvent.type(page.getByLabelText('Badge'), '5');
  await page.getByLabelText('Driver').click();
  // The typed text arrives as the number 5. The second argument is the `index` from the config,
  // which lets one handler serve several fields.
  expect(onChange.mock.calls).toEqual([
    [5, 3],
    [true, 4],
  ]);
  await expect.element(page.getByLabelText('Guest')).toBeDisabled();
});

test('what can only be read stands as text below its label', async () => {
  // What stands for an empty value depends on the type: '-' for CHAR, 'Not answered' for LIST,
  // 'No' for BOOLEAN. A time that can't be read gives no text. The number 0 is a value and is
  // shown as such.
  const cases: [CustomFieldConfig, string][] = [
    [{ type: 'ACCOUNT', value: { account_id: 4, display_name: 'Amélie' } }, 'Amélie'],
    [{ type: 'CHAR', value: '' }, '-'],
    [{ type: 'BOOLEAN', value: true }, 'Yes'],
    [{ type: 'BOOLEAN' }, 'No'],
    [{ type: 'LIST', value: '', items: COLORS }, 'Not answered'],
    [{ type: 'TIME', value: '13:05' }, '01:05 pm'],
    [{ type: 'TIME', value: 'Invalid date' }, ''],
    [{ type: 'DATE', value: '2027-03-15' }, '03/15/2027'],
    [{ type: 'COMBOBOX', value: 9, items: COLORS }, 'Amber'],
    [{ type: 'INT', value: 0 }, '0'],
  ];
  for (const [config, text] of cases) {
    const screen = await render(
      <CustomField isEditable={false} customFiledCfg={{ ...config, label: 'Own field' }} />,
    );
    // Label and value are separate elements, so their texts join without a space, as in 'Own
    // field0'.
    expect([config, screen.container.textContent]).toEqual([config, `Own field${text}`]);
    await screen.unmount();
  }
});

test('a number that can only be read has the user’s decimal separator, and no others', async () => {
  User.set({ locale: { decimal_separator: ',', group_separator: ' ' } });
  const screen = await render(
    <CustomField isEditable={false} customFiledCfg={{ type: 'FLOAT', value: 4471.5 }} />,
  );
  expect(screen.container.textContent).toBe('4471,5');
});

test('money that can only be read stands as the user writes it', async () => {
  User.set({ locale: { decimal_separator: ',', group_separator: ' ' } });
  // Text is converted to the user's separators, whether it comes with a decimal point or already
  // with a comma. A number gets only the decimal comma, with no grouping and no added zeros:
  // 1250.5 becomes '1250,5'.
  for (const [value, text] of [
    ['-1,250.00', '-1 250,00'],
    ['1 250,00', '1 250,00'],
    [1250.5, '1250,5'],
  ]) {
    const screen = await render(
      <CustomField isEditable={false} customFiledCfg={{ type: 'CURRENCY', value }} />,
    );
    expect(screen.container.textContent).toBe(text);
    await screen.unmount();
  }
});

test('the type tells what is checked', () => {
  // `validate` is static and needs no rendering. It returns a list of error codes, or null if
  // there is nothing to report.
  const check = (value: unknown, customFiledCfg: CustomFieldConfig) =>
    CustomFieldControl.validate({ value, props: { customFiledCfg } });
  expect(check('name', { type: 'EMAIL' })).toEqual([ERROR_CODE.INVALID_EMAIL]);
  expect(check('name', { type: 'LINK' })).toBeNull();
  expect(check(5, { type: 'CURRENCY', min: 6 })).toEqual([ERROR_CODE.MIN_VALUE_VIOLATION]);
  // March 15 is after the latest date allowed, March 1.
  expect(check('2027-03-15', { type: 'DATE', maxDate: '2027-03-01' })).toEqual([
    ERROR_CODE.DATE_OUT_OF_RANGE,
  ]);
  // A field with options is a list, so its value isn't checked as an email address.
  expect(check('name', { type: 'EMAIL', options: [] })).toBeNull();
  // Options outweigh the declared type here too: a CHAR field that has them and may be empty
  // becomes a COMBOBOX.
  expect(CustomField.getFieldType({ type: 'CHAR', options: [], allowEmpty: true })).toBe(
    'COMBOBOX',
  );
});
