import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import { transformWithOxc } from 'vite';

const root = resolve(import.meta.dirname, '..');
export const TRANSLATIONS = join(root, 'ui/translations');

/** These locales hold only what differs from a sister, which fills the rest. */
const SISTERS = { 'en-GB': 'en-US', 'en-AU': 'en-GB', 'es-MX': 'es-ES', 'fr-CA': 'fr-FR' };
export const getSister = (locale) => SISTERS[locale];

/** The locales with translations: one file each. */
export const listLocales = () =>
  readdirSync(TRANSLATIONS)
    .filter((name) => name.endsWith('.json'))
    .map((name) => basename(name, '.json'));

const readJson = (path) => (existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : {});

/** What a locale's own file has. */
export const readOwnTexts = (locale) => readJson(join(TRANSLATIONS, `${locale}.json`));

/** Those of the start-up screens, which the phone app brings. */
export const readStartTexts = (locale) => readJson(join(root, `resources/lang/${locale}.json`));

/** All that a locale has in its language, the start-up screens included. */
export function readTexts(locale) {
  const own = { ...readOwnTexts(locale), ...readStartTexts(locale) };
  const sister = getSister(locale);
  return sister ? fillUp(own, readTexts(sister)) : own;
}

/** What a `texts.ts` adds. */
export async function readSource(path, source = readFileSync(path, 'utf8')) {
  const { code } = await transformWithOxc(source, path);
  const alone = code.replace(/^import \{ (\w+) \}.*$/m, 'const $1 = (texts) => texts;');
  const { texts } = await import(`data:text/javascript,${encodeURIComponent(alone)}`);
  return texts;
}

/** All English texts of the client, but for those of the start-up screens. */
export async function readAllEnglish() {
  const paths = readdirSync(join(root, 'ui'), { recursive: true, encoding: 'utf8' })
    .filter((path) => basename(path) === 'texts.ts')
    .sort();
  const parts = await Promise.all(paths.map((path) => readSource(join(root, 'ui', path))));
  return parts.reduce(fillUp, {});
}

/** The texts with what they lack of the others. */
export function fillUp(texts, others) {
  const filled = { ...others, ...texts };
  for (const key of Object.keys(others)) {
    if (isGroup(texts[key]) && isGroup(others[key])) filled[key] = fillUp(texts[key], others[key]);
  }
  return filled;
}

/** The English texts in another language, as far as it has them. */
export const translate = (english, texts) =>
  Object.fromEntries(
    Object.entries(english).map(([key, text]) => [
      key,
      isGroup(text) ? translate(text, texts?.[key] ?? {}) : (texts?.[key] ?? text),
    ]),
  );

/** Each text by its whole key. */
export const listTexts = (texts, path = '') =>
  Object.entries(texts).flatMap(([key, text]) =>
    isGroup(text) ? listTexts(text, `${path}${key}.`) : [[path + key, text]],
  );

const FORMS = ['zero', 'one', 'two', 'few', 'many', 'other'];

/** A text that counts has a form for each kind of number. */
export const hasForms = (text) =>
  typeof text === 'object' &&
  'other' in text &&
  Object.keys(text).every((key) => FORMS.includes(key));

const isGroup = (text) => typeof text === 'object' && !hasForms(text);
