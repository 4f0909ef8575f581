import { PAGE_LOCALE } from '../i18n/localize';
import { toIntlLocale } from '../i18n/toIntlLocale';

type Compare = (a: string, b: string) => number;

/** Compares in the order of the page's language, whatever the browser's is. */
export function buildTextComparison(options?: Intl.CollatorOptions): Compare {
  let compare: Compare | undefined;
  return (a, b) => {
    compare ??= new Intl.Collator(toIntlLocale(PAGE_LOCALE), options).compare;
    return compare(a, b);
  };
}

/** The order in which people look for a text: in Danish "å" stands behind "z". */
export const compareTexts = buildTextComparison();

/** The same for texts whose case doesn't count: those that differ in nothing else are equal. */
export const compareIgnoringCase = buildTextComparison({ sensitivity: 'accent' });
