import { expect, test } from 'vitest';
import type { Texts } from '../../ui/platform/core/i18n/localize';
import { texts as de } from './texts/de';
import { texts as en } from './texts/en';
import { texts as fr } from './texts/fr';

const sources = import.meta.glob<string>('./**/*.{ts,tsx}', {
  query: '?raw',
  import: 'default',
  eager: true,
});
const client = import.meta.glob<{ texts: Texts }>('/ui/**/texts.ts', { eager: true });

const listKeys = (texts: Texts, path = ''): string[] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string' ? [path + key] : listKeys(value as Texts, `${path}${key}.`),
  );
const clientKeys = Object.values(client).flatMap((part) => listKeys(part.texts));

test('every text that the site looks up exists', () => {
  const known = new Set([...listKeys(en), ...clientKeys]);
  const used = Object.values(sources).flatMap((source) =>
    [...source.matchAll(/localize\(\s*'([\w.]+)'/g)].map(([, key = '']) => key),
  );
  expect(used.length).toBeGreaterThan(50);
  expect(used.filter((key) => !known.has(key))).toEqual([]);
});

test.each([
  ['de', de],
  ['fr', fr],
])('%s translates texts that exist', (_language, texts) => {
  const known = new Set([...listKeys(en), ...clientKeys]);
  expect(listKeys(texts).filter((key) => !known.has(key))).toEqual([]);
});
