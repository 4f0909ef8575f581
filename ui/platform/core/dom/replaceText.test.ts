/*
 * Changes a focused text area and undoes it; some emoji here share one half of their surrogate
 * pair, which a plain comparison would split.
 */
import { expect, test } from 'vitest';
import { replaceText } from './replaceText';

test.each([
  ['a😀b', 'a😁b'],
  ['👩‍💻x', '👨‍💻x'],
  ['😀😀', '😀'],
  ['🨀', '😀'],
  ['one\ntwo', 'one\n\ntwo'],
])('%j becomes %j, with no character torn apart', (before, after) => {
  const field = document.createElement('textarea');
  document.body.append(field);
  field.value = before;
  field.focus();
  replaceText(field, after);
  expect(field.value).toBe(after);
  document.execCommand('undo');
  expect(field.value).toBe(before);
  field.remove();
});
