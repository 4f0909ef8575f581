/**
 * Texts by key: a level is a record or a list, a leaf a text. A text with a number may have a form for each
 * plural category of the language: `{ one: '{0} day', other: '{0} days' }`.
 */
export type Texts = { [key: string]: string | Texts | string[] };
type TextParameters = Record<string, unknown> | readonly unknown[];

declare global {
  /** The client's texts that have been loaded so far, by locale code. */
  var __locales: Record<string, Texts> | undefined;
}

const { lang, langPadding } = document.documentElement.dataset;

/** The page's locale code, which every look-up uses unless it names another. */
export const PAGE_LOCALE = lang || 'en-US';
const padding = '_'.repeat(Number(langPadding) || 0);

/**
 * The text of a dotted key, with its "{name}" placeholders filled. The first number among the parameters
 * decides on the plural form. A key that ends in "length" gives a text's length, as a number.
 */
export function localize(
  key: string,
  parameters?: TextParameters | null,
  silent = false,
  locale = PAGE_LOCALE,
): string {
  const found = chooseForm(find(key, locale), parameters, locale);
  if (!found) {
    if (!silent) console.error(`There is no translation for key ${key} for ${locale} locale.`);
    return `Lang.${key}`;
  }
  // A key can also name a group of texts, or a text's length. These are returned as they are.
  if (typeof found !== 'string') return found as unknown as string;
  const text = parameters ? fill(found, parameters) : found;
  return locale === 'ps-PS' ? `[${padding}${text}${padding}]` : text;
}

function find(key: string, locale: string) {
  let level: unknown = globalThis.__locales?.[locale];
  for (const step of key.split('.')) {
    const isGroup = typeof level === 'object' && level && Object.hasOwn(level, step);
    if (!isGroup && !(typeof level === 'string' && step === 'length')) return undefined;
    level = (level as Texts)[step];
  }
  return level;
}

const FORMS = ['zero', 'one', 'two', 'few', 'many', 'other'];

function chooseForm(found: unknown, parameters: TextParameters | null | undefined, locale: string) {
  if (typeof found !== 'object' || !found || !('other' in found)) return found;
  // A group of texts without plural forms can also have a text that is named "other".
  if (!Object.keys(found).every((name) => FORMS.includes(name))) return found;
  const count = Object.values(parameters ?? {}).find((value) => typeof value === 'number');
  const form = count === undefined ? 'other' : new Intl.PluralRules(locale).select(count);
  return (found as Texts)[form] ?? found.other;
}

function fill(text: string, parameters: TextParameters) {
  if (!text.includes('{')) return text;
  let filled = text;
  for (const [name, value] of Object.entries(parameters)) {
    filled = filled.replaceAll(`{${name}}`, () => String(value));
  }
  return filled;
}
