/*
 * Checks how mergeChanges joins one person's edit with what others have stored meanwhile. It
 * compares three states of a value: what the sender had read, what they sent, and what is stored
 * now.
 */
import { expect, test } from 'vitest';
import { mergeChanges } from '../../mergeChanges';

const phone = (number: string) => ({ number });
/**
 * Takes the primary number first and the secondary ones as pairs of type and value.
 */
const numbers = (ssn: string, ...others: [string, string][]) => ({
  primary_number: { type: 'SSN', value: ssn },
  secondary_numbers: others.map(([type, value]) => ({ type, value })),
});

// The columns are the case, the known, sent and stored values, and the outcome. In the last case
// the sender moves job 1 and adds job 3, while others replace job 2 by job 5 on the same day and
// add job 4; all four changes survive.
test.each<[string, known: unknown, sent: unknown, stored: unknown, expected: unknown]>([
  ['what only others have changed', 'old', 'old', 'theirs', 'theirs'],
  ['what both have changed', 'old', 'mine', 'theirs', 'mine?'],
  [
    'each phone for itself',
    { home: phone('old'), work: phone('old') },
    { home: phone('mine'), work: phone('old') },
    { home: phone('theirs'), work: phone('theirs') },
    { home: 'mine?', work: phone('theirs') },
  ],
  [
    'the lines of an address together',
    { street: 'old', city: 'old' },
    { street: 'mine', city: 'old' },
    { street: 'old', city: 'theirs' },
    'mine?',
  ],
  [
    'each identity number for itself, of which one is new and one was taken out',
    numbers('old', ['TAX', 'old'], ['NSS', 'old']),
    numbers('old', ['TAX', 'mine']),
    numbers('theirs', ['TAX', 'old'], ['NSS', 'old'], ['SIN', 'theirs']),
    numbers('theirs', ['TAX', 'mine'], ['SIN', 'theirs']),
  ],
  [
    'each job by its day, as forms have it',
    [
      { id: 1, date_from: '2025-01-01' },
      { id: 2, date_from: '2024-01-01' },
    ],
    [
      { id: 1, date_from: '2025-02-01' },
      { id: 2, date_from: '2024-01-01' },
      { id: 3, date_from: '2025-03-01' },
    ],
    [
      { id: 4, date_from: '2025-04-01' },
      { id: 1, date_from: '2025-01-01' },
      { id: 5, date_from: '2024-01-01' },
    ],
    [
      { id: 1, date_from: '2025-02-01' },
      { id: 5, date_from: '2024-01-01' },
      { id: 3, date_from: '2025-03-01' },
      { id: 4, date_from: '2025-04-01' },
    ],
  ],
])('two people change a record: %s', (_what, known, sent, stored, expected) => {
  // The callback supplies the value where both sides changed the same thing, so mine? marks the
  // conflicts.
  expect(mergeChanges({ known, sent, stored }, () => 'mine?')).toEqual(expected);
});
