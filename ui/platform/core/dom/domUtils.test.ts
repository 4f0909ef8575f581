/*
 * Checks the DOM helpers in a real browser, because visibility, focus and the caret depend on its
 * layout and styles. The tables pair inputs with expected results, and tests that need elements
 * write their own markup into the body.
 */
import { beforeEach, expect, test } from 'vitest';
import { KEY_CODES } from '../UiConstants';
import {
  classNames,
  findFocusableItems,
  focusFirstFocusableItemInContainer,
  getNextFocusedIndex,
  isKeyHandledInList,
  setTextCursorPosition,
  setTextCursorPositionToTheEnd,
} from './domUtils';

beforeEach(() => {
  document.body.innerHTML = '';
});

// Falsy values and bare booleans vanish, even the number 0, while 5 is kept as text. Lists are
// flattened by one level, and a record gives the names whose value is truthy. A name with a space
// in it stays as it is.
test.each([
  [['c-card', { 'm-open': true, 'm-dark': false }, ['l-row', null]], 'c-card m-open l-row'],
  [[0, '', null, false, undefined], ''],
  [[5, [false, 'a b'], {}], '5 a b'],
])('class names of %j', (values, text) => {
  expect(classNames(...values)).toBe(text);
});

/**
 * Apart from the plain link, button and editable text, each element has one reason to be left out:
 * no `href`, disabled itself or by its fieldset, hidden by type or style, or a negative tabindex.
 */
const FORM = `
  <a id="link" href="#">1</a><a id="anchor">2</a>
  <button id="button">3</button><button id="off" disabled>4</button>
  <fieldset disabled><input id="offToo"></fieldset>
  <input id="hidden" type="hidden"><div style="display: none"><input id="inHidden"></div>
  <div style="visibility: hidden"><input id="invisible"></div>
  <div id="skipped" tabindex="-1">5</div><div id="text" contenteditable>6</div>`;

// A custom include selector replaces the default one, so the link without `href` is found, but the
// disabled button is still dropped. A custom exclude selector replaces the checks for disabled and
// hidden elements, which is why `off` is in the last result.
test.each([
  [{}, 'link button text'],
  [{ includeNegativeTabIndex: true }, 'link button skipped text'],
  [{ customIncludeSelectors: 'a, button' }, 'anchor button link'],
  [{ customExcludeSelectors: 'a, div, input' }, 'button off'],
])('focusable items with %j', (options, ids) => {
  document.body.innerHTML = FORM;
  const found = findFocusableItems(document.body, options).map((item) => item.id);
  // Sorts both sides, so the order of the items isn't checked here.
  expect(found.toSorted()).toEqual(ids.split(' ').toSorted());
});

test('without a container there is nothing to focus', () => {
  expect(findFocusableItems(null)).toEqual([]);
});

test('the two ways to leave items out exclude each other', () => {
  const both = { includeNegativeTabIndex: true, customExcludeSelectors: 'a' };
  expect(() => findFocusableItems(document.body, both)).toThrow('not working simultaneously');
});

test('the first item of a container takes the focus, and the caret goes where it is put', () => {
  document.body.innerHTML = '<p><input disabled><input id="first" value="abcdef"></p>';
  focusFirstFocusableItemInContainer(document.querySelector('p'));
  const input = document.activeElement as HTMLInputElement;
  expect(input.id).toBe('first');
  setTextCursorPosition(input, 0);
  // A missing position leaves the caret where it is, at 0, instead of moving it.
  setTextCursorPosition(input, undefined);
  expect([input.selectionStart, input.selectionEnd]).toEqual([0, 0]);
  setTextCursorPositionToTheEnd(input);
  expect(input.selectionStart).toBe(6);
});

const { TAB, HOME, END, DOWN_ARROW, UP_ARROW, ENTER } = KEY_CODES;

// Only the length of the items is read, so the text "four" can stand for a list of four. Its
// indexes run from 0 to 3: down from 3 wraps to 0, and Shift+Tab from 0 wraps to 3.
test.each([
  [DOWN_ARROW, false, 3, 0],
  [DOWN_ARROW, false, 1, 2],
  [UP_ARROW, false, 0, 3],
  [TAB, false, 3, 0],
  [TAB, true, 0, 3],
  [HOME, false, 2, 0],
  [END, false, 2, 3],
  [ENTER, false, 2, undefined],
])('key %i (shift: %s) on item %i of four goes to %s', (keyCode, shiftKey, index, next) => {
  expect(getNextFocusedIndex({ keyCode, shiftKey }, index, 'four')).toBe(next);
});

// Turning the arrows off affects only the arrows; Home is still handled.
test('the arrows can be left to others', () => {
  expect(isKeyHandledInList({ keyCode: DOWN_ARROW })).toBe(true);
  expect(isKeyHandledInList({ keyCode: DOWN_ARROW }, false)).toBe(false);
  expect(isKeyHandledInList({ keyCode: HOME }, false)).toBe(true);
  expect(isKeyHandledInList({ keyCode: ENTER })).toBe(false);
});
