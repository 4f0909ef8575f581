import { Config } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { PersonalDataPage } from './PersonalDataPage';

test('half a date is neither saved nor lost, but can be discarded', async () => {
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  const requests = fakeService(() =>
    Response.json({
      birth_date: null,
      address: { country: 'PRT', address_line_1: 'Rua do Cais 4', city: 'Porto' },
      phones: {},
      national_id_numbers: {},
      national_id_types: [],
    }),
  );
  await render(<PersonalDataPage />);
  const birthday = page.getByLabelText('Date of birth', { exact: true });
  await birthday.click();
  await userEvent.keyboard('123');
  const text = (birthday.element() as HTMLInputElement).value;
  expect(text).toContain('12/3');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'true');
  await expect.element(birthday).toHaveValue(text);
  expect(requests).toHaveLength(1);
  await page.getByRole('button', { name: 'Discard changes' }).click();
  await expect.element(birthday).toHaveValue('');
  Config.set({ dateFormat: undefined });
});
