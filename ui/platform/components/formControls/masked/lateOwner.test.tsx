/*
 * Checks that the text in a field survives an owner that is slow to store changes or doesn't hear
 * of them. The first test queues the owner's updates, so that outdated values come back while the
 * user types. The second leaves out the change handler and passes a new value after saving, which
 * must replace the typed text. Together they set the limit: a late echo of the user's own typing
 * is ignored, a new record is not.
 */
import { User } from '@tovu/runtime';
import { type ComponentType, createRef, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AddressContainer } from '../../contactData/AddressContainer';
import { AddressControl } from '../../contactData/AddressControl';
import { PhoneNumbersControl } from '../../contactData/PhoneNumbersControl';
import { AccountNationalIdNumbers } from '../../nationalIds/AccountNationalIdNumbers';
import { SSNInput } from '../../nationalIds/nationalIdInputs';
import { TextInputControl } from '../inputs/TextInputControl';
import { CurrencyInput } from '../numbers/CurrencyInput';
import { CurrencyInputControl } from '../numbers/CurrencyInputControl';

interface Props {
  label: string;
  value: unknown;
  onChange(value: unknown): void;
}

const TYPES = [{ id: 'SSN', display_name: 'SSN', _access: { view: true, edit: true } }];
/**
 * The owner starts with null, so this fills in an empty SSN entry to give the test a field to type
 * into.
 */
const Numbers = ({ value, ...props }: Parameters<typeof AccountNationalIdNumbers>[0]) => (
  <AccountNationalIdNumbers
    {...props}
    configSet={TYPES}
    value={value ?? { primary_number: { type: 'SSN' } }}
  />
);

// Each row holds a title, the component, the keys to type, the text expected at the end and, where
// it isn't "Rate", the label of the field.
test.each<[string, unknown, string, string, string?]>([
  ['an amount', CurrencyInput, '1234.56', '1,234.56'],
  ['an amount in a form', CurrencyInputControl, '1234.56', '1,234.56'],
  ['a text in a form', TextInputControl, 'Hello', 'Hello'],
  ['an identity number', SSNInput, '123456789', '123-45-6789'],
  ['one of several identity numbers', Numbers, '123456789', '123-45-6789', 'SSN'],
  ['an address', AddressContainer, 'Ferry St', 'Ferry St', 'Street address'],
  ['an address in a form', AddressControl, 'Ferry St', 'Ferry St', 'Street address'],
  ['a phone in a form', PhoneNumbersControl, '555 0142', '555 0142', 'Home phone'],
])(
  '%s stays as it is typed, though its owner stores each change late',
  async (_, Input, keys, text, label = 'Rate') => {
    User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
    const AnyInput = Input as ComponentType<Props>;
    // Updates that the owner has been told of but hasn't applied yet, oldest first.
    const stored: (() => void)[] = [];
    function Owner() {
      const [value, setValue] = useState<unknown>(null);
      const onChange = (next: unknown) => void stored.push(() => setValue(next));
      return <AnyInput label="Rate" value={value} onChange={onChange} />;
    }
    await render(<Owner />);
    const field = page.getByRole('textbox', { name: label, exact: true });
    await field.click();
    // With 1234.56, the third key makes the queue too long, so the owner passes back 1 while the
    // field shows 123. The field must keep 123.
    for (const key of keys) {
      await userEvent.keyboard(key);
      // Stores each value two keystrokes late, as a slow component would.
      if (stored.length > 2) stored.shift()?.();
    }
    await expect.element(field).toHaveValue(text);
    // The remaining updates arrive after typing has ended, one by one, and the earlier of them
    // still carry outdated values.
    for (const store of stored) {
      store();
      await vi.waitFor(() => expect(field.element()).toHaveValue(text));
    }
  },
);

test('after saving, the next record shows its own number, whatever was typed before', async () => {
  User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
  const control = createRef<CurrencyInputControl>();
  // Fields without `onChange`, as on a page that reads them only when it saves.
  const mount = (value: number) => (
    <>
      <CurrencyInput label="Rate" value={value} />
      <CurrencyInputControl ref={control} label="Bonus" value={value} />
    </>
  );
  const { rerender } = await render(mount(7));
  // Replaces the 7 in both fields by 52 and reports it with Enter, while the owner's value stays
  // 7.
  for (const label of ['Rate', 'Bonus']) {
    await page.getByLabelText(label).click();
    await userEvent.keyboard('{Control>}a{/Control}52{Enter}');
  }
  // Stands for the save: the form control takes its typed amount as the new clean state before the
  // next record arrives.
  await control.current?.markAsClean();
  // The value goes from 7 to 5 and was never 52, so the fields have to notice the new value
  // although their text already differed from the old one.
  await rerender(mount(5));
  await expect.element(page.getByLabelText('Rate')).toHaveValue('5.00');
  await expect.element(page.getByLabelText('Bonus')).toHaveValue('5.00');
});
