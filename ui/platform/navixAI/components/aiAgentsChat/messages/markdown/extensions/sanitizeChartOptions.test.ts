/*
 * Runs the sanitizer over function texts, harmless texts that resemble them, an options object and
 * a list.
 */
import { expect, test } from 'vitest';
import { sanitizeChartOptions } from './sanitizeChartOptions';

// A function's text takes its key with it in an object, but leaves null in a list, so 5 stays at
// index 1.
test.each([
  ['function () { alert(1) }', undefined],
  ['  function f1(a) {}', undefined],
  ['(a, b) => a', undefined],
  ['a => a', undefined],
  ['The function (of time)', 'The function (of time)'],
  ['functional (all)', 'functional (all)'],
  [
    { formatter: '() => 1', useHTML: true, deep: [{ allowHTML: 'yes', y: 0 }] },
    { useHTML: false, deep: [{ allowHTML: false, y: 0 }] },
  ],
  [
    ['a => a', 5, null, false],
    [null, 5, null, false],
  ],
])('%j becomes %j', (value, expected) => {
  expect(sanitizeChartOptions(value)).toEqual(expected);
});
