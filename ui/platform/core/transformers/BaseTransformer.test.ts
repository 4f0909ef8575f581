/*
 * Checks how dates, times and custom fields are converted between the service's form and the
 * screen's. The results depend on two shared objects that the transformer reads at each call:
 * `Config` for the clock and date format, and `Device` for phones. `setClock` changes both, so a
 * test calls it before the conversion it is about, and the hooks set a 12-hour desktop before each
 * test and clear the settings afterwards. Times are mostly checked both ways, since a form that is
 * saved unchanged must not alter the stored value.
 */
import { Config } from '@tovu/runtime';
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { Device } from '../shell/Device';
import { BaseTransformer } from './BaseTransformer';

/**
 * One instance serves all tests because it keeps no clock or date settings of its own.
 */
const transformer = new BaseTransformer();

function setClock(isTwelveHours: boolean, isMobile = false) {
  Config.set({ ampm: isTwelveHours, dateFormat: 'MM/DD/YYYY' });
  // `Device` is changed in place, as the transformer holds a reference to the same object.
  Object.assign(Device, { mobile: isMobile });
}
beforeEach(() => setClock(true));
afterEach(() => {
  Config.set({ ampm: undefined, dateFormat: undefined });
  Object.assign(Device, { mobile: false });
});

// Each text is read strictly with the stored and the user's pattern first, and leniently only if
// that fails. A text that neither reading accepts is shown unchanged.
test.each([
  ['2024-01-31', '01/31/2024'],
  ['2024-01-31 00:00:00', '01/31/2024'],
  ['01/02/2024', '01/02/2024'],
  ['1/2/24', '01/02/2024'],
  ['none', 'none'],
  ['', ''],
  [undefined, ''],
])('shows the stored date %s as %s', (stored, shown) => {
  expect(transformer.date2Custom(stored)).toBe(shown);
});

test('a phone gets the stored date itself', () => {
  setClock(true, true);
  expect(transformer.date2Custom('2024-01-31')).toBe('2024-01-31');
});

test('a typed date goes to the service as an ISO date, and never as an empty one by mistake', () => {
  expect(transformer.custom2Date('01/31/2024')).toBe('2024-01-31');
  expect(transformer.custom2Date('')).toBe('');
  // February has no 30th, so the date can't be read and the marker text goes out; only an empty
  // input gives an empty result.
  expect(transformer.custom2Date('02/30/2024')).toBe('Invalid date');
});

describe.each([
  { isTwelveHours: true, isMobile: false, stored: '01:30p', view: ['01:30', 'pm'] },
  { isTwelveHours: true, isMobile: false, stored: '12:05a', view: ['12:05', 'am'] },
  { isTwelveHours: true, isMobile: true, stored: '01:30p', view: ['13:30', 'pm'] },
  { isTwelveHours: false, isMobile: false, stored: '13:30', view: ['13:30', ''] },
  { isTwelveHours: false, isMobile: false, stored: '00:05', view: ['00:05', ''] },
  { isTwelveHours: false, isMobile: true, stored: '13:30', view: ['13:30', ''] },
  { isTwelveHours: false, isMobile: true, stored: '00:05', view: ['00:05', ''] },
])('a stored time: %j', ({ isTwelveHours, isMobile, stored, view }) => {
  test('comes back as it was', () => {
    setClock(isTwelveHours, isMobile);
    const [time, marker] = transformer.custom2Time(stored);
    expect([time, marker]).toEqual(view);
    // On a 12-hour desktop "01:30" and "pm" are read as "01:30 pm", formatted as "01:30pm" and cut
    // by one letter to "01:30p". A phone reads "13:30" without its marker and reaches the same
    // text.
    expect(transformer.time2Custom(time, marker)).toBe(stored);
  });
});

test('in a 24-hour form a changed time counts as it is typed', () => {
  setClock(false);
  // If the marker counted here, "12:30" with "am" would turn into "00:30".
  expect(transformer.time2Custom('12:30', 'am')).toBe('12:30');
  expect(transformer.time2Custom('01:30', 'pm')).toBe('01:30');
  setClock(true, true);
  // The phone decides how the input is read, but `Config.ampm` still decides the stored form, so
  // 12:30 ends in "p".
  expect(transformer.time2Custom('12:30', 'am')).toBe('12:30p');
  expect(transformer.time2Custom('08:00', 'pm')).toBe('08:00a');
});

