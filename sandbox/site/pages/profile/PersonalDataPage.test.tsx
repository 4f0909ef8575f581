/*
 * Browser tests for a birth date that is typed only in part: Save has to keep the text, mark the
 * input as invalid and send nothing, and discarding has to empty the input. Both tests fake the
 * service with one fixed record, render the page and type into the date input. The list that the
 * fake hands back shows what was sent.
 */
import { Config } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../../ui/platform/core/device/fakeShell';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { PersonalDataPage } from './PersonalDataPage';

const answerWithNobody = () =>
  fakeService(() =>
    Response.json({
      birth_date: null,
      address: { country: 'PRT', address_line_1: 'Rua do Cais 4', city: 'Porto' },
      phones: {},
      national_id_numbers: {},
      national_id_types: [],
    }),
  );

test('half a date is neither saved nor lost, but can be discarded', async () => {
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  const requests = answerWithNobody();
  await render(<PersonalDataPage />);
  const birthday = page.getByLabelText('Date of birth', { exact: true });
  await birthday.click();
  await userEvent.keyboard('123');
  const text = (birthday.element() as HTMLInputElement).value;
  // In the format MM/DD/YYYY, the digits 123 give month 12 and the first digit of a day.
  expect(text).toContain('12/3');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'true');
  await expect.element(birthday).toHaveValue(text);
  // The one request is the load of the record. A save would make it two.
  expect(requests).toHaveLength(1);
  await page.getByRole('button', { name: 'Discard changes' }).click();
  await expect.element(birthday).toHaveValue('');
  // Config outlives the test, so the format is set back.
  Config.set({ dateFormat: undefined });
});

test('on a phone, the first press on Save tells of half a date', async () => {
  pretendDevice({ mobile: true });
  await page.viewport(430, 740);
  const requests = answerWithNobody();
  await render(<PersonalDataPage />);
  const birthday = page.getByLabelText('Date of birth', { exact: true });
  await expect.element(birthday).toBeVisible();
  (birthday.element() as HTMLInputElement).focus();
  await userEvent.keyboard('02');
  const button = page.getByRole('button', { name: 'Save' });
  // Measured before the press, which aims 20 pixels inside the right edge and is held for 150 ms.
  const { width } = button.element().getBoundingClientRect();
  // Where "Discard changes" will stand.
  await userEvent.click(button, { delay: 150, position: { x: width - 20, y: 10 } });
  await expect.element(birthday).toHaveFocus();
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'true');
  await expect.element(page.getByRole('button', { name: 'Discard changes' })).toBeVisible();
  expect(requests).toHaveLength(1);
  await page.viewport(1280, 800);
});
