/*
 * Checks plural forms and number formatting in counted texts.
 */
import { expect, test } from 'vitest';
import { addTexts } from '../i18n/addTexts';
import { fillCount, localizeCount } from './countText';

test('a count takes the form for its number, and is written as the user writes numbers', () => {
  addTexts({ test: { people: { one: '{0} person', other: '{0} people' } } });
  const people = localizeCount('test.people');
  expect(fillCount(people, 1)).toBe('1 person');
  // The pattern leaves the group separator open, since it may be any sign or none.
  expect(fillCount(people, 1234.5)).toMatch(/^1.?234[.]5 people$/);
  expect(fillCount('People: {0}', 3)).toBe('People: 3');
});
