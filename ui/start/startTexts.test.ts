/*
 * Checks the language files against each other, the choice of a start locale, and the loading of
 * the page's texts. The files are read eagerly and flattened once into a table by locale, which
 * the file and completeness tests share, with en-US as the measure. The last test instead goes
 * through addStartTexts and reads the result with localize.
 */
import { expect, test } from 'vitest';
import { localize } from '../platform/core/i18n/localize';
import { pickStartLocale, START_LOCALES } from './startLocale';
import { addStartTexts } from './startTexts';

type Tree = { [key: string]: string | Tree };

const files = import.meta.glob<Tree>('../../resources/lang/*.json', {
  import: 'default',
  eager: true,
});
/**
 * The greedy pattern drops the folders and the extension: '../../resources/lang/de-DE.json'
 * becomes 'de-DE'.
 */
const textsByLocale = Object.fromEntries(
  Object.entries(files).map(([path, tree]) => [path.replace(/.*\/|\.json/g, ''), flatten(tree)]),
);

/**
 * The path carries its own trailing dot, so { offline: { clock: { title: 'A' } } } gives {
 * 'offline.clock.title': 'A' }.
 */
function flatten(tree: Tree, path = ''): Record<string, string> {
  const levels = Object.entries(tree).map(([key, value]) =>
    typeof value === 'string' ? { [path + key]: value } : flatten(value, `${path}${key}.`),
  );
  return Object.assign({}, ...levels);
}

/** What a translation has to keep: the keys, each with its places to fill. */
function getShape(texts: Record<string, string>) {
  // A text without places gives null. Since these are arrays, the order of keys and places counts
  // too.
  return Object.entries(texts).map(([key, text]) => [key, text.match(/\{\d+\}/g)]);
}

test('there is a file for each start-up locale', () => {
  expect(Object.keys(textsByLocale).toSorted()).toEqual(START_LOCALES.toSorted());
});

test.each(Object.entries(textsByLocale))('%s is complete', (_locale, texts) => {
  expect(getShape(texts)).toEqual(getShape(textsByLocale['en-US'] ?? {}));
  expect(Object.values(texts).filter((text) => !text.trim())).toEqual([]);
  // The help quotes the label of the field that it explains.
  const label = String(texts['offline.region.companyShortname']);
  expect(texts['offline.region.shortNameTooltip']).toContain(label);
});

test.each([
  ['fr-CA', 'fr-CA'],
  ['PT-br', 'pt-BR'],
  ['de', 'de-DE'],
  ['de-AT', 'de-DE'],
  ['es-AR', 'es-MX'],
  ['fr-BE', 'fr-FR'],
  ['fil', 'fil-PH'],
  ['fi-FI', 'en-US'],
  ['', 'en-US'],
])('a web view in "%s" starts in %s', (language, locale) => {
  expect(pickStartLocale(language)).toBe(locale);
});

test("the page's own texts are there once they are added", async () => {
  await addStartTexts();
  expect(localize('offline.clock.clockInMessage', ['08:00 am Monday'])).toBe(
    'You clocked in at 08:00 am Monday',
  );
});
