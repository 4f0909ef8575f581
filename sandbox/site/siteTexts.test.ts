/*
 * Checks the site's texts without rendering: sources are read as plain strings, and their lookups
 * are compared with the English keys that their own `texts` imports bring. A second check compares
 * the keys and placeholders of the translations with the English ones.
 */
import { expect, test } from 'vitest';
import type { Texts } from '../../ui/platform/core/i18n/localize';
import type { addSiteTexts } from './addSiteTexts';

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
// Client modules export the English texts directly, those of the site one set per language.
for (const [path, { en }] of Object.entries(siteParts)) english[path] = en;

/** All texts by their full keys. A text that contains a count has several forms. */
const listTexts = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, value] as [string, string]]
      : listTexts(value as Texts, `${path}${key}.`),
  );

test('whoever looks up a text brings it along', () => {
  const missing = Object.entries(sources).flatMap(([path, source]) => {
    // Only imports without bindings count: `./texts` in `/sandbox/site/parts/useWho.tsx` resolves
    // to `/sandbox/site/parts/texts.ts`. An unknown path brings nothing.
    const brought = [...source.matchAll(/^import '(\..*\/texts)';/gm)].flatMap(([, name = '']) =>
      listTexts(english[`${new URL(name, `http://site${path}`).pathname}.ts`] ?? {}),
    );
    // Modules that are built separately share the client's texts, and import their own.
    const isApart = path.includes('/modules/');
    // If a key ends with a variable, only the part before the variable is compared.
    return [...source.matchAll(/['`]((?:site|core|actions)\.[\w.]+)(['`$])/g)]
      .filter(([, key = '', end]) => {
        if (isApart && !key.startsWith('site.')) return false;
        // Counted texts are stored by form, so `site.days` is also found as `site.days.other`.
        return !brought.some(([known]) =>
          end === '$' ? known.startsWith(key) : [key, `${key}.other`].includes(known),
        );
      })
      .map(([, key]) => `${path} looks up ${key} and imports no texts.ts that has it`);
  });
  expect(missing).toEqual([]);
});

test.each([
  ['German', 'de'],
  ['French', 'fr'],
] as const)('%s texts have the same places to fill as the English ones', (_, language) => {
  // Sorted, since word order differs between languages: `{b} {a}` and `{a} {b}` both give
  // `{a},{b}`.
  const getPlaces = (texts: Texts) =>
    listTexts(texts).map(([key, text]) => [
      key,
      text
        .match(/\{\w+\}/g)
        ?.toSorted()
        .join(),
    ]);
  for (const texts of Object.values(siteParts)) {
    // The order of the keys counts too, since the lists are compared item by item.
    expect(getPlaces(texts[language])).toEqual(getPlaces(texts.en));
  }
});
