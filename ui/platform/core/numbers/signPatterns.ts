import { User } from '@tovu/runtime';
import { PAGE_LOCALE } from '../i18n/localize';
import { toIntlLocale } from '../i18n/toIntlLocale';

const STYLES = {
  currency: { style: 'currency', currency: 'EUR', currencyDisplay: 'narrowSymbol' },
  percent: { style: 'percent' },
} as const satisfies Record<string, Intl.NumberFormatOptions>;

const known = new Map<string, string>();

/**
 * Where the user's language puts the sign of a currency or of per cent: "$1" is before the number, and
 * "1 $" behind it.
 */
export function getSignPattern(kind: keyof typeof STYLES) {
  const code = User.locale?.id || PAGE_LOCALE;
  const key = `${kind}|${code}`;
  const pattern = known.get(key) ?? buildPattern(kind, code);
  known.set(key, pattern);
  return pattern;
}

function buildPattern(kind: keyof typeof STYLES, code: string) {
  const format = new Intl.NumberFormat(toIntlLocale(code), {
    ...STYLES[kind],
    maximumFractionDigits: 0,
  });
  const write = ({ type, value }: Intl.NumberFormatPart) => {
    if (type === 'integer') return '1';
    return type === 'literal' ? value : '$';
  };
  return format.formatToParts(1).map(write).join('');
}

/**
 * Adds "%" or a currency to a number: in front for the pattern "$1", behind for "1 $". Spaces come from the
 * pattern, but for "$1" from `sign`.
 */
export function addSign(text: string, sign: string, pattern: string) {
  if (!sign || pattern === '$1') return sign + text;
  return pattern.replace('1', () => text).replace('$', () => sign.trim());
}
