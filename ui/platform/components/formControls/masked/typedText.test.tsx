/*
 * Checks how masked fields treat text from keys, input methods, the clipboard, dragging, undo and
 * browser autofill. Most tests render a field through renderInput, whose owner stores each
 * reported value, then compare the text, the caret and the list of reports. Next to the field is a
 * "Note" input that holds " 55 "; it serves as the place to leave to and as the other end of
 * copying and dragging. The locale is set again before each test, but settings in Config are made
 * by the tests that need them.
 */
import { Config, User } from '@tovu/runtime';
import type { ComponentType } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { compose, endComposing } from '../../../core/dom/fakeInputMethod';
import { DatePickerUnified } from '../dates/DatePickerUnified';
import { CurrencyInput } from '../numbers/CurrencyInput';
import { PatternInput } from '../patterns/PatternInput';
import { BulkTimeInputUnified } from '../time/BulkTimeInputUnified';
import { TimeInput2 } from '../time/TimeInput2';
import { onChange, renderInput } from './renderInput';

// All tests that use the clipboard are in this file, since parallel test files share one clipboard.

const ENGLISH = { decimal_separator: '.', group_separator: ',' };
beforeEach(() => User.set({ locale: ENGLISH }));
/**
 * The reported values in order, without the field's name. Spread after the field's text in one
 * array, they also prove that nothing else was reported.
 */
const listValues = () => onChange.mock.calls.map(([value]) => value);

const undo = () => userEvent.keyboard('{Control>}z{/Control}');

test.each([
  ['English', ENGLISH],
  ['German', { decimal_separator: ',', group_separator: '.' }],
  ['French', { decimal_separator: ',', group_separator: '\u202f' }],
])('money groups itself under the caret: %s', async (_, locale) => {
  User.set({ locale });
  // Translates a text in English notation to the locale in a single pass, so swapped signs aren't
  // replaced twice: 1,234.50 becomes 1.234,50 in German.
  const write = (text: string) =>
    text.replace(/[.,]/g, (sign) =>
      sign === '.' ? locale.decimal_separator : locale.group_separator,
    );
  const { field, enter, leave } = await renderInput(CurrencyInput, { value: 1234.5 });
  await leave();
  // Copies " 55 " from the note, spaces included, for the paste below.
  await userEvent.keyboard('{Control>}ac{/Control}');
  expect(field.value).toBe(write('1,234.50'));
  // The caret stands after "1,2". Typing 9 gives 12,934.50, where the separator has moved but the
  // caret still follows the 9, now at 4.
  enter(3);
  await userEvent.keyboard('9');
  expect([field.value, field.selectionStart]).toEqual([write('12,934.50'), 4]);
  // The pasted text loses its spaces, and 55 goes in after "12,9". Five digits and two separators
  // then precede the caret, hence 7.
  await userEvent.keyboard('{Control>}v{/Control}');
  expect([field.value, field.selectionStart]).toEqual([write('1,295,534.50'), 7]);
  expect(onChange.mock.calls).toEqual([
    [12934.5, 'rate'],
    [1295534.5, 'rate'],
  ]);
  // One step takes back the paste and the other the 9, each with its regrouping, so the caret
  // returns to 3 as well.
  await undo();
  await undo();
  expect([field.value, field.selectionStart, field.selectionEnd]).toEqual([
    write('1,234.50'),
    3,
    3,
  ]);
  expect(onChange).toHaveBeenLastCalledWith(1234.5, 'rate');
});

test('an input method gives plain digits, and its letters change nothing', async () => {
  const { field, enter, leave } = await renderInput(CurrencyInput, { value: 1234.5 });
  enter(3);
  await compose('９');
  await compose('９０');
  // While the input method is composing, the text stays raw, with wide digits and old separators;
  // the mask waits for the end.
  expect(field.value).toBe('1,2９０34.50');
  await endComposing('９０');
  await vi.waitFor(() => expect(field.value).toBe('129,034.50'));
  expect(field.selectionStart).toBe(5);
  await compose('か');
  await endComposing('か');
  await vi.waitFor(() => expect(field.value).toBe('129,034.50'));
  // This composition isn't ended by the test. Leaving the field ends it, and the 7 must still
  // count.
  await compose('7');
  await leave();
  expect(field.value).toBe('1,290,734.50');
  expect(onChange.mock.calls).toEqual([
    [129034.5, 'rate'],
    [1290734.5, 'rate'],
  ]);
});

test.each([
  ['an amount', CurrencyInput, 48250],
  ['a time', TimeInput2, '08:20'],
  ['a date', DatePickerUnified, '2027-03-15'],
])('undo and redo never bring back what was refused: %s', async (_, Input, value) => {
  Config.set({ ampm: false });
  const { field, enter, leave } = await renderInput(Input as ComponentType<{ value?: unknown }>, {
    value,
  });
  const redo = () => userEvent.keyboard('{Control>}{Shift>}z{/Shift}{/Control}');
  const first = field.value;
  enter(0);
  await userEvent.keyboard('1');
  const changed = field.value;
  // Each refused composition leaves the text as it was, but takes up a step in the undo history.
  for (const letters of ['か', 'かき']) {
    await compose(letters);
    await endComposing(letters);
    await vi.waitFor(() => expect(field.value).toBe(changed));
  }
  const texts: string[] = [];
  for (const step of [undo, undo, undo, redo, redo, redo, undo, undo, undo]) {
    await step();
    texts.push(field.value);
  }
  // The first two undos step over the refused letters and show no change; the third takes back the
  // 1. Redo restores the 1 first and then passes the same two steps.
  expect(texts).toEqual([
    changed,
    changed,
    first,
    changed,
    changed,
    changed,
    changed,
    changed,
    first,
  ]);
  await leave();
  expect(field.value).toBe(first);
  expect(onChange).toHaveBeenLastCalledWith(value, 'rate');
});

