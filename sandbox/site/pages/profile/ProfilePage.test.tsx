import { Config } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../../ui/platform/core/device/fakeShell';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { FluentFormBuilder as build } from '../../../../ui/platform/forms/FluentFormBuilder';
import { ProfilePage } from './ProfilePage';

beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
afterEach(() => Config.set({ dateFormat: undefined }));

/** Answers with a record of nothing but a date. */
function answerWithBirthday() {
  const birthday = build.newDatePicker().setName('birth_date').setLabel('Date of birth');
  const section = build.newWidget().setName('person').setLabel('Person').setFields([birthday]);
  const tree = build.newForm().setWidgets([section]).toPlainObject();
  return fakeService((request) =>
    Response.json(request.url.includes('my-profile') ? tree : { account_id: 7, _links: {} }),
  );
}
const countSaves = (requests: ReturnType<typeof answerWithBirthday>) =>
  requests.filter(({ method }) => method === 'PUT').length;

test('half a date is neither saved nor lost, but can be discarded', async () => {
  const requests = answerWithBirthday();
  await render(<ProfilePage />);
  const birthday = page.getByLabelText('Date of birth', { exact: true });
  await birthday.click();
  await userEvent.keyboard('123');
  const text = (birthday.element() as HTMLInputElement).value;
  expect(text).toContain('12/3');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'true');
  await expect.element(birthday).toHaveValue(text);
  expect(countSaves(requests)).toBe(0);
  await page.getByRole('button', { name: 'Discard changes' }).click();
  await expect.element(birthday).toHaveValue('');
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'false');
  await expect.element(page.getByRole('button', { name: 'Discard changes' })).toBeDisabled();
});

test('on a phone, the first press on Save tells of half a date', async () => {
  pretendDevice({ mobile: true });
  await page.viewport(430, 740);
  const requests = answerWithBirthday();
  await render(<ProfilePage />);
  const birthday = page.getByLabelText('Date of birth', { exact: true });
  await expect.element(birthday).toBeVisible();
  (birthday.element() as HTMLInputElement).focus();
  await userEvent.keyboard('02');
  const button = page.getByRole('button', { name: 'Save' }).first();
  const { width } = button.element().getBoundingClientRect();
  await userEvent.click(button, { delay: 150, position: { x: width - 20, y: 10 } });
  await expect.element(birthday).toHaveFocus();
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'true');
  expect(countSaves(requests)).toBe(0);
  await page.viewport(1280, 800);
});
