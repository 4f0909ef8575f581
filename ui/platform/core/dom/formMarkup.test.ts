/*
 * Covers reading forms rendered as markup, first as a flat list of fields and then as a nested
 * record, and the attributes with which a time input keeps a whole moment. The forms are parsed
 * from text and put into the document, and are removed after each test.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getFormFields, serializeForm } from './formMarkup';
import { ti } from './ti';

// A field counts as a date when its placeholder equals `dateHolder`, as that of "day" does below.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY', dateHolder: 'mm/dd/yyyy' }));
afterEach(() => document.body.replaceChildren());

function render(markup: string) {
  const form = document.createElement('form');
  form.innerHTML = markup;
  document.body.append(form);
  return form;
}

// By default the empty, nameless, disabled and unchecked fields are missing. A checked box gives
// true rather than its text, and the date is turned into the ISO form.
test('the fields of a form', () => {
  const form = render(`
    <input name="name" value="Ann" data-id="7">
    <input name="empty" value=""><input value="nameless"><input name="off" value="1" disabled>
    <input name="day" value="1/5/2024" placeholder="mm/dd/yyyy">
    <input type="checkbox" name="on" checked><input type="checkbox" name="out">
    <select name="team"><option value="3">Sales</option></select>`);
  expect(getFormFields(form)).toEqual([
    { name: 'name', value: 'Ann', data: { id: '7' } },
    { name: 'day', value: '2024-01-05', data: {} },
    { name: 'on', value: true, data: {} },
    { name: 'team', value: '3', data: {} },
  ]);
  const options = { skipDisabled: false, skipFalsyValues: false, readDataAttrs: false };
  expect(getFormFields(form, options)).toContainEqual({ name: 'off', value: '1' });
  expect(getFormFields(form, options)).toContainEqual({ name: 'out', value: false });
});

// A part ending in "[]" opens a list, and the rest of the name goes into a new item of it, so
// "rows[].name" gives a list with one record. In a last part such as "list[x]" the text in the
// brackets is dropped and the value appended.
test('names with dots and brackets make records and lists', () => {
  const form = render(`
    <input name="a.b.c" value="1"><input name="a.b.d" value="2">
    <input name="ids[]" value="3"><input name="ids[]" value="4"><input name="a.list[x]" value="5">
    <input name="rows[].name" value="6">
    <input type="radio" name="r" value="yes" checked><input type="radio" name="r" value="no">
    <input name="__proto__.isAdmin" value="1">`);
  // Keeping falsy values lets the unchecked radio button through as an empty text, which mustn't
  // replace "yes".
  const record = serializeForm({ 0: form, length: 1 }, { skipFalsyValues: false });
  expect(record).toMatchObject({
    a: { b: { c: '1', d: '2' }, list: ['5'] },
    ids: ['3', '4'],
    rows: [{ name: '6' }],
    r: 'yes',
  });
  // Names come from the markup, so "__proto__" in one mustn't reach the prototype that all objects
  // share.
  expect('isAdmin' in {}).toBe(false);
});

// Even an empty array is refused with undefined, whereas an array-like object without a form gives
// an empty record.
test('a plain list is no form', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(serializeForm([])).toBeUndefined();
  expect(log).toHaveBeenCalledWith('serializeForm -> $form is ARRAY!');
  log.mockRestore();
});

// In July, New York is four hours behind UTC, so 17:30 becomes 13:30, or 01:30 pm. The seconds and
// milliseconds don't show in the input's value; `data-stamp` carries them, so that reading the
// input gives back exactly the same moment.
test.each([
  [true, '01:30', 'pm', ' data-ampm=pm'],
  [false, '13:30', '', ''],
])('a time input holds its moment (12-hour clock: %s)', (isAmPm, time, ampm, mark) => {
  User.set({ locale: { time_of_day_am_pm: isAmPm }, timezone: { name: 'America/New_York' } });
  const moment = Date.parse('2024-07-01T17:30:15.250Z');
  const parts = ti(moment);
  const attrs = `data-date="2024-07-01" data-stamp="15.250"${mark} value="${time}"`;
  expect(parts).toEqual({ date: '2024-07-01', time, ampm, stamp: '15.250', attrs });
  const input = render(`<input ${attrs}>`).querySelector('input') as HTMLInputElement;
  expect(ti(input)).toBe(moment);
  // Without a time there is no moment, although the date and the stamp are still there.
  input.value = '';
  expect(ti(input)).toBeUndefined();
});

test('a date text stays within its attribute', () => {
  User.set({ locale: { time_of_day_am_pm: true } });
  expect(ti('2024-07-01').attrs).toBe(
    'data-date="2024-07-01" data-stamp="00.000" data-ampm="am" value=""',
  );
  // The quote in this text would end the attribute if it weren't escaped, and an image would
  // appear in the document. Read back through `dataset`, the text is unchanged.
  const input = render(`<input ${ti('"><img src=x>').attrs}>`)
    .firstElementChild as HTMLInputElement;
  expect(input.dataset.date).toBe('"><img src=x>');
  expect(document.querySelector('img')).toBeNull();
});