// Fields can be made read-only by either of two properties, so times and hours are tried with
// both.
test.each<[string, unknown, unknown, object]>([
  ['a time', TimeInput2, '08:20', { isReadOnly: true }],
  ['a time, by its other property', TimeInput2, '08:20', { readOnly: true }],
  ['hours', BulkTimeInputUnified, 5_400_000, { isReadOnly: true }],
  ['hours, by their other property', BulkTimeInputUnified, 5_400_000, { readOnly: true }],
  ['a date', DatePickerUnified, '2027-03-15', { isReadOnly: true }],
  ['an amount', CurrencyInput, 48250, { isReadOnly: true }],
  ['an id', PatternInput, '123456789', { isReadOnly: true, pattern: '000-00-0000' }],
])('no key changes what can only be read: %s', async (_, Input, value, props) => {
  const { field, enter } = await renderInput(Input as ComponentType<{ value?: unknown }>, {
    value,
    ...props,
  });
  const before = field.value;
  enter();
  await userEvent.keyboard('{Backspace}{Control>}a{/Control}7');
  expect([field.value, ...listValues()]).toEqual([before]);
});

test('Enter that ends an input method finds the amount', async () => {
  const { field, enter } = await renderInput(CurrencyInput, { value: 12 });
  enter(0);
  // This event doesn't count as composing, so the field settles its value on it, in the middle of
  // the composition's end. The wide 9 must already be part of the amount by then.
  const pressEnter = () =>
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  field.addEventListener('compositionend', pressEnter);
  await compose('９');
  await endComposing('９');
  await vi.waitFor(() => expect(field.value).toBe('912.00'));
  expect(onChange.mock.calls).toEqual([[912, 'rate']]);
});

test('a time moves in full to another field, by clipboard or mouse', async () => {
  Config.set({ ampm: true });
  const { field, enter } = await renderInput(TimeInput2, { value: '14:15' });
  const note = page.getByLabelText('Note');
  enter();
  // Nothing is selected, only a caret is set, yet the cut takes the whole time and reports an
  // empty value.
  await userEvent.keyboard('{Control>}x{/Control}');
  expect([field.value, ...listValues()]).toEqual(['', '']);
  await userEvent.clear(note);
  await userEvent.keyboard('{Control>}v{/Control}');
  await expect.element(note).toHaveValue('02:15 pm');
  await userEvent.keyboard('{Control>}ac{/Control}');
  enter();
  await userEvent.keyboard('{Control>}v{/Control}');
  expect([field.value, ...listValues()]).toEqual(['02:15 pm', '', '14:15']);

  await userEvent.clear(note);
  // Only selected text can be dragged, and the drag has to start on it, hence the source position
  // near the left edge.
  field.select();
  await userEvent.dragAndDrop(page.getByLabelText('Rate'), note, {
    sourcePosition: { x: 20, y: 10 },
  });
  await expect.element(note).toHaveValue('02:15 pm');
  // Dragging moves the text, so the field ends up empty and reports that as its last value.
  expect([field.value, ...listValues()]).toEqual(['', '', '14:15', '']);
});

test('a time that is dropped into a field is reported at once, too', async () => {
  const { field } = await renderInput(TimeInput2, { value: '08:00', isApplyChangeOnBlur: true });
  const note = page.getByLabelText('Note');
  await userEvent.fill(note, '14:15');
  (note.element() as HTMLInputElement).select();
  await userEvent.dragAndDrop(note, page.getByLabelText('Rate'), {
    sourcePosition: { x: 20, y: 10 },
  });
  // The field is set to apply changes on blur, but the drop is reported without leaving it, and
  // replaces 08:00 instead of mixing with it.
  await vi.waitFor(() => expect(listValues()).toEqual(['14:15']));
  expect(document.activeElement).toBe(field);
});

test('pasted hours are reported at once, though typed ones wait', async () => {
  Config.set({ separator: '.', timeTotal: false });
  const { enter, leave } = await renderInput(BulkTimeInputUnified, { value: 5_400_000 });
  enter();
  // Copies the original hours before the 2 replaces them, so that they can be pasted later.
  await userEvent.keyboard('{Control>}ac{/Control}2');
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.keyboard('{Control>}a{/Control}3');
  await leave();
  enter();
  await userEvent.keyboard('{Control>}av{/Control}');
  // The typed 3 was reported on leaving, as 3 times 3,600,000 ms. The paste follows while the
  // focus is still in the field.
  await vi.waitFor(() => expect(listValues()).toEqual([10_800_000, 5_400_000]));
});

test('a copy of a hidden number is no number', async () => {
  const { field, enter } = await renderInput(PatternInput, {
    pattern: '000-00-0000',
    masking: { enabled: true },
    value: '123456789',
  });
  enter();
  await userEvent.keyboard('{Control>}acv{/Control}');
  // The stars replace the first seven characters of 123-45-6789. Pasting them back must neither
  // change the field nor report a value.
  expect([field.value, ...listValues()]).toEqual(['*******6789']);
});

test('what a browser fills in passes the mask, too', async () => {
  const { field } = await renderInput(CurrencyInput, { value: 12.5 });
  // Changes the text from a script and sends only an input event, without the beforeinput event
  // that typing has, so the mask must correct the text afterwards.
  const fillIn = (text: string) => {
    field.setRangeText(text, 0, field.value.length);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  };
  fillIn('1234.5');
  expect([field.value, ...listValues()]).toEqual(['1,234.5', 1234.5]);
  // A text without digits is refused: the previous amount comes back and no second report follows.
  fillIn('Amélie');
  expect([field.value, ...listValues()]).toEqual(['1,234.5', 1234.5]);
});
