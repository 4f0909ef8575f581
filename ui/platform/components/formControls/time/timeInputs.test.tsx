/*
 * Drives the inputs for times and for amounts of hours in a browser page, with real keys, clicks
 * and drags. `renderInput` gives the field and the functions that enter and leave it, while the
 * shared `onChange` mock records what is reported. The tests then compare the field's text with
 * the list of reports, as the two often differ: a 12-hour field shows "01:30" for a reported
 * "13:30". Settings are global, so they are set before the input is rendered.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { msToFormattedHrs } from '../../../core/dates/decimalHours';
import { pretendDevice } from '../../../core/device/fakeShell';
import { ERROR_CODE } from '../../LibraryConstants';
import { onChange, renderInput } from '../masked/renderInput';
import { BulkTimeInputControl } from './BulkTimeInputControl';
import { BulkTimeInputUnified } from './BulkTimeInputUnified';
import { TimeInput2 } from './TimeInput2';

// `User` and `Config` outlive a test, so the 12-hour clock is set anew; otherwise the test that
// turns `ampm` off would change those after it.
beforeEach(() => {
  User.set({ locale: { decimal_separator: '.' } });
  Config.set({ ampm: true });
});
/**
 * Takes the first argument of each call, which is the value. The second is the field's name.
 */
const listValues = () => onChange.mock.calls.map(([value]) => value);

test('on a 12-hour clock a button tells and turns the half of the day', async () => {
  const { field } = await renderInput(TimeInput2, { value: '13:30' });
  expect(field.value).toBe('01:30');
  expect(field.ariaLabel).toBe('Rate, pm');
  const button = page.getByRole('button', { name: 'pm' });
  await expect.element(button).toHaveAccessibleDescription('Change to am');
  await button.click();
  await expect.element(page.getByRole('button', { name: 'am' })).toBeInTheDocument();
  // The text stays the same because a turn changes just the half of the day; the report of "01:30"
  // instead of "13:30" shows that it worked.
  expect([field.value, ...listValues()]).toEqual(['01:30', '01:30']);

  // An emptied field keeps its button, as the half then comes from the time before. The click has
  // no value to turn, so no report follows ''.
  await userEvent.clear(page.getByLabelText('Rate'));
  await page.getByRole('button', { name: 'am' }).click();
  expect(listValues()).toEqual(['01:30', '']);
});

test('a time of the afternoon can be typed as on a 24-hour clock', async () => {
  const { field, enter, leave } = await renderInput(TimeInput2, { isApplyChangeOnBlur: true });
  enter();
  await userEvent.keyboard('1330');
  await expect.element(page.getByRole('button', { name: 'pm' })).toBeInTheDocument();
  // Reports are spread after the field's text, so a list with one entry means that nothing was
  // reported yet.
  expect([field.value, ...listValues()]).toEqual(['13:30']);
  await leave();
  expect([field.value, ...listValues()]).toEqual(['01:30', '13:30']);
});

test('the end of a forgotten shift is typed as one likes', async () => {
  const props = { timeFormatterType: 'TIMESHEET_TIME', startTime: '08:00' } as const;
  const { field, enter, leave } = await renderInput(TimeInput2, props);
  for (const keys of ['530p', '5.5p']) {
    enter();
    // Selects the whole text first, so that the keys of the second round replace the time left by
    // the first.
    await userEvent.keyboard(`{Control>}a{/Control}${keys}`);
    await leave();
    expect([field.value, listValues().at(-1)]).toEqual(['05:30', '17:30']);
  }
});

test('half a time in the field of a phone leaves the time that was there', async () => {
  pretendDevice({ mobile: true });
  const { field, leave } = await renderInput(TimeInput2, { value: '13:30' });
  field.focus();
  await userEvent.keyboard('{Backspace}');
  // The browser gives a half-filled time field an empty value and sets `badInput`. So '' is
  // reported first, and leaving the field brings "13:30" back with a second report.
  expect([field.validity.badInput, listValues().at(-1)]).toEqual([true, '']);
  await leave();
  expect([field.value, listValues().at(-1)]).toEqual(['13:30', '13:30']);
});

