import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import { transformWithOxc } from 'vite';

const root = resolve(import.meta.dirname, '..');
export const TRANSLATIONS = join(root, 'ui/translations');

/** Locales that contain only what differs from a similar one, which provides all other texts. */
const SISTERS = { 'en-GB': 'en-US', 'en-AU': 'en-GB', 'es-MX': 'es-ES', 'fr-CA': 'fr-FR' };
export const getSister = (locale) => SISTERS[locale];

/** The locales with translations: one file each. */
export const listLocales = () =>
  readdirSync(TRANSLATIONS)
    .filter((name) => name.endsWith('.json'))
    .map((name) => basename(name, '.json'));

const readJson = (path) => (existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : {});

export const readOwnTexts = (locale) => readJson(join(TRANSLATIONS, `${locale}.json`));

/** The texts of the start-up screens, which are part of the phone app. */
export const readStartTexts = (locale) => readJson(join(root, `resources/lang/${locale}.json`));

/** All texts in the language of a locale, including the start-up screens. */
export function readTexts(locale) {
  const own = { ...readOwnTexts(locale), ...readStartTexts(locale) };
  const sister = getSister(locale);
  return sister ? fillUp(own, readTexts(sister)) : own;
}

/** Reads the English texts in a `texts.ts`, the file with which a folder adds texts to the client. */
export async function readSource(path, source = readFileSync(path, 'utf8')) {
  const { code } = await transformWithOxc(source, path);
  const alone = code.replace(/^import \{ (\w+) \}.*$/m, 'const $1 = (texts) => texts;');
  const { texts } = await import(`data:text/javascript,${encodeURIComponent(alone)}`);
  return texts;
}

/** All English texts of the client, except those of the start-up screens. */
export async function readAllEnglish() {
  const paths = readdirSync(join(root, 'ui'), { recursive: true, encoding: 'utf8' })
    .filter((path) => basename(path) === 'texts.ts')
    .sort();
  const parts = await Promise.all(paths.map((path) => readSource(join(root, 'ui', path))));
  return parts.reduce(fillUp, {});
}

/** Adds those texts of `others` that `texts` lacks. */
export function fillUp(texts, others) {
  const filled = { ...others, ...texts };
  for (const key of Object.keys(others)) {
    if (isGroup(texts[key]) && isGroup(others[key])) filled[key] = fillUp(texts[key], others[key]);
  }
  return filled;
}

/** The English texts, replaced by translations where the language has them. */
export const translate = (english, texts) =>
  Object.fromEntries(
    Object.entries(english).map(([key, text]) => [
      key,
      isGroup(text) ? translate(text, texts?.[key] ?? {}) : (texts?.[key] ?? text),
    ]),
  );

/** All texts, each with its full key. */
export const listTexts = (texts, path = '') =>
  Object.entries(texts).flatMap(([key, text]) =>
    isGroup(text) ? listTexts(text, `${path}${key}.`) : [[path + key, text]],
  );

const FORMS = ['zero', 'one', 'two', 'few', 'many', 'other'];

/** Whether the text has several forms for different numbers, such as "one" and "other". */
export const hasForms = (text) =>
  typeof text === 'object' &&
  'other' in text &&
  Object.keys(text).every((key) => FORMS.includes(key));

const isGroup = (text) => typeof text === 'object' && !hasForms(text);
