/*
 * Checks how modifier values, given as strings, nested arrays or records, become class names, and
 * what validators do with names that weren't declared. The strict validator throws in development
 * and otherwise drops them with a log entry; the soft one warns and keeps them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { stackTraceLogger } from '../errors/stackTraceLogger';
import { joinClassNames, type ModifiersValue, toClassString } from './classNames';
import { ModifiersValidator } from './ModifiersValidator';

// The table of wrong modifiers turns the debug flag off after expecting a throw, so its next row
// needs the flag back.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * A truthy value such as `1` counts as set, and the empty key adds no stray blank.
 */
const RECORD = { 'm-a': true, 'm-b': false, '': true, 'm-c': 1 };

test.each<[ModifiersValue[], string]>([
  [['  m-a  ', ['m-b', 'm-c'], null], 'm-a m-b m-c'],
  [[RECORD, 'm-d\n m-e', undefined, '', []], 'm-a m-c m-d m-e'],
])('%j joined', (values, text) => {
  expect(joinClassNames(...values)).toBe(text);
});

test('one value keeps its inner blanks', () => {
  expect([toClassString(' m-a  m-b '), toClassString(RECORD)]).toEqual(['m-a  m-b', 'm-a m-c']);
});

const strict = new ModifiersValidator({ 'm-large': true, 'm-dark': true });
const soft = new ModifiersValidator({ 'm-large': true }, true);

test.each<[ModifiersValue, string[]]>([
  ['m-large', ['m-large']],
  [
    ['m-dark', 'm-large'],
    ['m-dark', 'm-large'],
  ],
  [{ 'm-large': true, 'm-dark': false }, ['m-large']],
  [undefined, []],
])('declared modifiers %j pass', (value, names) => {
  expect(strict.getModifiers(value)).toEqual(names);
});

// A name is refused even when its value is false. A double blank counts as an empty name, and
// `toString` must not pass as declared just because plain objects inherit it.
test.each<[ModifiersValue, string, string[]]>([
  [{ 'm-large': true, 'm-small': false }, 'm-small', ['m-large']],
  ['m-large  m-dark', '', ['m-large', 'm-dark']],
  [['m-blue', 'm-large'], 'm-blue', ['m-large']],
  ['toString', 'toString', []],
])('with %j, development stops at "%s", and users get the rest', (value, wrong, rest) => {
  expect(() => strict.getModifiers(value)).toThrow(
    `Not valid modifiers: ${wrong}. The component only supports modifiers:\nm-large,m-dark. See`,
  );
  vi.stubGlobal('__TOVU_DEBUG__', false);
  const log = vi.spyOn(stackTraceLogger, 'log').mockReturnValue(undefined);
  // The second call gives the same result without logging the same mistake again.
  expect([strict.getModifiers(value), strict.getModifiers(value)]).toEqual([rest, rest]);
  expect(log).toHaveBeenCalledTimes(1);
});

test('a soft validator warns and lets everything through', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  expect(soft.getModifiers('m-large m-small')).toEqual(['m-large', 'm-small']);
  expect(warn).toHaveBeenCalledTimes(1);
});

test('modifiers have no place among the class names', () => {
  // False stands for nothing to check, true for class names without a modifier.
  expect(strict.checkClassNamesForModifiers('')).toBe(false);
  expect(strict.checkClassNamesForModifiers('l-row')).toBe(true);
  expect(() => strict.checkClassNamesForModifiers('l-row m-large')).toThrow('Invalid use');
});
