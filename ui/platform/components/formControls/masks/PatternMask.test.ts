/*
 * Drives `PatternMask` through small text tables in which `|` marks the caret, brackets mark a
 * selection, `<` stands for a backward deletion and `null` for a refused change. Typing and
 * deleting go through `edit`, while `format` and `isNumeric` are checked directly.
 */
import { expect, test } from 'vitest';
import { PatternMask } from './PatternMask';
import { typeInto, typeText } from './typeInto';

const SSN = '000-00-0000';
const NIN = 'AA 00 00 00 A';

// A single `1` goes to the first placeholder, giving `+1 1`, but the 1 in a pasted `+1 555-0100`
// is matched with the fixed one. A paste without usable characters, such as `--`, is refused.
test.each([
  [SSN, '|', '1', '1|'],
  [SSN, '123|', '4', '123-4|'],
  [SSN, '123|', '-', null],
  [SSN, '123|', 'a', null],
  [SSN, '1|23-45-6789', '9', '19|3-45-6789'],
  [SSN, '123|-45-6789', '9', '123-9|5-6789'],
  [SSN, '123-45-6789|', '9', null],
  [SSN, '123-4|', '<', '123|'],
  [SSN, '123-|', '<', '123|'],
  [SSN, '12|3-4', '<', null],
  [SSN, '[123-45-6789]', '9', '9|'],
  [SSN, '|', '123 45 67891', '123-45-6789|'],
  [SSN, '|', '12a', null],
  [SSN, '12|', '--', null],
  [NIN, '|', 'b', 'B|'],
  [NIN, '|', 'ab123456c', 'AB 12 34 56 C|'],
  ['+1 000-0000', '|', '+1 555-0100', '+1 555-0100|'],
  ['+1 000-0000', '|', '5550100', '+1 555-0100|'],
  ['+1 000-0000', '|', '1', '+1 1|'],
  ['a*#', 'x|', 'Y', 'xy|'],
  ['a*#', 'xy|', '7', 'xy7|'],
])('%s: %s, then "%s": %s', (pattern, marked, input, expected) => {
  expect(typeInto(new PatternMask(pattern), marked, input)).toBe(expected);
});

// `format` doesn't change case, so `ab` stays lower case although typing gives `AB`. One digit too
// many returns the value untouched.
test.each([
  [SSN, '123456789', '123-45-6789'],
  [SSN, '123-45-67890', '123-45-67890'],
  [SSN, '1234', '123-4'],
  [SSN, '123', '123'],
  [SSN, '12a', '12a'],
  [NIN, 'ab123456c', 'ab 12 34 56 c'],
])('%s shows the value %s as %s', (pattern, value, text) => {
  expect(new PatternMask(pattern).format(value)).toBe(text);
});

test('a pattern of digits is typed on the keys for digits', () => {
  expect([SSN, NIN, '000 000'].map((pattern) => new PatternMask(pattern).isNumeric)).toEqual([
    true,
    false,
    true,
  ]);
  // Refused keys are skipped, and the hyphens come from the pattern.
  expect(typeText(new PatternMask(SSN), '12x3-45 6')).toBe('123-45-6|');
});
