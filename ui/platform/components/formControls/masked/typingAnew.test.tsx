/*
 * Checks in a browser that the keys pressed after entering a masked field replace its whole text,
 * while a second click or an arrow key lets a single digit be edited. Each test renders a field
 * with a stored value, sends keys through userEvent and compares the resulting text. The table
 * combines three ways of entering with six kinds of fields.
 */
import { Config, User } from '@tovu/runtime';
import type { ComponentType } from 'react';
import { beforeEach, describe, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { DatePickerUnified } from '../dates/DatePickerUnified';
import { CurrencyInput } from '../numbers/CurrencyInput';
import { PatternInput } from '../patterns/PatternInput';
import { BulkTimeInputUnified } from '../time/BulkTimeInputUnified';
import { TimeInput2 } from '../time/TimeInput2';
import { renderInput } from './renderInput';

beforeEach(() => {
  User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
  // The row for hours needs timeTotal off, so that "2" without a separator ends as "02:00".
  Config.set({ ampm: false, dateFormat: 'MM/DD/YYYY', timeTotal: false });
});

type AnyInput = ComponentType<{ value?: unknown }>;

describe.each<[string, (field: HTMLInputElement) => unknown]>([
  ['a click into the text', (field) => userEvent.click(field, { position: { x: 30, y: 10 } })],
  ['the focus that a popup sets', (field) => field.focus()],
  // No further digit fits there.
  ['the caret behind the text', (field) => userEvent.type(field, '{End}')],
])('after %s, typing begins anew:', (_, enter) => {
  test.each<[string, unknown, unknown, string, string, object?]>([
    ['a time', TimeInput2, '07:56', '0900', '09:00'],
    ['an end', TimeInput2, '16:17', '5:00', '05:00', { timeFormatterType: 'TIMESHEET_TIME' }],
    ['a date', DatePickerUnified, '2027-03-15', '04012027', '04/01/2027'],
    ['an amount', CurrencyInput, 48250, '75.5', '75.50'],
    ['hours', BulkTimeInputUnified, 5_400_000, '2', '02:00'],
    ['an id', PatternInput, '123456789', '987654321', '987-65-4321', { pattern: '000-00-0000' }],
  ])('%s', async (_, Input, value, keys, expected, props) => {
    const { field, leave } = await renderInput(Input as AnyInput, { value, ...props });
    await enter(field);
    await userEvent.keyboard(keys);
    // Leaving the field completes the text: "75.5" gains its second decimal only here.
    await leave();
    expect(field.value).toBe(expected);
  });
});

test('a second click or an arrow key sets the caret, so that a single digit can be changed', async () => {
  const { field } = await renderInput(TimeInput2, { value: '07:56' });
  await userEvent.click(field);
  expect([field.selectionStart, field.selectionEnd]).toEqual([0, 5]);
  // This point lies to the right of the text, so the caret lands behind the last digit.
  await userEvent.click(field, { position: { x: 200, y: 10 } });
  expect([field.selectionStart, field.selectionEnd]).toEqual([5, 5]);
  await userEvent.keyboard('{Backspace}8');
  expect(field.value).toBe('07:58');
  // A digit too many doesn't delete what the user has just typed.
  await userEvent.keyboard('3');
  expect(field.value).toBe('07:58');
  // In a full time, a digit typed at the caret overwrites the next one: 9 replaces the 7.
  await userEvent.keyboard('{Home}{ArrowRight}9');
  expect(field.value).toBe('09:58');
});

test('a click on the clock of a time field goes to the field', async () => {
  const { field } = await renderInput(TimeInput2, { value: '07:56' });
  const clock = document.querySelector('.icon-request')?.getBoundingClientRect();
  // The clock's rectangle is relative to the viewport, but the click's position to the body, so
  // the body's offset is subtracted.
  const { left, top } = document.body.getBoundingClientRect();
  await userEvent.click(document.body, {
    position: { x: (clock?.x ?? 0) - left + 8, y: (clock?.y ?? 0) - top + 8 },
  });
  await userEvent.keyboard('9');
  // A lone "9" shows that the click selected the old text.
  expect([document.activeElement, field.value]).toEqual([field, '9']);
});
