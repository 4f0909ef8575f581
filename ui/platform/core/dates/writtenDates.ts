import { DATE_FORMAT } from '../UiConstants';
import { getUserDatePattern } from './dateFormatUtils';
import { getDateLocale, readDate } from './datePatterns';

/** The orders of a date whose month is a word. */
const IN_WORDS = ['D MMMM YYYY', 'MMMM D YYYY'];

interface WrittenDateOptions {
  /** The order of the numbers, unless the year comes first; the user's own by default. */
  pattern?: string;
  /** The last possible day, "YYYY-MM-DD". */
  latest?: string;
}

/** Reads a date as people, tables and web pages write it: "3/5/24", "2024-03-05T08:00", "5. März 2024". */
export function readWrittenDate(
  text: string,
  { pattern = getUserDatePattern(), latest }: WrittenDateOptions = {},
) {
  for (const locale of [getDateLocale(), 'en-US']) {
    // Without weekdays, the "th" of "5th" and the "de" between the parts.
    const plain = text
      .replace(/\p{L}+/gu, (word) => (isMonth(word, locale) ? ` ${word} ` : ' '))
      .replace(/^[^\p{L}\d]+/u, '');
    const date = readDate(plain, [DATE_FORMAT, pattern, ...IN_WORDS], { locale });
    if (date) return chooseCentury(date, text, latest);
  }
  return undefined;
}

/** Numbers in the order of a date. */
const NUMBERS = /\d{1,4}([./-])\d{1,2}\1\d{1,4}/g;

/** The text with its dates as "YYYY-MM-DD": texts that differ in nothing else sort by them then. */
export const withSortableDates = (text: string) =>
  text.replace(
    NUMBERS,
    (date) => readDate(date, [getUserDatePattern()], { strict: true })?.toString() ?? date,
  );

/** The year "45" is 1945 where 2045 can't be meant. */
export function chooseCentury(date: Temporal.PlainDate, text: string, latest = '') {
  const isShort = !text.includes(String(date.year));
  return isShort && latest && date.toString() > latest ? date.subtract({ years: 100 }) : date;
}

function isMonth(word: string, locale: string) {
  return readDate(word, ['MMMM', 'MMM'], { strict: true, locale }) !== undefined;
}
