/*
 * Drives the date field in a browser: types into it, walks through its calendar, pretends to be a
 * phone and places it in forms, then checks the text shown, the values reported and the errors.
 * Tests of the single field mostly mount it with `renderInput` and read the reports from the
 * shared `onChange` mock. Tests with a form read its validity from `onFormChange` instead. What is
 * typed depends on the date format in the shared configuration, which is therefore set again
 * before each test.
 */
import { Config } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { getTodayDate } from '../../../core/dates/calendarUtils';
import { pretendDevice } from '../../../core/device/fakeShell';
import { ERROR_CODE } from '../../LibraryConstants';
import { setUpPopupPage } from '../../popups/fakePage';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { FormControl, type FormControlProps } from '../control/FormControl';
import { onChange, renderInput } from '../masked/renderInput';
import { DatePickerControl } from './DatePickerControl';
import {
  type DatePickerHandle,
  type DatePickerProps,
  DatePickerUnified,
} from './DatePickerUnified';

setUpPopupPage();
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
/**
 * Keeps the reported date and drops the second argument, the field's name.
 */
const listValues = () => onChange.mock.calls.map(([value]) => value);
const getDialog = () => page.getByRole('dialog');
const getFocusedName = () => document.activeElement?.getAttribute('aria-label');

// Separators needn't match the format, and leading zeros and the century may be left out. Whatever
// is typed, the reported value has the form 2027-03-15.
test.each([
  ['MM/DD/YYYY', '03152027', '03/15/2027'],
  ['MM/DD/YYYY', '3/15/27', '03/15/2027'],
  ['DD.MM.YYYY', '15.3.27', '15.03.2027'],
  ['DD/MM/YYYY', '15-3-2027', '15/03/2027'],
])('a date is typed as one writes it, and reported once: %s %s', async (dateFormat, keys, text) => {
  Config.set({ dateFormat });
  const { field, enter, leave } = await renderInput(DatePickerUnified, {});
  expect(field.placeholder).toBe(dateFormat.toLowerCase());
  enter();
  await userEvent.keyboard(keys);
  await leave();
  // All calls are spread into the list, so a second report when the field is left would fail the
  // test.
  expect([field.value, ...onChange.mock.calls]).toEqual([text, ['2027-03-15', 'rate']]);
});

// 2045 would be after the latest date allowed, so "45" is taken as 1945.
test('a year of two digits is one that the field allows', async () => {
  const { enter, leave } = await renderInput(DatePickerUnified, { maxDate: '2027-01-14' });
  enter();
  await userEvent.keyboard('5/8/45');
  await leave();
  expect(listValues()).toEqual(['1945-05-08']);
});

test('half a date is a hint first, and an error once the field is left', async () => {
  const onInternalErrorsChange = vi.fn();
  const { field, enter, leave } = await renderInput(DatePickerUnified, {
    value: '2027-03-15',
    onInternalErrorsChange,
  });
  await expect.element(field).toHaveAccessibleDescription('Use the format mm/dd/yyyy.');
  enter();
  // Removes the last digit of the year, which leaves 03/15/202_.
  await userEvent.keyboard('{Backspace}');
  expect(field.ariaInvalid).toBe('false');
  await expect.element(page.getByText('Rate isn’t a valid date.')).toBeVisible();
  // Checked again now that the message is visible: it appears as a hint while the field still
  // counts as valid.
  expect(field.ariaInvalid).toBe('false');
  const restore = page.getByRole('button', { name: 'Restore date' });
  // The button to restore the date is the next stop after the field, so it can be reached by
  // keyboard before the error appears.
  await userEvent.tab();
  await expect.element(restore).toHaveFocus();
  await leave();
  // Half a date is reported as an empty value, while its text stays in the field for the user to
  // complete.
  expect([field.value, field.ariaInvalid, ...listValues()]).toEqual(['03/15/202_', 'true', '']);
  await restore.click();
  expect([field.value, field.ariaInvalid, ...listValues()]).toEqual([
    '03/15/2027',
    'false',
    '',
    '2027-03-15',
  ]);
  // The parent hears of the error once when it comes and once, with `null`, when it goes, not at
  // every key.
  expect(onInternalErrorsChange.mock.calls).toEqual([
    [[ERROR_CODE.INVALID_INPUT_DATE_FORMAT], 'rate'],
    [null, 'rate'],
  ]);
});

