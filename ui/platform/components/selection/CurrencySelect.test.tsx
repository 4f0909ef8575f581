/*
 * Checks the selects for currencies and for yes or no through their visible texts, and compares
 * what they report to `onChange`. The mocked handler never passes a value back, so the tests
 * rerender with new props where the owner would have accepted a choice.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormControl } from '../formControls/control/FormControl';
import { CurrencySelect } from './CurrencySelect';
import { CurrencyOverrideSelect, CurrencyOverrideSelectControl } from './withCurrencyOverrideInput';
import { YesNoControl } from './YesNoControl';

const onChange = vi.fn();
// Several tests compare the full list of calls, which has to start empty each time.
afterEach(() => void vi.clearAllMocks());

test('a currency is chosen by its name', async () => {
  await render(<CurrencySelect label="Currency" name="c" value="EUR" onChange={onChange} />);
  const select = page.getByLabelText('Currency');
  expect((select.element() as HTMLSelectElement).selectedOptions[0]?.label).toBe('Euro (€)');
  await select.selectOptions('British pound (£)');
  expect(onChange.mock.calls).toEqual([['GBP', 'c']]);
});

/**
 * Builds the two arguments of an expected `onChange` call, the record and the field's name. The
 * parent currency is USD throughout.
 */
const record = (is_overridden: boolean, currency_code: string) => [
  { is_overridden, parent_currency_code: 'USD', currency_code },
  'pay',
];

test.each([CurrencyOverrideSelect, CurrencyOverrideSelectControl])(
  'an inherited currency can be replaced and brought back',
  async (Select) => {
    const mount = (currencyCode: string, isDisabled = false) => (
      <FormControl>
        <Select
          label="Pay"
          name="pay"
          value={{ parentCurrencyCode: 'USD', currencyCode }}
          isDisabled={isDisabled}
          onChange={onChange}
        />
      </FormControl>
    );
    // The value equals the parent's currency, so it counts as inherited: there is nothing to
    // clear, and the label says just "default".
    const screen = await render(mount('USD'));
    const reset = page.getByRole('button', { name: 'Clear' });
    expect(reset.elements()).toEqual([]);
    await page.getByLabelText('Pay (default)').selectOptions('Euro (€)');
    expect(onChange.mock.calls).toEqual([record(true, 'EUR')]);

    // Now EUR replaces the inherited USD, so the label names the default and the button to clear
    // appears.
    await screen.rerender(mount('EUR'));
    await page.getByLabelText('Pay (default US dollar ($))').selectOptions('US dollar ($)');
    // Choosing the parent's own currency isn't an override, so it reports the same record as
    // clearing does.
    expect(onChange).toHaveBeenLastCalledWith(...record(false, 'USD'));
    await reset.click();
    // Skips the calls for the euro and the dollar, which leaves the one from the button.
    expect(onChange.mock.calls.slice(2)).toEqual([record(false, 'USD')]);

    await screen.rerender(mount('EUR', true));
    expect(page.getByRole('button').elements()).toEqual([]);
  },
);

// With `hasBoolValues` the answers are reported as true, false or null, without it as text such as
// "true". The third row starts with false, which is an answer, so the error appears only after
// "Unknown" is chosen.
test.each([
  [true, null, 'Yes', true],
  [true, null, 'No', false],
  [true, false, 'Unknown', null],
  [false, null, 'Yes', 'true'],
])('with bool values: %j, %j becomes "%s" and is reported as %j', async (...row) => {
  const [hasBoolValues, value, label, expected] = row;
  const props = { hasBoolValues, value, onChange, allowEmpty: true, emptyLabel: 'Unknown' };
  await render(
    <FormControl displayErrors>
      <YesNoControl label="Taxed" required {...props} />
    </FormControl>,
  );
  const select = page.getByLabelText('Taxed');
  const missing = 'Taxed is required.';
  await expect.element(select).toHaveAccessibleDescription(value === null ? missing : '');
  await select.selectOptions(label);
  // The name is undefined because the control has none.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expected, undefined);
  await expect.element(select).toHaveAccessibleDescription(expected === null ? missing : '');
  expect((select.element() as HTMLSelectElement).selectedOptions[0]?.label).toBe(label);
});

// Null must not read as "No", neither in the select nor in the read-only field. The last step
// shows that false does.
test('a question without an answer reads as neither yes nor no', async () => {
  const mount = (props: { isReadOnly?: boolean; value?: boolean }) => (
    <FormControl>
      <YesNoControl label="Taxed" hasBoolValues value={null} {...props} />
    </FormControl>
  );
  const screen = await render(mount({}));
  await expect.element(page.getByLabelText('Taxed')).toHaveDisplayValue('Not answered');
  await screen.rerender(mount({ isReadOnly: true }));
  await expect.element(page.getByLabelText('Taxed')).toHaveValue('Not answered');
  await screen.rerender(mount({ isReadOnly: true, value: false }));
  await expect.element(page.getByLabelText('Taxed')).toHaveValue('No');
});
