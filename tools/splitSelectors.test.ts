import { expect, test } from 'vitest';
import { splitRules } from './splitSelectors.js';

const split = (selector: string) => splitRules(`${selector}{color:red}`).replace('{color:red}', '');

test.each([
  [':is(.a,.b):hover', '.a:hover,.b:hover'],
  ['.x>:is(.a,:is(.b,.c))', '.x>.a,.x>.b,.x>.c'],
  [':is(.a .b,.c .d)::before', '.a .b:before,.c .d:before'],
  // What is there already leads to the rule.
  ['.x:is(.a,.b)', '.x:is(.a,.b)'],
  // The outer of two may stand on either side of `.x`.
  ['.x :is(.a .b,.c)', '.x :is(.a .b,.c)'],
  // The other one would be lost where the first isn't known.
  [':is(a:-moz-focusring,.b)', ':is(a:-moz-focusring,.b)'],
])('a browser finds the rule of "%s" by "%s"', (selector, expected) => {
  expect(split(selector)).toBe(expected);
});

test('no rule gives way to another one than before', () => {
  expect(split(':is(button,[tabindex])')).toBe('button:not(._),[tabindex]');
  expect(split(':is(a,#b .c):hover')).toBe('a:not(#_):not(._):hover,#b .c:hover');
});
