/*
 * Compares the translation files with each other and with the English texts in the code. The files
 * are loaded eagerly and flattened into one map per file, from whole key to text, so the tests can
 * compare plain lists of keys.
 */
import { expect, test } from 'vitest';
import { localize, type Texts } from '../platform/core/i18n/localize';
import { PHONE_LOCALES } from './phoneLocale';
import { addPhoneTexts } from './phoneTexts';

const startScreens = byName(
  import.meta.glob<Texts>('../../resources/lang/*.json', { import: 'default', eager: true }),
);
const translations = byName(
  import.meta.glob<Texts>('./phoneLang/*.json', { import: 'default', eager: true }),
);

function byName(files: Record<string, Texts>) {
  return Object.fromEntries(
    Object.entries(files).map(([path, texts]) => [
      path.replace(/.*\/|\.json/g, ''),
      flatten(texts),
    ]),
  );
}

/** Each text by its whole key. */
function flatten(texts: Texts, path = ''): Record<string, string> {
  // Nested keys are joined with dots: `{ core: { COMPLETED: 'Completed' } }` becomes
  // `core.COMPLETED`.
  const levels = Object.entries(texts).map(([key, value]) =>
    typeof value === 'string' ? { [path + key]: value } : flatten(value as Texts, `${path}${key}.`),
  );
  return Object.assign({}, ...levels);
}

/**
 * Merges the texts of all areas. If two areas share a key, the later one wins, which doesn't
 * matter here since only the keys are used.
 */
const english = Object.assign(
  {},
  ...Object.values(
    import.meta.glob<Texts>('../platform/**/texts.ts', { import: 'texts', eager: true }),
  ).map((texts) => flatten(texts)),
);

/** What a translation has to keep: the keys, each with its places to fill. */
const getShape = (texts: Record<string, string> = {}) =>
  Object.entries(texts).map(([key, text]) => [key, text.match(/\{\d+\}/g)]);

test('each locale has the start-up screens', () => {
  expect(Object.keys(startScreens).toSorted()).toEqual(PHONE_LOCALES.toSorted());
});

test('each of their languages has the rest', () => {
  const languages = new Set(PHONE_LOCALES.map((locale) => locale.split('-')[0]));
  // English needs no file among the translations, because its texts are in the `texts.ts` modules.
  languages.delete('en');
  expect(Object.keys(translations).toSorted()).toEqual([...languages].toSorted());
});

test.each(Object.entries(startScreens))('the start-up screens in %s are complete', (_, texts) => {
  // Compares lists, so the keys must come in the same order as in English, and so must the places
  // within a text: `{1} {0}` doesn't equal `{0} {1}`.
  expect(getShape(texts)).toEqual(getShape(startScreens['en-US']));
  expect(Object.values(texts).filter((text) => !text.trim())).toEqual([]);
  // The help quotes the label of the field that it explains.
  const label = String(texts['offline.region.companyShortname']);
  expect(texts['offline.region.shortNameTooltip']).toContain(label);
});

test.each(Object.entries(translations))(
  '%s translates what there is, and all of it',
  (_, texts) => {
    // German is the reference for the keys and their order. The next check refuses a key that no
    // `texts.ts` defines.
    expect(Object.keys(texts)).toEqual(Object.keys(translations.de ?? {}));
    expect(Object.keys(texts).filter((key) => !(key in english))).toEqual([]);
  },
);

test("the page's own texts are there once they are added", async () => {
  await addPhoneTexts();
  expect(localize('offline.clock.clockInMessage', ['08:00 am Monday'])).toBe(
    'You clocked in at 08:00 am Monday',
  );
});
