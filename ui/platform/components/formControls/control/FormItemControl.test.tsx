/*
 * Renders form fields in a browser to check that they accept null as an empty value and show the
 * errors their owner passes. A table of factories feeds one shared test, which renders each field
 * with a callback, presses a key, then renders it again with errors instead. The search inputs
 * have their own test, without a form around them.
 */
import type { ReactElement } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CostCenterSelectControl } from '../../costCenters/CostCenterSelectControl';
import { CheckBoxControl } from '../../selection/CheckBoxControl';
import { RadioButton } from '../../selection/RadioButton';
import { RadioButtonGroupControl } from '../../selection/RadioButtonGroupControl';
import { SelectControl } from '../../selection/SelectUnifiedControl';
import { ToggleControl } from '../../selection/ToggleControl';
import { LinkInputControl } from '../inputs/LinkInputControl';
import { TextAreaUnifiedControl } from '../inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../inputs/TextInputControl';
import { RealTimeSearchInput } from '../search/RealTimeSearchInput';
import { SearchInput } from '../search/SearchInput';
import { FormControl } from './FormControl';

// Removes the spy on `console.error`, so that calls counted for one row don't fail the next.
afterEach(() => void vi.restoreAllMocks());

interface Props {
  errors?: string[];
  onChange?: () => void;
}
const base = { label: 'Place', value: null };
/**
 * Check boxes and toggles take their value as `checked`, so they need their own empty props.
 */
const switched = { label: 'Place', checked: null };

test.each<[string, (props: Props) => ReactElement]>([
  ['text input', (props) => <TextInputControl {...base} {...props} />],
  ['text area', (props) => <TextAreaUnifiedControl {...base} {...props} />],
  ['link input', (props) => <LinkInputControl {...base} savedValue={null} {...props} />],
  ['select', (props) => <SelectControl {...base} {...props} />],
  ['cost-center select', (props) => <CostCenterSelectControl {...base} {...props} />],
  ['check box', (props) => <CheckBoxControl {...switched} {...props} />],
  ['toggle', (props) => <ToggleControl {...switched} {...props} />],
  [
    'radio group',
    (props) => (
      <RadioButtonGroupControl {...base} {...props}>
        <RadioButton label="Office" value={1} />
      </RadioButtonGroupControl>
    ),
  ],
])('a %s takes null for empty, and says what its owner has against it', async (name, mount) => {
  // React logs its complaint about a null `value` on an input here, so the spy must exist before
  // the first render.
  const warn = vi.spyOn(console, 'error');
  const onChange = vi.fn();
  const screen = await render(<FormControl>{mount({ onChange })}</FormControl>);
  const field = screen.container.querySelector<HTMLElement>('input, textarea, select');
  field?.focus();
  // The space bar ticks a check box or radio button, while a letter is typed into the others.
  await userEvent.keyboard(field?.matches('[type=checkbox], [type=radio]') ? ' ' : 'a');
  // The row's name sets the expected count: 0 for `cost-center select`, 1 for `toggle`. Renaming a
  // row can change it.
  expect(onChange).toHaveBeenCalledTimes(name.includes('select') ? 0 : 1);
  expect(warn).not.toHaveBeenCalled();

  // Without `displayErrors` the form hides a field's own errors, so this text comes from the
  // owner's `errors`.
  await screen.rerender(<FormControl>{mount({ errors: ['Closed since March'] })}</FormControl>);
  const described = screen.container.querySelector<HTMLElement>('[aria-describedby]');
  await expect.element(described).toHaveAccessibleDescription('Closed since March');
  await expect.element(page.getByText('Closed since March')).toBeVisible();
});

test('for search fields null is empty, too', async () => {
  await render(
    <>
      <RealTimeSearchInput value={null} />
      <SearchInput value={null} onSearch={() => {}} />
    </>,
  );
  // A clear button would mean that null was taken for text.
  expect(page.getByRole('button', { name: 'Clear search' }).elements()).toEqual([]);
});
