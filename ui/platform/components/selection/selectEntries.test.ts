/*
 * Checks which label and value a select shows for a given value, and how its entries are sorted.
 * The first test is a table whose rows give the entries, the value, an optional empty entry and
 * the expected result. Entries without a `value` or `label` field are deliberate, as both
 * functions must cope with them.
 */
import { expect, test } from 'vitest';
import { findShownEntry, type SelectEntry, sortSelectOptions } from './selectEntries';

const fields = { labelFieldName: 'label', valueFieldName: 'value' };
const A = { label: 'A', value: 'a' };
const FIVE = { label: 'Five', value: '5' };
const group = (...options: SelectEntry[]) => ({ groupLabel: 'G', options });
const none = { label: 'None', value: '' };

// A missing value still yields a label but counts as missing, unless `emptyEntry` matches: null
// becomes '' as text, which equals the value of `none`. An option whose own value is undefined
// never matches, even for an undefined value.
test.each<[string, SelectEntry[], unknown, typeof none | undefined, [string, unknown, boolean]]>([
  ['a number finds its text', [A, FIVE], 5, undefined, ['Five', '5', false]],
  ['a value in a group', [A, group(group(FIVE))], '5', undefined, ['Five', '5', false]],
  ['no value shows the first option', [A, FIVE], null, undefined, ['A', null, true]],
  ['the first of a group too', [group(), group(FIVE)], '', undefined, ['Five', '', true]],
  ['but none after an empty group', [group(), A], '', undefined, ['', '', true]],
  ['an unknown value shows nothing', [A], 'X', undefined, ['', 'X', true]],
  [
    'an option without a value is no match',
    [{ label: 'A' }],
    undefined,
    undefined,
    ['A', undefined, true],
  ],
  ['the empty entry comes first', [{ label: 'Other', value: '' }], null, none, ['None', '', false]],
  ['an unknown value beside it', [A], 'X', none, ['', 'X', true]],
])('%s', (_name, options, value, emptyEntry, [label, shownValue, isMissing]) => {
  const shown = findShownEntry(options, value, { ...fields, emptyEntry });
  expect(shown).toEqual({ label, value: shownValue, isMissing });
});

test('options are sorted by label whatever its case, before the groups', () => {
  const entries = [
    { label: 'b' },
    group(),
    { label: 'A' },
    { value: 1 },
    { label: 'é' },
    { label: 'F' },
  ];
  // A copy of the order, to prove that sorting returns a new array and leaves the given one alone.
  const before = [...entries];
  expect(sortSelectOptions(entries, 'label')).toEqual([
    { label: 'A' },
    { label: 'b' },
    { label: 'é' },
    { label: 'F' },
    { value: 1 },
    group(),
  ]);
  expect(entries).toEqual(before);
});