// 30 February can't be converted to the user's format, so the text is shown as it was stored.
// Entering and leaving the field reports nothing, which keeps the stored value until the user
// clears it.
test('a day that does not exist stays until it is cleared', async () => {
  const { field, enter, leave } = await renderInput(DatePickerUnified, { value: '2027-02-30' });
  enter();
  await leave();
  expect([field.value, field.ariaInvalid, ...listValues()]).toEqual(['2027-02-30', 'true']);
  await page.getByRole('button', { name: 'Clear' }).click();
  expect([field.value, field.ariaInvalid, ...listValues()]).toEqual(['', 'false', '']);
});

// After the new value arrives, the button must offer to clear the field. Restoring would put the
// date of 1980 into a record that has none.
test('the date of another record is none to go back to', async () => {
  const { rerender } = await render(<DatePickerUnified label="Born" value="1980-03-15" />);
  await rerender(<DatePickerUnified label="Born" value="" />);
  await page.getByLabelText('Born').click();
  await userEvent.keyboard('03{Tab}');
  await expect.element(page.getByRole('button', { name: 'Clear' })).toBeVisible();
});

test('a bound that comes while one types leaves the text', async () => {
  const mount = (props: DatePickerProps) => (
    <DatePickerUnified label="From" value="2027-03-15" {...props} />
  );
  const ref: { current: DatePickerHandle | null } = { current: null };
  const { rerender } = await render(mount({ ref }));
  const field = page.getByLabelText('From');
  await userEvent.click(field);
  await userEvent.keyboard('{Control>}a{/Control}04');
  // The value is the same as before and just the bound is new, so the render must not reset what
  // is being typed.
  await rerender(mount({ ref, minDate: '2027-01-01' }));
  await expect.element(field).toHaveValue('04/__/____');
  // The handle gives both the raw text and the date read from it, which is empty as long as the
  // date is incomplete.
  expect(ref.current).toEqual({ inputValue: '04/__/____', value: '' });
  // A value that really differs does replace the half-typed text.
  await rerender(mount({ ref, value: '2027-05-01' }));
  await expect.element(field).toHaveValue('05/01/2027');
  expect(ref.current?.value).toBe('2027-05-01');
});

test('a date that waits for the field to be left is still reported once', async () => {
  const { enter, leave } = await renderInput(DatePickerUnified, { isApplyChangeOnBlur: true });
  enter();
  await userEvent.keyboard('03152027');
  expect(onChange).not.toHaveBeenCalled();
  await leave();
  // Entering and leaving once more without typing must not report the same date again.
  enter();
  await leave();
  expect(listValues()).toEqual(['2027-03-15']);
});

test('the keys find a date', async () => {
  const { field, enter } = await renderInput(DatePickerUnified, { value: '2027-03-30' });
  enter();
  await userEvent.keyboard(' ');
  // Space opens the calendar with the focus on the selected day. The cell's name also says that it
  // is selected.
  expect([field.ariaExpanded, getFocusedName()]).toEqual(['true', '30 March 2027 selected']);
  // The path is 31 March, 1 April, 8 April, 8 May, and then Home goes to the Sunday of that week,
  // 2 May.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowDown}{PageDown}{Home}');
  expect(getFocusedName()).toBe('2 May 2027');
  await userEvent.keyboard('{Enter}');
  expect([field.value, ...listValues()]).toEqual(['05/02/2027', '2027-05-02']);
  // Choosing a day closes the calendar and gives the focus back to the field, so that the keys go
  // on working there.
  expect([field.ariaExpanded, document.activeElement]).toEqual(['false', field]);

  // Tab moves only within the calendar.
  await userEvent.keyboard('{ArrowDown}{Shift>}{Tab}{Tab}{/Shift}');
  // The arrow key opened the calendar from the field, as the space key did above.
  expect(getFocusedName()).toBe('Show next');
  await userEvent.keyboard('{Tab}{Tab}{Tab}{Tab}');
  expect(getFocusedName()).toBe('Show previous');
});

