import { PAGE_LOCALE } from '../i18n/localize';

/**
 * The colon between a label and its value, in French with a blank before it. For labels that are elements;
 * for plain texts there are `withColon` and `joinLabel`.
 */
export const COLON = PAGE_LOCALE.startsWith('fr') ? '\u00a0:' : ':';

/** A label with a colon, such as "Status:", for a value in an element of its own. */
export const withColon = (label: string) => `${label}${COLON}`;

/** "Status: active" in one text. When the label or the value is missing, there is no colon. */
export const joinLabel = (label?: string | null, value?: string | number | null) =>
  [label, value].filter((part) => part || part === 0).join(`${COLON} `);

/** The sign before a number, as in "Group #2". Other languages write the number alone. */
export const NUMBER_SIGN = PAGE_LOCALE.startsWith('en') ? '#' : '';

const DOTS: Record<string, string> = { en: '...', de: '\u00a0…' };

/** The dots after a command that first asks for more input, and after work in progress. */
export const ELLIPSIS = DOTS[PAGE_LOCALE.slice(0, 2)] ?? '…';
