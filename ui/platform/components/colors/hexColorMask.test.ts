/*
 * Checks the mask's edits and the completion of unfinished colours.
 */
import { expect, test } from 'vitest';
import { typeInto } from '../formControls/masks/typeInto';
import { completeHexColor, hexColorMask } from './hexColorMask';

// "|" is the caret, and brackets enclose the selection. In the last row, the inserted 7 pushes the
// 6 out, since the text is cut after seven characters.
test.each([
  ['|', 'abc', '#ABC|'],
  ['#1|23', 'g', null],
  ['#1|23', 'f', '#1F|23'],
  ['#|123', '<', '#|123'],
  ['[#123]', '<', '|'],
  ['[#123]', '#aabbccdd', '#AABBCC|'],
  ['#12345|6', '7', '#123457|'],
])('in %s, %s gives %s', (marked, input, expected) => {
  expect(typeInto(hexColorMask, marked, input)).toBe(expected);
});

test.each([
  ['#abc', '#AABBCC'],
  ['12', '#120000'],
  ['#1234', '#123400'],
  ['', '#000000'],
])('a field with "%s" is left with %s', (text, color) => {
  expect(completeHexColor(text)).toBe(color);
});