test('from year to month to day', async () => {
  await renderInput(DatePickerUnified, { value: '2027-03-30', maxDate: '2031-05-10' });
  await page.getByRole('button', { name: 'Open calendar' }).click();
  await page.getByRole('button', { name: 'Show next' }).click();
  // The title of the page is a button whose name starts with the month and goes on after it, hence
  // the pattern.
  const month = page.getByRole('button', { name: /^April 2027/ });
  // The focus stays, so only a live region can announce the new month.
  expect(month.element().closest('[aria-live=polite]')).not.toBeNull();
  // The title leads one view up, from days to months and then from months to years.
  await month.click();
  await page.getByRole('button', { name: /^2027,/ }).click();
  // 2027 is the last year of its page, 2019 - 2027, so 2031 and 2032 are on the next one.
  await page.getByRole('button', { name: 'Show next' }).click();
  await expect.element(page.getByRole('button', { name: '2032' })).toBeDisabled();
  await page.getByRole('button', { name: '2031' }).click();
  // May can be chosen although the bound falls within it, because a month counts as possible if
  // any of its days is.
  await page.getByRole('button', { name: 'May 2031' }).click();
  await expect.element(page.getByRole('button', { name: '11 May 2031' })).toBeDisabled();
  // This page ends on 31 May, after the bound of 10 May, so no later page has a day to choose.
  await expect.element(page.getByRole('button', { name: 'Show next' })).toBeDisabled();
  await page.getByRole('button', { name: '10 May 2031' }).click();
  // Choosing a year or a month just leads one view down. The day is the one choice that gets
  // reported.
  expect(listValues()).toEqual(['2031-05-10']);
});

test('a month is chosen by its first day, also where the bound comes after that', async () => {
  const props = { calendarStep: 'month', minDate: '2027-03-15' } as const;
  await renderInput(DatePickerUnified, { ...props, value: '2027-05-01' });
  await page.getByRole('button', { name: 'Open calendar' }).click();
  await page.getByRole('button', { name: 'March 2027' }).click();
  // The reported day, 1 March, is before the bound of 15 March. Months are compared as 2027-03, so
  // it is accepted.
  expect(listValues()).toEqual(['2027-03-01']);
  // Validation has to compare by month as well, or it would reject a month that the calendar
  // offers.
  expect(DatePickerControl.validate({ value: '2027-03-01', props })).toBe(null);
});

// The box is lower than its content so that it can scroll, which the last step needs.
test('the calendar of a field closes alone, and its icon closes it, too', async () => {
  ViewPopupService.showPopup({
    componentElement: (
      <PopupWrapper>
        <PopupWrapper.Body>
          <div data-testid="box" style={{ height: 200, overflow: 'auto' }}>
            <DatePickerUnified label="From" />
            <div style={{ height: 600 }} />
          </div>
        </PopupWrapper.Body>
      </PopupWrapper>
    ),
  });
  const field = page.getByRole('combobox', { name: 'From' });
  const icon = page.getByRole('button', { name: 'Open calendar' });
  const calendar = page.getByRole('grid');
  await expect.element(getDialog()).toHaveFocus();
  // The popup may still be sliding in. This click waits until the field stands still.
  await field.click();
  await icon.click();
  await expect.element(calendar).toBeVisible();
  // The click on the icon must not first close the calendar as a click outside and then open it
  // again.
  await icon.click();
  await expect.element(calendar).not.toBeInTheDocument();
  await icon.click();
  await userEvent.keyboard('{Escape}');
  await expect.element(calendar).not.toBeInTheDocument();
  // Escape closed the calendar but not the popup around it, since the field is still there.
  await expect.element(field).toBeVisible();

  await icon.click();
  await field.click();
  // A click on the field doesn't count as one outside the calendar.
  await expect.element(calendar).toBeVisible();
  // Scrolling the box moves the field away from under its calendar, so the calendar closes.
  page.getByTestId('box').element().scrollTop = 5;
  await expect.element(calendar).not.toBeInTheDocument();
});

