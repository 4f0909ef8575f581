/*
 * Tests the profile page in a browser against a faked service, which also supplies the description
 * of the form. Each test builds a form with a single field, edits it and presses Save. Half a date
 * has to be stopped by the page itself, without any PUT. A change that the service refuses has to
 * show each message in its place: at the input it concerns, or on the page if no input fits.
 */
import { Config } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../../ui/platform/core/device/fakeShell';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import type { FieldModel } from '../../../../ui/platform/forms/FieldModel';
import { FluentFormBuilder as build } from '../../../../ui/platform/forms/FluentFormBuilder';
import { ProfilePage } from './ProfilePage';

// The date tests compare typed text, which depends on this format.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
afterEach(() => Config.set({ dateFormat: undefined }));

/** Fakes a service that returns a record with only this field, and refuses all changes. */
function answerWith(field: FieldModel, refusal: object = {}) {
  // The tree has the shape in which the page loads it: a form that holds one section, which holds
  // the field.
  const section = build.newWidget().setName('person').setLabel('Person').setFields([field]);
  const tree = build.newForm().setWidgets([section]).toPlainObject();
  return fakeService(({ method, url }) => {
    if (method === 'PUT') return Response.json(refusal, { status: 400 });
    // The page waits for both the form and the person before it shows the fields, so other
    // addresses get a minimal person.
    return Response.json(url.includes('my-profile') ? tree : { account_id: 7, _links: {} });
  });
}
const answerWithBirthday = () =>
  answerWith(build.newDatePicker().setName('birth_date').setLabel('Date of birth'));
/**
 * Looks at PUT requests alone, because the page also sends requests to load its data.
 */
const countSaves = (requests: Request[]) =>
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
  // Half a date is text in the input that never became a value of the form, so resetting values
  // would not remove it. The page mounts its fields again instead, which also has to take away the
  // error mark.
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
  // The page hands its buttons to three bars, so more than one Save may match.
  const button = page.getByRole('button', { name: 'Save' }).first();
  // The press is aimed near the right edge and held for 150 ms, which leaves time for the layout
  // to change between press and release. It has to count as a press on Save even so.
  const { width } = button.element().getBoundingClientRect();
  await userEvent.click(button, { delay: 150, position: { x: width - 20, y: 10 } });
  await expect.element(birthday).toHaveFocus();
  await expect.element(birthday).toHaveAttribute('aria-invalid', 'true');
  expect(countSaves(requests)).toBe(0);
  await page.viewport(1280, 800);
});

test('a refused part of an address says why; what concerns no field stands above', async () => {
  const address = { country: 'PRT', address_line_1: 'Rua do Cais 4', city: 'Porto', zip: '4050' };
  // Without a field, `details.field` is undefined and drops out of the JSON, so the message
  // arrives with empty details.
  const refuse = (text: string, field?: string) => ({
    severity: 'ERROR',
    text,
    details: { field },
  });
  // The three messages cover three cases: a path into the shown field, no field at all, and a
  // field that this form doesn't have.
  answerWith(build.newAddress().setName('address').setValue(address), {
    user_messages: [
      refuse('There is no such town.', 'address.city'),
      refuse('Payroll is closed.'),
      refuse('This needs a visa.', 'visa'),
    ],
  });
  await render(<ProfilePage />);
  const city = page.getByLabelText('Town or city');
  await expect.element(city).toHaveValue('Porto');
  await userEvent.fill(city, 'Oporto');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.element(city).toHaveAccessibleDescription('There is no such town.');
  await expect.element(city).toHaveFocus();
  await expect.element(page.getByText('Payroll is closed.')).toBeVisible();
  await expect.element(page.getByText('This needs a visa.')).toBeVisible();
  // The refusal was about "Oporto", so it has to go once the text is another one.
  await userEvent.fill(city, 'Braga');
  await expect.element(city).not.toHaveAccessibleDescription('There is no such town.');
});
