/*
 * Checks that report parameters survive the way into hexadecimal text and back, though numbers
 * return as strings.
 */
import { expect, test } from 'vitest';
import { a2hex } from '../../core/text/hexText';
import { decodeReportParameters, toParametersQuery, toReportQuery } from './reportParamsCodec';

test('parameters travel in one text', () => {
  const hex = a2hex('a=1&c=2');
  expect(toParametersQuery({ a: '1', b: null, c: 2 })).toEqual({ parameters: hex });
  expect(decodeReportParameters(hex)).toEqual({ a: '1', c: '2' });
  expect(toParametersQuery({})).toBeUndefined();
  expect(toReportQuery({}, ['X', 'Y'])).toEqual({ additional_fields: 'X,Y' });
});

// The last duplicate wins, and one pair without exactly one equals sign turns the whole result
// into null.
test.each([
  ['a=1&a=2', { a: '2' }],
  ['a=1&b', null],
  ['a=1=2', null],
  ['', undefined],
])('the text "%s" is read', (text, parameters) => {
  expect(decodeReportParameters(a2hex(text))).toEqual(parameters);
});
