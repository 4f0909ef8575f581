/*
 * Drives the payroll fields as a user would, with an owner that passes each change back in. It
 * goes through five types and compares the whole record each time, then changes single fields of
 * the last type.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PayrollFrequency, type PayrollFrequencyRecord } from './PayrollFrequency';

test('each type begins with its own fields, and keeps none of the last one', async () => {
  const onChange = vi.fn();
  function Owner() {
    const [frequency, setFrequency] = useState<PayrollFrequencyRecord>({});
    return (
      <PayrollFrequency
        payrollFrequency={frequency}
        onChange={(next) => {
          onChange(next);
          setFrequency(next);
        }}
      />
    );
  }
  await render(<Owner />);
  const type = page.getByRole('combobox', { name: 'How often' });
  await expect.element(type).toHaveValue('');
  // Without a type there is only the select for the type itself.
  expect(page.getByRole('combobox').elements()).toHaveLength(1);

  // The order matters: "Once a month" follows "Once a year", so a month left over would show. The
  // quarter comes last because the steps below use its fields.
  for (const [label, record] of [
    ['Once a year', { type: 'ANNUAL', month: 1, payroll_number: 'FIRST' }],
    ['Once a month', { type: 'MONTHLY', payroll_number: 'FIRST' }],
    ['Every payroll', { type: 'EVERY_PAY' }],
    ['Every scheduled payroll', { type: 'EVERY_SCHEDULED_PAY', block_last: false }],
    ['Once a quarter', { type: 'QUARTERLY', quarter_month: 1, payroll_number: 'FIRST' }],
  ] as const) {
    await type.selectOptions(label);
    expect(onChange).toHaveBeenLastCalledWith(record);
  }
  const month = page.getByRole('combobox', { name: 'Month of the quarter' });
  // The texts of the options 1, 2 and 3 run together, so a fourth month would fail here.
  await expect.element(month).toHaveTextContent(/^123$/);
  await month.selectOptions('3');
  await page.getByRole('combobox', { name: 'Payroll of the month' }).selectOptions('Last');
  // The month is the number 3 again, though the select works with texts.
  expect(onChange).toHaveBeenLastCalledWith({
    type: 'QUARTERLY',
    quarter_month: 3,
    payroll_number: 'LAST',
  });
});
