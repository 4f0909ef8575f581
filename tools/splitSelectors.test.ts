import { expect, test } from 'vitest';
import { splitRules } from './splitSelectors.js';

const split = (selector: string) => splitRules(`${selector}{color:red}`).replace('{color:red}', '');

test.each([
  [':is(.a,.b):hover', '.a:hover,.b:hover'],
  ['.x>:is(.a,:is(.b,.c))', '.x>.a,.x>.b,.x>.c'],
  [':is(.a .b,.c .d)::before', '.a .b:before,.c .d:before'],
  // Isn't split, since browsers find the rule quickly by `.x`, the class outside of `:is()`.
  ['.x:is(.a,.b)', '.x:is(.a,.b)'],
  // Stays as it is, since `.a` may stand on either side of `.x`.
  ['.x :is(.a .b,.c)', '.x :is(.a .b,.c)'],
  // Stays as it is: browsers that don't know the first selector would lose the second one, too.
  [':is(a:-moz-focusring,.b)', ':is(a:-moz-focusring,.b)'],
  // Stays as it is, since browsers that don't know the pseudo-element would ignore a whole list.
  [':is(.a,.b)::-webkit-search-cancel-button', ':is(.a,.b)::-webkit-search-cancel-button'],
  [':is(.a,.b)::file-selector-button', ':is(.a,.b)::file-selector-button'],
])('a browser finds the rule of "%s" by "%s"', (selector, expected) => {
  expect(split(selector)).toBe(expected);
});

test.each([
  [':is(button,[tabindex])', ':where(button):not(._),[tabindex]'],
  [':is(button,.a)::before', ':where(button):not(._):before,.a:before'],
  ['.x>:is(.a,.b.c)', '.x>.a:not(._),.x>.b.c'],
  [':is(a,#b .c):hover', ':where(a):not(#_):not(._):hover,#b .c:hover'],
  [':is(.a .b,#c):hover', ':where(.a .b):not(#_):hover,#c:hover'],
])('all choices of "%s" weigh as much as before', (selector, expected) => {
  expect(split(selector)).toBe(expected);
});
