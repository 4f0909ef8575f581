import { toIntlLocale } from '../i18n/toIntlLocale';
import { getUserDatePattern } from './dateFormatUtils';
import { getDateLocale } from './datePatterns';

/** How the user writes dates, as an empty field tells it: "mm/dd/yyyy", "TT.MM.JJJJ". */
export function getDateHint(pattern = getUserDatePattern(), code = getDateLocale()) {
  const locale = toIntlLocale(code);
  const hint = pattern.toLowerCase();
  // Filipinos know the English letters from other forms.
  if (/^(en|fil)/.test(locale)) return hint;
  const names = new Intl.DisplayNames(locale, { type: 'dateTimeField' });
  const letters: Record<string, string | undefined> = {
    d: names.of('day')?.[0],
    m: names.of('month')?.[0],
    y: names.of('year')?.[0],
  };
  return hint.replace(/[dmy]/g, (mark) => letters[mark] ?? mark);
}
