import { expect, test } from 'vitest';
import startTexts from '../../../../resources/lang/en-US.json';
import type { Texts } from './localize';

const sources = import.meta.glob<string>('/ui/**/*.{ts,tsx}', {
  query: '?raw',
  import: 'default',
  eager: true,
});
const parts = import.meta.glob<{ texts: Texts }>('/ui/**/texts.ts', { eager: true });

/** Lists each text with its whole key, such as "core.of". */
function listTexts(texts: Texts, path = ''): [string, string][] {
  return Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, value] as [string, string]]
      : listTexts(value as Texts, `${path}${key}.`),
  );
}

test('whoever looks up a text brings it along', () => {
  const keysOf = new Map(
    Object.entries(parts).map(([path, { texts }]) => [
      path.replace('.ts', ''),
      new Set(listTexts(texts).map(([key]) => key)),
    ]),
  );
  const startKeys = new Set(listTexts(startTexts).map(([key]) => key));
  const allKeys = new Set([...keysOf.values()].flatMap((keys) => [...keys]));
  const missing = Object.entries(sources)
    .filter(([path]) => !/\.(test|example)\./.test(path) && !path.includes('/i18n/'))
    .flatMap(([path, source]) => {
      const brought = [...source.matchAll(/^import '(\..*\/texts)'/gm)].map(
        ([, name = '']) => keysOf.get(new URL(name, `http://client${path}`).pathname) ?? new Set(),
      );
      // "core.name.length" stands for the length of the text "core.name", so only that text is needed.
      const lookedUp = [...source.matchAll(/localize\(\s*'([\w.]+?)(?:\.length)?'/g)].map(
        ([, key = '']) => key,
      );
      // Text keys can be stored first and looked up later, so each string that equals a key counts as used.
      const named = [...source.matchAll(/['"](\w+(?:\.\w+)+)['"]/g)].map(([, key = '']) => key);
      return [...new Set([...lookedUp, ...named.filter((key) => allKeys.has(key))])]
        .filter((key) => !startKeys.has(key) && !brought.some((keys) => keys.has(key)))
        .map((key) => `${path} looks up ${key} and imports no texts.ts that has it`);
    });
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
