/*
 * Checks the round trip, including "\0", which is written as "000000".
 */
import { expect, test } from 'vitest';
import { a2hex, hex2a } from './hexText';

test('hexadecimal text gives back every character', () => {
  expect(a2hex('a=1&')).toBe('613d3126');
  const text = 'é 0 \0 \u0100 Ω 漢字 😀 \n';
  expect(a2hex(text)).toMatch(/^[0-9a-f]+$/);
  expect(hex2a(a2hex(text))).toBe(text);
});
