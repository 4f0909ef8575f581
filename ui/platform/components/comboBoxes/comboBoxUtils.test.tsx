/*
 * Checks the pure functions behind the combobox: looking up a value's text, filtering, and naming
 * the browse button.
 */
import { expect, test } from 'vitest';
import {
  type ComboSource,
  type ComboValue,
  filterOptions,
  getBrowseAriaLabel,
  getStateFromValue,
} from './comboBoxUtils';

/**
 * Mixes text and number values, because values are compared as texts: 5 finds '5', and '0' finds
 * 0.
 */
const options = [
  { label: 'Five (net)', value: '5' },
  { label: 'Zero', value: 0 },
  { label: null, value: 'x' },
];

// A default of 0 counts as a value and lets "Delft" through; an empty one doesn't.
test.each<[ComboValue, ComboSource, string]>([
  [5, {}, 'Five (net)'],
  ['0', {}, 'Zero'],
  [null, {}, ''],
  ['Delft', {}, ''],
  ['Delft', { isAllowNew: true }, 'Delft'],
  ['Delft', { defaultValue: 0 }, 'Delft'],
  ['Delft', { defaultValue: '' }, ''],
])('the value %j with %j is shown as "%s"', (value, source, text) => {
  expect(getStateFromValue(value, { options, ...source }).inputValue).toBe(text);
});

test('a text is found anywhere in a label, in any case, and literally', () => {
  const find = (text: string) => filterOptions({ options }, text).map((option) => option);
  expect(find('(NET)')).toEqual([options[0]]);
  expect(find('e.o')).toEqual([]);
  expect(find('')).toEqual(options);
});

// Only strings are collected from nested elements, so the number 2 is left out of the name.
test.each([
  ['Employee', 'Browse Employee'],
  [
    <b key="a">
      Cost <i>center</i>
      {2}
    </b>,
    'Browse Cost center',
  ],
  [undefined, 'Browse'],
])('the button that browses names what it is for', (label, name) => {
  expect(getBrowseAriaLabel(label)).toBe(name);
});
