import { expect, test } from 'vitest';
import startTexts from '../../../../resources/lang/en-US.json';
import type { Texts } from './localize';

const sources = import.meta.glob<string>('/ui/**/*.{ts,tsx}', {
  query: '?raw',
  import: 'default',
  eager: true,
});
const parts = import.meta.glob<{ texts: Texts }>('/ui/**/texts.ts', { eager: true });

/** Every text by its whole key. */
function listTexts(texts: Texts, path = ''): [string, string][] {
  return Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, value] as [string, string]]
      : listTexts(value as Texts, `${path}${key}.`),
  );
}

test('every key that is looked up has an English text', () => {
  const all = [startTexts, ...Object.values(parts).map((part) => part.texts)];
  const known = new Set(all.flatMap((texts) => listTexts(texts)).map(([key]) => key));
  const missing = Object.entries(sources)
    .filter(([path]) => !path.includes('.test.') && !path.includes('.example.'))
    .flatMap(([path, source]) =>
      [...source.matchAll(/localize\(\s*'([\w.]+)'/g)]
        .filter(([, key = '']) => !known.has(key))
        .map(([, key]) => `${key} in ${path}`),
    );
  expect(missing).toEqual([]);
});

test('a key that two parts bring has the same text in both', () => {
  const texts = new Map<string, string>();
  const different: string[] = [];
  for (const [path, part] of Object.entries(parts)) {
    for (const [key, text] of listTexts(part.texts)) {
      if ((texts.get(key) ?? text) !== text) {
        different.push(`${key}: "${texts.get(key)}", and "${text}" in ${path}`);
      }
      texts.set(key, text);
    }
  }
  expect(different).toEqual([]);
});
