import { isDefined } from '../../runtime/objects/objectUtils';
import { PAGE_LOCALE } from '../i18n/localize';

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Fills the "{name}" placeholders of a template; a list of values fills "{0}", "{1}" and so on. */
export function buildMessage(
  template: string | null | undefined,
  values: Record<string, unknown> | readonly unknown[] = {},
) {
  let message = template || '';
  for (const [name, value] of Object.entries(values)) {
    message = message.replaceAll(`{${name}}`, () => String(value ?? ''));
  }
  return message;
}

/** A text for comparing, without its case: "i", "ı", "I" and "İ" are one letter, "ß" is "ss". */
export function foldCase(text: string) {
  // First to lower case, since "ẞ" becomes "SS" only by way of "ß".
  return text.toLowerCase().toUpperCase().replaceAll('I\u0307', 'I');
}

export function containsIgnoreCase(text: string, part: string) {
  return foldCase(text).includes(foldCase(part));
}

/** The first letter as a capital of the page's language: Turkish "izin" becomes "İzin". */
export function capitalize(text: string): string;
export function capitalize(text: unknown): string | undefined;
export function capitalize(text: unknown) {
  if (typeof text !== 'string') return undefined;
  return text.charAt(0).toLocaleUpperCase(PAGE_LOCALE) + text.slice(1);
}

/** An inline style declaration; none without a value. */
export function addStyle(
  property: string,
  value: string | number | null | undefined,
  important = false,
) {
  if (value === '' || !isDefined(value)) return '';
  return `${property}: ${value} ${important ? '!important' : ''};`;
}

/** "Hello big world" becomes "helloBigWorld". */
export function toCamelCase(text: string) {
  const [first = '', ...words] = text.trim().split(/\s+/);
  return first.charAt(0).toLowerCase() + first.slice(1) + words.map(capitalize).join('');
}

export function randomString(length = 10) {
  const numbers = crypto.getRandomValues(new Uint32Array(length));
  return Array.from(numbers, (n) => LETTERS_AND_DIGITS[n % LETTERS_AND_DIGITS.length]).join('');
}

/** Whether a text is missing or empty. Blanks count as text. */
export function isBlank(text: string | null | undefined) {
  return !text?.length;
}

export function encodeQuotes(text: string) {
  return text.replace(/['"]/g, '\\$&');
}

/** Hides all but the last characters. */
export function getMaskedValue(value: string | number | null | undefined, visibleCount = 4) {
  const text = String(value ?? '');
  const hiddenCount = Math.max(0, text.length - visibleCount);
  return '*'.repeat(hiddenCount) + text.slice(hiddenCount);
}

/** A long text shows four characters, a short one fewer, so that most of it stays hidden. */
export function getConditionalMaskedValue(text: string) {
  return getMaskedValue(text, text.length > 6 ? 4 : Math.max(1, text.length - 3));
}

/** A 32-bit number that is the same for the same text. */
export function getHashFromString(text: unknown) {
  let hash = 0;
  if (typeof text !== 'string') return hash;
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) | 0;
  return hash;
}

export function isKebabCase(text: string) {
  return /^[a-z]+(-[a-z0-9]+)*$/.test(text);
}

/** Escapes a text so that a regular expression matches it literally. */
export function sanitizeForRegExp(text: string) {
  return text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
}
