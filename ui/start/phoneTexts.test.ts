import { expect, test } from 'vitest';
import type { Texts } from '../platform/core/i18n/localize';
import { ENGLISH } from './phoneTexts';
import { START_LOCALES } from './startLocale';

const files = import.meta.glob<Texts>('./phoneLang/*.json', { import: 'default', eager: true });

function listKeys(texts: Texts, path = ''): string[] {
  return Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string' ? path + key : listKeys(value as Texts, `${path}${key}.`),
  );
}

const english = new Set(ENGLISH.flatMap((texts) => listKeys(texts)));
const german = listKeys(files['./phoneLang/de.json'] ?? {});

test('each start-up language has them', () => {
  const languages = new Set(START_LOCALES.map((locale) => locale.split('-')[0]));
  languages.delete('en');
  expect(Object.keys(files).map((path) => path.replace(/.*\/|\.json/g, ''))).toEqual(
    [...languages].toSorted(),
  );
});

test.each(Object.entries(files))('%s translates what there is, and all of it', (_path, texts) => {
  expect(listKeys(texts)).toEqual(german);
  expect(german.filter((key) => !english.has(key))).toEqual([]);
});
