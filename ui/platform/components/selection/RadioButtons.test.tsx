/*
 * Checks radio button groups in a real browser, first on their own and then inside a form. The
 * plain group shows just the value it is given, so its tests look at what it reports and at what
 * stays selected. The form tests mount the control in a `FormControl` and drive it through the
 * form's handle or by rendering again. One mock callback is shared and cleared after each test.
 */
import { User } from '@tovu/runtime';
import { type Ref, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormControl, type FormControlHandle } from '../formControls/control/FormControl';
import { getRequiredErrors } from './getRequiredErrors';
import { RadioButton } from './RadioButton';
import { RadioButtonGroup, type RadioButtonGroupProps } from './RadioButtonGroup';
import { RadioButtonGroupControl } from './RadioButtonGroupControl';

const onChange = vi.fn();
// A test below switches a toggle on for the user's company, so each test starts without toggles
// again.
beforeEach(() => User.set({ company: { toggles: [] } }));
afterEach(() => void vi.clearAllMocks());

const radios = () =>
  page
    .getByRole('radio')
    .elements()
    .map((element) => element as HTMLInputElement);

/**
 * The values are numbers, so the tests can tell a reported 2 from the text '2' that the DOM would
 * give.
 */
const schedules = [
  <RadioButton key="1" label="Weekly" value={1} />,
  <RadioButton key="2" label="Monthly" value={2} />,
];

// The group compares with `===`: 2 selects the second radio button, while the text '2' selects
// none.
test.each<[Partial<RadioButtonGroupProps>, boolean[]]>([
  [{ value: 2 }, [false, true]],
  [{ value: '2' }, [false, false]],
  [{}, [false, false]],
])('a group with %j has %j chosen', async (props, expected) => {
  await render(<RadioButtonGroup {...props}>{schedules}</RadioButtonGroup>);
  expect(radios().map(({ checked }) => checked)).toEqual(expected);
});

test('a group reports the value as it was given, under its own name', async () => {
  const onOwnChange = vi.fn();
  const screen = await render(
    <RadioButtonGroup label="Pay" value={1} onChange={onChange}>
      Choose:
      <p>Or ask</p>
      {schedules}
      <RadioButton label="Never" value={null} name="other" onChange={onOwnChange} />
    </RadioButtonGroup>,
  );
  // Without a `name` the group uses its label, which also replaces the 'other' of the last radio
  // button. Sharing one name makes the browser treat them as one group.
  expect(radios().map(({ name }) => name)).toEqual(['Pay', 'Pay', 'Pay']);
  expect(screen.container.textContent).toBe('PayWeeklyMonthlyNever');

  await page.getByLabelText('Monthly').click();
  await page.getByText('Never').click();
  // The name is undefined here because the label stands in for it on the inputs but not in the
  // callback. The value null arrives as null, not as a text.
  expect(onChange.mock.calls).toEqual([
    [2, undefined],
    [null, undefined],
  ]);
  // The group puts its own `onChange` on the cloned elements, which replaces this one.
  expect(onOwnChange).not.toHaveBeenCalled();
  // The group's `value` prop hasn't changed, so the first radio button stays selected.
  expect(radios().map(({ checked }) => checked)).toEqual([true, false, false]);
});

test('what is only to be read can be focused, but not changed', async () => {
  await render(
    <RadioButtonGroup value={1} onChange={onChange} isReadOnly>
      {schedules}
    </RadioButtonGroup>,
  );
  // HTML has no read-only state for radio buttons, so a click and an arrow key would both change
  // the choice if the component didn't prevent it.
  await page.getByText('Monthly').click();
  await userEvent.keyboard('{ArrowDown}');
  expect(onChange).not.toHaveBeenCalled();
  expect(radios().map(({ checked }) => checked)).toEqual([true, false]);
});

// Null and 0 count as answers, as just undefined is a missing one. The group heeds `isRequired`,
// not `required`, so the fourth row is valid without a value.
test.each([
  [{ isRequired: true }, false],
  [{ isRequired: true, value: null }, true],
  [{ isRequired: true, value: 0 }, true],
  [{ required: true }, true],
  [{ isRequired: true, isDisabled: true }, true],
  [{ isRequired: true, isDisabled: true, shouldValidateDisabled: true }, false],
])('a group with %j is valid: %j, and marked at once if not', async (props, isValid) => {
  const form: Ref<FormControlHandle> = { current: null };
  await render(
    <FormControl ref={form}>
      <RadioButtonGroupControl {...props}>{schedules}</RadioButtonGroupControl>
    </FormControl>,
  );
  const result = await new Promise((resolve) => form.current?.validate(resolve));
  expect(result).toMatchObject({ valid: isValid });
  // An invalid group marks both of its radio buttons, not just one.
  expect(document.querySelectorAll('.c-choice.m-error')).toHaveLength(isValid ? 0 : 2);
});

test('after a try to submit a group says that its answer is missing', async () => {
  const mount = (displayErrors: boolean, label?: string) => (
    <FormControl displayErrors={displayErrors}>
      <RadioButtonGroupControl label={label} isRequired>
        {schedules}
      </RadioButtonGroupControl>
    </FormControl>
  );
  // The answer is missing from the start, but its error text waits until `displayErrors` is set.
  const screen = await render(mount(false, 'Pay'));
  const group = page.getByRole('group');
  await expect.element(group).toHaveAccessibleDescription('');
  await screen.rerender(mount(true, 'Pay'));
  await expect.element(group).toHaveAccessibleDescription('Pay is required.');
  await screen.rerender(mount(true));
  await expect.element(group).toHaveAccessibleDescription('This is required.');
  await page.getByLabelText('Weekly').click();
  await expect.element(group).toHaveAccessibleDescription('');
});

test.each([
  [false, 'keeps a choice itself'],
  [true, 'waits for its owner'],
])('with the toggle %j a group in a form %s', async (isOn) => {
  User.set({
    company: { toggles: isOn ? ['R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX'] : [] },
  });
  const form: Ref<FormControlHandle> = { current: null };
  function Owner() {
    const [value, setValue] = useState<unknown>();
    return (
      <FormControl ref={form}>
        <RadioButtonGroupControl name="pay" value={value} isRequired onChange={onChange}>
          {schedules}
        </RadioButtonGroupControl>
        <button type="button" onClick={() => setValue(2)}>
          Accept
        </button>
      </FormControl>
    );
  }
  await render(<Owner />);
  // No option is selected yet, so the focus goes to the first radio button, whose input the group
  // hands to the form control.
  form.current?.focus(true);
  await expect.element(page.getByLabelText('Weekly')).toHaveFocus();

  await page.getByText('Monthly').click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith(2, 'pay');
  // `Owner` doesn't store what `onChange` tells it. With the toggle off the control selects
  // Monthly by itself; with it on, nothing is selected until Accept sets the value to 2.
  expect(radios().map(({ checked }) => checked)).toEqual([false, !isOn]);
  await page.getByText('Accept').click();
  await expect.element(page.getByLabelText('Monthly')).toBeChecked();
  expect(document.querySelector('.m-error')).toBeNull();
});

// Other codes are filtered out, and the result is null rather than an empty list if none is left.
test.each([
  [undefined, null],
  [['INVALID FORMAT'], null],
  [['field required', 'INVALID FORMAT'], ['field required']],
])('of %j, %j says that a value is missing', (errors, expected) => {
  expect(getRequiredErrors(errors)).toEqual(expected);
});
