/*
 * Checks sorting and equality with Turkish as the page's language, where case pairs differ from
 * English.
 */
import { expect, test, vi } from 'vitest';
import { compareIgnoringCase, compareTexts } from './compareTexts';

// Sets the page's language before the imports, since it is read only once, when the client loads.
vi.hoisted(() => {
  document.documentElement.dataset.lang = 'tr-TR';
});

test("texts stand in the order of the page's language, whatever their case", () => {
  // Turkish puts "ç" after "c" and dotless "ı" before dotted "i", so "ışık" precedes "İnci".
  const names = ['zor', 'iz', 'İnci', 'ışık', 'IRMAK', 'hız', 'çam', 'Cuma', 'can'];
  const sorted = ['can', 'Cuma', 'çam', 'hız', 'IRMAK', 'ışık', 'İnci', 'iz', 'zor'];
  expect(names.toSorted(compareTexts)).toEqual(sorted);
  expect(names.toSorted(compareIgnoringCase)).toEqual(sorted);
});

test('what differs in its case only is equal where the case does not count', () => {
  expect(compareIgnoringCase('İZİN', 'izin')).toBe(0);
  expect(compareIgnoringCase('IŞIK', 'ışık')).toBe(0);
  // "I" is the capital of "ı", not of "i", so these differ in a letter and not just in case.
  expect(compareIgnoringCase('IŞIK', 'işik')).not.toBe(0);
  expect(compareTexts('IŞIK', 'ışık')).not.toBe(0);
});