test('today can be chosen unless it is out of bounds', async () => {
  const today = getTodayDate();
  const { field } = await renderInput(DatePickerUnified, {});
  await page.getByRole('button', { name: 'Open calendar' }).click();
  expect(getFocusedName()).toMatch(/ Today$/);
  // The cell of the current day has a name that ends in "Today" too. `exact` picks the button
  // instead.
  await getDialog().getByRole('button', { name: 'Today', exact: true }).click();
  // The text depends on the day of the run, so it is just checked to be there. The reported value
  // is compared in full.
  expect([field.value !== '', ...listValues()]).toEqual([true, today]);
  await render(<DatePickerUnified label="Born" maxDate="1999-12-31" />);
  // The first field is still on the page, so the last button is the one of the new field.
  await page.getByRole('button', { name: 'Open calendar' }).last().click();
  // Today is after the bound, so the calendar opens at the nearest possible day.
  expect(getFocusedName()).toBe('31 December 1999');
  await expect
    .element(getDialog().getByRole('button', { name: 'Today', exact: true }))
    .toBeDisabled();
});

test('a phone brings its own field for dates', async () => {
  pretendDevice({ mobile: true });
  const { field, leave } = await renderInput(DatePickerUnified, {
    value: '2027-03-15',
    calendarStep: 'month',
    minDate: '2027-01-10',
  });
  // A native month input takes values such as 2027-03, so the value and the bound both lose their
  // day.
  expect([field.type, field.value, field.min]).toEqual(['month', '2027-03', '2027-01']);
  expect(page.getByRole('button', { name: 'Open calendar' }).elements()).toEqual([]);
  await userEvent.fill(page.getByLabelText('Rate'), '2027-04');
  await leave();
  // The month from the phone is completed with its first day, the same form that the calendar
  // reports.
  expect(onChange.mock.calls).toEqual([['2027-04-01', 'rate']]);
});

test('a phone shows a date that can’t be changed in the user’s format, until it can', async () => {
  pretendDevice({ mobile: true });
  const { rerender } = await render(
    <DatePickerUnified label="Born" value="2027-03-15" isReadOnly />,
  );
  const field = page.getByLabelText('Born');
  await expect.element(field).toHaveValue('03/15/2027');
  await rerender(<DatePickerUnified label="Born" value="2027-03-15" />);
  // A native date input holds its value as year, month and day, whatever format it displays.
  await expect.element(field).toHaveValue('2027-03-15');
});

/**
 * The first argument is whether the form is valid, the third the list of errors. The tests look at
 * the latest call, as the form may report several times.
 */
const onFormChange = vi.fn();

function TestForm(props: FormControlProps) {
  const [date, setDate] = useState('2027-02-30');
  return (
    <FormControl onChange={onFormChange} {...props}>
      <DatePickerControl label="Until" name="until" value={date} onChange={setDate} />
      <button type="button">Save</button>
    </FormControl>
  );
}

test('half a date in an optional field keeps the form from being saved', async () => {
  const { rerender } = await render(<TestForm />);
  const field = page.getByLabelText('Until');
  await userEvent.click(field);
  await userEvent.keyboard('{Control>}a{/Control}0315');
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  // The form's report may come after the click, so the check is repeated until it holds.
  await vi.waitFor(() =>
    expect(onFormChange).toHaveBeenLastCalledWith(false, true, [
      expect.objectContaining({
        errorCode: ERROR_CODE.INVALID_INPUT_DATE_FORMAT,
        template: '{fieldLabel} isn’t a valid date.',
      }),
    ]),
  );
  await rerender(<TestForm displayErrors />);
  await expect.element(field).toHaveValue('03/15/____');
  // The field's own hint and the error that the form displays have the same text, which must not
  // appear twice.
  expect(page.getByText('Until isn’t a valid date.').elements()).toHaveLength(1);
  await userEvent.click(field);
  await userEvent.keyboard('{End}{Control>}a{/Control}{Delete}');
  // The field isn't required, so emptying it is enough to make the form valid again.
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
});

