/*
 * Checks how keepEntry merges three states of a value: the user's entry, the value before the edit
 * and the one stored since. Phones are merged one by one, but an address with any edited line
 * stays wholly as entered.
 */
import { expect, test } from 'vitest';
import { keepEntry } from './saveChanges';

const phone = (number: string) => ({ number });

test.each([
  ['a field that only others have changed', 'old', 'old', 'theirs', 'theirs'],
  ['a field that both have changed', 'mine', 'old', 'theirs', 'mine'],
  [
    'each phone for itself',
    { home: phone('mine'), work: phone('old') },
    { home: phone('old'), work: phone('old') },
    { home: phone('theirs'), work: phone('theirs') },
    { home: phone('mine'), work: phone('theirs') },
  ],
  [
    'the lines of an address together',
    { street: 'mine', city: 'old' },
    { street: 'old', city: 'old' },
    { street: 'old', city: 'theirs' },
    { street: 'mine', city: 'old' },
  ],
])('a form takes what others have saved, and keeps its entries: %s', (...row) => {
  // The first column only fills the title.
  const [, entry, before, stored, expected] = row;
  expect(keepEntry(entry, before, stored)).toEqual(expected);
});