test('no time is an empty one in the morning, and back', () => {
  expect(transformer.custom2Time('')).toEqual(['', 'am']);
  expect(transformer.time2Custom('', 'pm')).toBe('');
  expect(transformer.time2Custom('99:99', 'pm')).toBe('Invalid date');
  // A text that is no time stays visible: if the field were empty, saving would delete the stored value.
  expect(transformer.custom2Time('about noon')).toEqual(['about noon', 'am']);
});

test('the service’s time of day is on the user’s clock, both ways', () => {
  // The round trip is exact because the seconds are zero: the client's format keeps only hours and
  // minutes.
  const wire = '13:30:00.000000';
  // Unlike the stored "01:30p", this form keeps the whole marker.
  expect(transformer.isoTimeToClient(wire)).toBe('01:30pm');
  expect(transformer.clientToIsoTime('01:30pm')).toBe(wire);
  setClock(false);
  expect(transformer.isoTimeToClient(wire)).toBe('13:30');
  expect(transformer.clientToIsoTime('13:30')).toBe(wire);
  expect([transformer.isoTimeToClient(''), transformer.clientToIsoTime('')]).toEqual([
    undefined,
    undefined,
  ]);
});

test('what users type is checked strictly', () => {
  // These two can be detached because they don't use `this`. `isValidClientTime` asks `this` for
  // the format, so it needs the wrapper below.
  const { isValidClientDate, isValidSSN } = transformer;
  const isValidTime = (text: string) => transformer.isValidClientTime(text);
  expect(['01/31/2024', '1/31/2024', '01/32/2024', ''].map(isValidClientDate)).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(['01:30pm', '1:30pm', '13:30'].map(isValidTime)).toEqual([true, false, false]);
  setClock(false);
  expect(['13:30', '9:30', '25:00'].map(isValidTime)).toEqual([true, false, false]);
  // An empty number passes, unlike an empty date, and the hyphens must be both present or both
  // absent.
  expect(['', '123456789', '123-45-6789', '123-456789', '1234567890'].map(isValidSSN)).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('custom fields get their values, choices and the texts of their attributes', () => {
  // Values and definitions are matched by the text of their index, so "1" finds 1.
  const fields = transformer.customFields(
    [
      { index: '1', value: 'Size "L"' },
      { index: 2, value: 0 },
      { index: 3, value: '2024-01-31' },
      { index: 4, value: '01:30p' },
      { index: 5, value: 7 },
    ],
    [
      { index: 1, type: 'CHAR', label: 'T shirt size', required: true, max_length: 0, length: 20 },
      { index: 2, type: 'INT', label: 'Children', default_value: 3, max_length: 2, length: 20 },
      { index: 3, type: 'DATE', label: 'Since' },
      { index: 4, type: 'TIME', label: 'Starts' },
      { index: 5, type: 'INT', items: [7, 8].map((n) => ({ index: n, value: `${n}` })) },
      { index: 6, type: 'CHAR', items: [], allow_new: true },
      { index: 7, type: 'BOOLEAN', label: 'Not shown' },
      { index: 8, type: 'LIST', items: [{ index: 1, value: 'Red' }], allow_new: true },
    ],
  );
  // Index 7 is left out because its type is not among the shown ones; index 6 stays although it
  // has no value.
  expect(fields.map((field) => field.index)).toEqual([1, 2, 3, 4, 5, 6, 8]);
  expect(fields[0]).toEqual({
    index: 1,
    value: 'Size &quot;L&quot;',
    items: undefined,
    label: 'T shirt size',
    type: 'CHAR',
    name: 't_shirt size',
    required: 'required',
    disabled: '',
    length: 20,
    allow_new: undefined,
  });
  // A `max_length` other than 0 wins over `length`; in the first field 0 falls back to 20.
  expect(fields[1]).toMatchObject({ value: 3, length: 2, required: '' });
  expect(fields[2]?.value).toBe('01/31/2024');
  expect(fields[3]?.value).toEqual(['01:30', 'pm']);
  // Having items turns the type into "LIST", and the choice is compared as text, so the number 7
  // selects "7".
  expect(fields[4]).toMatchObject({
    type: 'LIST',
    items: [
      { value: '7', selected: 'selected' },
      { value: '8', selected: '' },
    ],
  });
  // Even an empty list of items counts as a list.
  expect(fields[5]).toMatchObject({ type: 'LIST', items: [] });
  // With `allow_new`, a choice is a single pair of index and value, with no `selected` mark.
  expect(fields[6]?.items).toEqual([{ 1: 'Red' }]);
  // A default parameter replaces undefined but not null, so null has to be handled inside the
  // method too.
  expect(transformer.customFields(null, undefined)).toEqual([]);
});