// The first row removes one part of a stored date, the second fills in just one part of an empty
// field. With no stored date to return to, the button clears the field.
test.each([
  ['a stored date', '2027-03-15', '{ArrowRight}{Backspace}', 'Restore date', '2027-03-15'],
  ['nothing', '', '02', 'Clear', ''],
])('half a date in the field of a phone is told, after %s', async (_, date, keys, way, after) => {
  pretendDevice({ mobile: true });
  const TestPhoneForm = () => {
    const [value, setValue] = useState(date);
    return (
      <FormControl onChange={onFormChange}>
        <DatePickerControl label="Until" value={value} onChange={setValue} />
        <button type="button">Save</button>
      </FormControl>
    );
  };
  await render(<TestPhoneForm />);
  const field = page.getByLabelText('Until');
  (field.element() as HTMLInputElement).focus();
  await userEvent.keyboard(keys);
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  await expect.element(page.getByText('Until isn’t a valid date.')).toBeVisible();
  expect(onFormChange).toHaveBeenLastCalledWith(false, true, [
    expect.objectContaining({ errorCode: ERROR_CODE.INVALID_INPUT_DATE_FORMAT }),
  ]);
  await userEvent.click(page.getByRole('button', { name: way }));
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
  await expect.element(field).toHaveValue(after);
  // A native date input has an empty `value` while it is half filled, so the value can't tell half
  // a date from none. `badInput` can, and shows here that no typed part is left behind.
  expect((field.element() as HTMLInputElement).validity.badInput).toBe(false);
});

test('a date is checked again when its bound moves with another field', async () => {
  function Period() {
    const [from, setFrom] = useState('2027-03-15');
    return (
      <FormControl onChange={onFormChange}>
        <DatePickerControl label="From" value={from} onChange={setFrom} />
        {/* `value` stays empty, to test that the field checks a date that its parent component doesn't store. */}
        <DatePickerControl label="To" value="" minDate={from} />
      </FormControl>
    );
  }
  await render(<Period />);
  const type = async (label: string, keys: string) => {
    await page.getByLabelText(label).click();
    await userEvent.keyboard(`{Control>}a{/Control}${keys}`);
  };
  const getValidity = () => onFormChange.mock.lastCall?.[0];
  await type('To', '03202027');
  await type('From', '03252027');
  // "To" is 20 March and its bound is now 25 March, so it becomes invalid without being touched.
  await vi.waitFor(() => expect(getValidity()).toBe(false));
  await type('From', '03102027');
  await vi.waitFor(() => expect(getValidity()).toBe(true));
  // The date typed here survived both changes of the bound, although the parent passes an empty
  // `value` all along.
  await expect.element(page.getByLabelText('To')).toHaveValue('03/20/2027');
});

// Bounds may be written in the user's format, and one that isn't a date, such as "soon", is
// ignored. Without any bounds, 1900-01-01 is still too early. 2027 is no leap year, so 29 February
// is a format error, not one of range.
test.each([
  ['', {}, null],
  ['', { required: true }, [ERROR_CODE.REQUIRED]],
  ['2027-01-01', { required: true, minDate: '2027-01-02' }, [ERROR_CODE.DATE_OUT_OF_RANGE]],
  ['2027-01-01', { maxDate: '01/01/2027' }, null],
  ['2027-01-01', { minDate: 'soon' }, null],
  ['1900-01-01', {}, [ERROR_CODE.DATE_OUT_OF_RANGE]],
  ['2027-02-29', {}, [ERROR_CODE.INVALID_INPUT_DATE_FORMAT]],
])('"%s" with %o: %o', (value, props, errors) => {
  // The errors are ready once the control is constructed, so nothing has to be rendered.
  expect(new DatePickerControl({ value, ...props }).state.errors ?? null).toEqual(errors);
});
