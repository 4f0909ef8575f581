import { toIntlLocale } from '../i18n/toIntlLocale';
import { getUserDatePattern } from './dateFormatUtils';
import { getDateLocale } from './datePatterns';

/** The user's date format as an empty field shows it: "mm/dd/yyyy", or "TT.MM.JJJJ" in German. */
export function getDateHint(pattern = getUserDatePattern(), code = getDateLocale()) {
  const locale = toIntlLocale(code);
  const hint = pattern.toLowerCase();
  // Filipino users know "mm/dd/yyyy" from other forms, so their hint keeps the English letters.
  if (/^(en|fil)/.test(locale)) return hint;
  const names = new Intl.DisplayNames(locale, { type: 'dateTimeField' });
  const letters: Record<string, string | undefined> = {
    d: names.of('day')?.[0],
    m: names.of('month')?.[0],
    y: names.of('year')?.[0],
  };
  return hint.replace(/[dmy]/g, (mark) => letters[mark] ?? mark);
}
