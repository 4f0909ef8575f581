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

/** Compares texts in the sort order of the page's language: in Danish, "å" comes after "z". */
export const compareTexts = buildTextComparison();

/** Compares texts like `compareTexts`, but without regard to upper and lower case. */
export const compareIgnoringCase = buildTextComparison({ sensitivity: 'accent' });
