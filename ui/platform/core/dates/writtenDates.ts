import { DATE_FORMAT } from '../UiConstants';
import { getUserDatePattern } from './dateFormatUtils';
import { getDateLocale, readDate } from './datePatterns';

/** Patterns of dates whose month is a word. */
const IN_WORDS = ['D MMMM YYYY', 'MMMM D YYYY'];

interface WrittenDateOptions {
  /** The pattern of dates such as "3/5/24", by default the user's. "2024-3-5" is read without it. */
  pattern?: string;
  /** The last possible day, "YYYY-MM-DD". A two-digit year after it belongs to the last century. */
  latest?: string;
}

/** Reads a date as people, tables and web pages write it: "3/5/24", "2024-03-05T08:00", "5. März 2024". */
export function readWrittenDate(
  text: string,
  { pattern = getUserDatePattern(), latest }: WrittenDateOptions = {},
) {
  for (const locale of [getDateLocale(), 'en-US']) {
    // Removes all words except months: weekdays, the "th" of "5th", the "de" of Spanish dates.
    const plain = text
      .replace(/\p{L}+/gu, (word) => (isMonth(word, locale) ? ` ${word} ` : ' '))
      .replace(/^[^\p{L}\d]+/u, '');
    const date = readDate(plain, [DATE_FORMAT, pattern, ...IN_WORDS], { locale });
    if (date) return chooseCentury(date, text, latest);
  }
  return undefined;
}

/** Finds dates of numbers, such as "3/5/2024", in a text. */
const NUMBERS = /\d{1,4}([./-])\d{1,2}\1\d{1,4}/g;

/** Rewrites the dates in a text as "YYYY-MM-DD", so that texts that differ only in their dates sort by them. */
export const withSortableDates = (text: string) =>
  text.replace(
    NUMBERS,
    (date) => readDate(date, [getUserDatePattern()], { strict: true })?.toString() ?? date,
  );

/** Moves a two-digit year to the last century if the date would be after `latest`: "45" to 1945. */
export function chooseCentury(date: Temporal.PlainDate, text: string, latest = '') {
  const isShort = !text.includes(String(date.year));
  return isShort && latest && date.toString() > latest ? date.subtract({ years: 100 }) : date;
}

function isMonth(word: string, locale: string) {
  return readDate(word, ['MMMM', 'MMM'], { strict: true, locale }) !== undefined;
}
