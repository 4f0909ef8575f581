/*
 * Each case writes the bar's items as a string of keys, runs them through the pair list and the
 * marking, and prints "|" before each key that gets a line.
 */
import { User } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { listClosePairs, markSeparators } from './markSeparators';

const NEW_LOOK = ['ENABLE_VISUAL_REFRESH_STYLES'];

// In the last row, `b__extra_0` stays close to whatever precedes it, while `c__extra_1` matches no
// pair and gets the line.
test.each([
  [[], 'backButton objectScroller a__children_0', 'backButton objectScroller | a__children_0'],
  [[], 'backButton a__children_0 b__children_1', 'backButton a__children_0 | b__children_1'],
  [
    [],
    'objectScroller customContent x__children_0',
    'objectScroller customContent | x__children_0',
  ],
  [NEW_LOOK, 'customContent x__children_0', 'customContent x__children_0'],
  [[], 'a__children_0 actions', 'a__children_0 actions'],
  [[], 'a__children_0 b__extra_0 c__extra_1', 'a__children_0 b__extra_0 | c__extra_1'],
])('with %j, the items "%s" stand so: %s', (toggles, keys, expected) => {
  // Has to precede `render`, as `listClosePairs` checks the look when called.
  User.set({ company: { toggles } });
  const entries = keys.split(' ').map((key) => ({ key }));
  const render = (isDefault: boolean) =>
    markSeparators(entries, listClosePairs(), isDefault)
      .map(({ key, hasSeparator }) => (hasSeparator ? `| ${key}` : key))
      .join(' ');
  expect(render(true)).toBe(expected);
  // Without the default, no pair matters and the keys come back unmarked.
  expect(render(false)).toBe(keys);
});
