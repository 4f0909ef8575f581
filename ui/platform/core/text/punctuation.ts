import { PAGE_LOCALE } from '../i18n/localize';

/**
 * Stands between a label and its value. French keeps it apart from the word before it. For labels that are
 * more than a text; the others take `withColon` or `joinLabel`.
 */
export const COLON = PAGE_LOCALE.startsWith('fr') ? '\u00a0:' : ':';

/** "Status:", before a value that is an element of its own. */
export const withColon = (label: string) => `${label}${COLON}`;

/** "Status: active" in one text. A label or a value that is missing takes the colon along. */
export const joinLabel = (label?: string | null, value?: string | number | null) =>
  [label, value].filter((part) => part || part === 0).join(`${COLON} `);

/** Stands before the number of a thing, as in "Group #2". Other languages write the number alone. */
export const NUMBER_SIGN = PAGE_LOCALE.startsWith('en') ? '#' : '';

const DOTS: Record<string, string> = { en: '...', de: '\u00a0…' };

/** Ends the name of a command that asks for more, and of work that goes on. */
export const ELLIPSIS = DOTS[PAGE_LOCALE.slice(0, 2)] ?? '…';