test('24:00 is where the next day begins', async () => {
  Config.set({ ampm: false });
  const { field, enter, leave } = await renderInput(TimeInput2, { value: '24:00' });
  expect(field.value).toBe('00:00');
  enter();
  await userEvent.keyboard('{Control>}a{/Control}24:00');
  // The typed text stays as it is until the field is left, and becomes "00:00" then.
  expect(field.value).toBe('24:00');
  await leave();
  expect([field.value, listValues().at(-1)]).toEqual(['00:00', '00:00']);
});

test('a drag that nobody took leaves the time', async () => {
  const { field } = await renderInput(TimeInput2, { value: '14:15' });
  field.select();
  await userEvent.dragAndDrop(
    page.getByLabelText('Rate'),
    page.getByRole('button', { name: 'Save' }),
    {
      sourcePosition: { x: 20, y: 10 },
    },
  );
  // A button takes no drop, so the drag doesn't end as a move and the field must not be emptied.
  expect(field.value).toBe('02:15');
  expect(onChange).not.toHaveBeenCalled();
});

test('a phone brings its own field for times', async () => {
  pretendDevice({ mobile: true });
  const { field, leave } = await renderInput(TimeInput2, { value: '13:30' });
  expect([field.type, field.value]).toEqual(['time', '13:30']);
  expect(page.getByRole('button', { name: 'pm' }).elements()).toEqual([]);
  await userEvent.fill(page.getByLabelText('Rate'), '08:05');
  await leave();
  await vi.waitFor(() => expect(onChange.mock.calls).toEqual([['08:05', 'rate']]));
});

test('a break is kept to the minute', async () => {
  Config.set({ separator: '.', timeTotal: false });
  const { enter } = await renderInput(BulkTimeInputUnified, {});
  enter();
  const breaks = ['0:01', '0:20', '0:59'];
  await userEvent.keyboard(breaks.map((text) => `{Control>}a{/Control}${text}{Enter}`).join(''));
  // Enter puts 'submitted' into the same mock, which is not a value.
  const saved = listValues().filter((value) => value !== 'submitted');
  // The saved values are shown as the same times after a reload.
  expect(saved.map((value) => msToFormattedHrs(value))).toEqual(['00:01', '00:20', '00:59']);
});

test('hours can be typed while each change is reported, and 20 minutes stay that', async () => {
  Config.set({ separator: '.', timeTotal: true });
  const value = 20 * 60_000;
  const { field, enter, leave } = await renderInput(BulkTimeInputUnified, {
    value,
    isApplyChangeOnBlur: false,
    isAllowEmptyValue: true,
  });
  enter();
  await userEvent.keyboard('{Backspace}3');
  await leave();
  // 20 minutes are 1,200,000 ms, shown rounded as 0.33. Backspace and 3 pass through 0.3 and
  // return to the text 0.33, which must give the original value again and not 0.33 hours, or
  // 1,188,000 ms.
  expect([field.value, ...listValues()]).toEqual(['0.33', 0.3 * 3_600_000, value]);
  enter();
  await userEvent.keyboard('{Control>}a{/Control}{Backspace}15');
  // Each key is reported: the emptied field as undefined, then "1" as one hour and "15" as
  // fifteen.
  expect([field.value, ...listValues()]).toEqual([
    '15',
    0.3 * 3_600_000,
    value,
    undefined,
    3_600_000,
    54_000_000,
  ]);
});

test.each([
  ['times', TimeInput2],
  ['hours', BulkTimeInputUnified],
])('an owner adds icons to a field for %s', async (_, Input) => {
  // The builder is taken from the input's own statics.
  const icon = new Input.SimpleIconBuilder().setId('lock').setIconName('icon-lock').build();
  await renderInput(Input as typeof TimeInput2, { customConfig: { right: { icons: [icon] } } });
  expect(document.querySelector('.icon-lock')).not.toBeNull();
});

test('the bounds of an amount are in hours', () => {
  // Hours are turned into milliseconds for the value alone; the bounds are passed on as hours.
  const validate = (hours: number, props: object) =>
    BulkTimeInputControl.validate({ value: hours * 3_600_000, props });
  expect(validate(25, { max: 24 })).toEqual([ERROR_CODE.MAX_VALUE_VIOLATION]);
  expect(validate(-1, { min: 0, max: 24 })).toEqual([ERROR_CODE.MIN_VALUE_VIOLATION]);
  expect(validate(250_000, {})).toBe(null);
});
