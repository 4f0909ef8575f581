import { expect, test } from 'vitest';
import type { Texts } from '../../ui/platform/core/i18n/localize';
import type { addSiteTexts } from './addSiteTexts';
import { texts as de } from './clientTexts/de';
import { texts as fr } from './clientTexts/fr';

const sources = import.meta.glob<string>(
  ['/sandbox/site/**/*.{ts,tsx}', '!/**/*.test.ts', '!/**/texts.ts'],
  { query: '?raw', import: 'default', eager: true },
);
const siteParts = import.meta.glob<ReturnType<typeof addSiteTexts>>('/sandbox/site/**/texts.ts', {
  import: 'texts',
  eager: true,
});
const clientParts = import.meta.glob<Texts>('/ui/**/texts.ts', { import: 'texts', eager: true });
const english = { ...clientParts };
for (const [path, { en }] of Object.entries(siteParts)) english[path] = en;

/** Every text by its whole key. */
const listTexts = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, value] as [string, string]]
      : listTexts(value as Texts, `${path}${key}.`),
  );

test('whoever looks up a text brings it along', () => {
  const missing = Object.entries(sources).flatMap(([path, source]) => {
    const brought = [...source.matchAll(/^import '(\..*\/texts)';/gm)].flatMap(([, name = '']) =>
      listTexts(english[`${new URL(name, `http://site${path}`).pathname}.ts`] ?? {}),
    );
    // What is built apart shares the client's texts, and brings its own.
    const isApart = path.includes('/modules/');
    // Of a key that ends in a variable, the beginning.
    return [...source.matchAll(/['`]((?:site|core|actions)\.[\w.]+)(['`$])/g)]
      .filter(([, key = '', end]) => {
        if (isApart && !key.startsWith('site.')) return false;
        return !brought.some(([known]) => (end === '$' ? known.startsWith(key) : known === key));
      })
      .map(([, key]) => `${path} looks up ${key} and imports no texts.ts that has it`);
  });
  expect(missing).toEqual([]);
});

test.each([
  ['German', 'de', de],
  ['French', 'fr', fr],
] as const)(
  '%s has what the English texts have, with the same places to fill',
  (_, language, client) => {
    const getPlaces = (texts: [string, string][]) =>
      new Map(
        texts.map(([key, text]) => [
          key,
          text
            .match(/\{\w+\}/g)
            ?.toSorted()
            .join(),
        ]),
      );
    const known = getPlaces(Object.values(english).flatMap((texts) => listTexts(texts)));
    const translated = [client, ...Object.values(siteParts).map((texts) => texts[language])];
    const different = [...getPlaces(translated.flatMap((texts) => listTexts(texts)))].filter(
      ([key, places]) => !known.has(key) || known.get(key) !== places,
    );
    expect(different).toEqual([]);
  },
);

test('both languages translate the same texts of the client', () => {
  const [german, french] = [de, fr].map((texts) =>
    listTexts(texts)
      .map(([key]) => key)
      .toSorted(),
  );
  expect(french).toEqual(german);
});
