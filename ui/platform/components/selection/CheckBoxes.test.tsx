/*
 * Checks the checkboxes and toggles in a real browser: how they report to their owner and to a
 * form, and which classes they get. The tests press what a user would press, often the label text,
 * and then compare the calls of two shared mocks. Because a form reports after rendering, those
 * calls are waited for.
 */
import { ThemeContext, type ThemeObject } from '@tovu/runtime';
import { type ComponentType, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CompactOn } from '../density/Density';
import { FormControl } from '../formControls/control/FormControl';
import { CheckBox } from './CheckBox';
import { CheckBoxControl } from './CheckBoxControl';
import { CheckBoxGroup } from './CheckBoxGroup';
import type { CheckedItemProps } from './CheckedItemControl';
import { SelectAllCheckbox } from './SelectAllCheckbox';
import { Toggle2, ToggleControl } from './ToggleControl';

const onChange = vi.fn();
const onFormChange = vi.fn();
// The mocks are shared, so calls left over from one test would break
// `toHaveBeenCalledExactlyOnceWith` in the next.
afterEach(() => void vi.clearAllMocks());

test.each<[string, ComponentType<CheckedItemProps>]>([
  ['CheckBoxControl', CheckBoxControl],
  ['ToggleControl', ToggleControl],
])('%s follows its owner, and has to be on when it is required', async (_name, Control) => {
  // The owner never listens to the control's changes. What a press changes is therefore the
  // control's own state, while the buttons change the props from outside.
  function Owner() {
    const [props, setProps] = useState<CheckedItemProps>({ checked: false });
    // Merges into the old props, so `checked: true` from "Tick" is still there after "Disable".
    const set = (more: typeof props) => () => setProps((old) => ({ ...old, ...more }));
    return (
      <FormControl onChange={onFormChange} displayErrors>
        <Control label="I agree" name="terms" required onChange={onChange} {...props} />
        <button type="button" onClick={set({ checked: true })}>
          Tick
        </button>
        <button type="button" onClick={set({ disabled: true })}>
          Disable
        </button>
      </FormControl>
    );
  }
  await render(<Owner />);
  const box = page.getByRole('checkbox');
  const required = expect.objectContaining({ errorCode: 'field required', fieldName: 'terms' });
  // The arguments here are a flag that is true when the list of errors is empty, a flag that turns
  // true once the user has changed something, and the errors.
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(false, false, [required]));
  await expect.element(box).toHaveAccessibleDescription('This is required.');

  await page.getByText('Tick').click();
  await expect.element(box).toBeChecked();
  await expect.element(box).toHaveAccessibleDescription('');
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, false, []));
  // A change that comes from the owner reaches the form, but isn't reported back to the owner. The
  // form's second flag also stays false for it.
  expect(onChange).not.toHaveBeenCalled();

  await page.getByText('I agree').click();
  // The owner still passes `checked: true`, yet the box goes off, since the control holds its own
  // value between changes of the prop.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(false, 'terms');
  await expect.element(box).not.toBeChecked();
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(false, true, [required]));

  await page.getByText('Disable').click();
  // `required` is still set, but a disabled field adds no error to the form.
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
});

test('a group reports all its flags, those of hidden options too', async () => {
  const option = (name: string, more = {}) => ({
    name,
    label: name,
    isVisible: true,
    isEnabled: true,
    ...more,
  });
  const options = [option('Mon'), option('Tue'), option('Wed', { isVisible: false })];
  const props = { groupLabel: 'Days', groupName: 'days', onChange };
  // Wed is on although its option is hidden. The group copies the whole record on a change, so a
  // press on Tue must not drop Wed.
  const groupValue = { Mon: true, Tue: false, Wed: true };
  const screen = await render(
    <CheckBoxGroup {...props} options={options} groupValue={groupValue} autoFocus />,
  );
  await expect.element(page.getByLabelText('Mon')).toHaveFocus();
  await page.getByLabelText('Tue').click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ Mon: true, Tue: true, Wed: true });

  await screen.rerender(
    <CheckBoxGroup {...props} options={options} groupValue={groupValue} isEnabled={false} />,
  );
  // Two, not three: the hidden Wed has no input at all.
  expect(screen.container.querySelectorAll('input:disabled')).toHaveLength(2);
  // `slice(2)` leaves just Wed, which is hidden, and without a visible option the group renders
  // nothing, not even its label.
  await screen.rerender(<CheckBoxGroup {...props} options={options.slice(2)} groupValue={{}} />);
  expect(screen.container.innerHTML).toBe('');
});

// The theme rounds a box if it has neither a label nor `required`. The three boxes have none of
// these, a label, and `required`, hence true, false, false.
test('a bare box is as round as the theme', async () => {
  const theme: ThemeObject = { main: { modifiers: { ROUNDED_CORNERS: true } } };
  const { container } = await render(
    <ThemeContext value={theme}>
      <CheckBox ariaLabel="Row" />
      <CheckBox label="Row" />
      <CheckBox ariaLabel="Row" required />
    </ThemeContext>,
  );
  const labels = [...container.querySelectorAll('label')];
  expect(labels.map((label) => label.classList.contains('m-rounded'))).toEqual([
    true,
    false,
    false,
  ]);
});

// Equal counts alone don't turn the box on: 0 of 0 is off, and a press there reports false. With 2
// of 5 a press asks for the rest, with 5 of 5 it clears them.
test.each([
  [0, 0, false, false],
  [2, 5, false, true],
  [5, 5, true, false],
])('with %i of %i selected the box is on: %j, and a press selects all: %j', async (...row) => {
  const [selectedCount, itemsCount, isOn, isSelected] = row;
  await render(
    <SelectAllCheckbox
      selectedCount={selectedCount}
      itemsCount={itemsCount}
      onSelectAll={onChange}
    />,
  );
  const box = page.getByRole('checkbox', { name: 'Select all' });
  expect((box.element() as HTMLInputElement).checked).toBe(isOn);
  await page.getByText(`(${selectedCount}/${itemsCount})`).click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith(isSelected);
});

test('a toggle has the classes of its size, label and surroundings', async () => {
  const { container } = await render(
    <>
      <Toggle2 title="Weekends" />
      <CompactOn>
        <Toggle2 label="Weekends" labelPos="right" size="small" />
      </CompactOn>
    </>,
  );
  const classNames = [...container.querySelectorAll('label')].map((label) => label.className);
  // Compares whole strings, so the order of the classes counts too. The first toggle shows the
  // default size, and the second gets `m-compact` from the `CompactOn` around it.
  expect(classNames).toEqual(['c-toggle m-medium', 'c-toggle m-compact m-small m-right-label']);
});
