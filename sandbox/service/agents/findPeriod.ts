/*
 * Reads a period from a question by trying phrases such as "next week", then written dates, then
 * months, then weekdays; the first kind that yields something decides. The question and the
 * calendar names go through the same `fold`, so the patterns are written in lower case and without
 * accents. English is understood besides the user's language. Days without a year or week are
 * first placed in the current one and then moved at most one step by `moveTo`.
 */
import { Temporal } from 'temporal-polyfill';
import { type Language, type Text, text } from '../data/languages';
import { startOfWeek } from '../data/timeOff';
import { fold } from '../lists';

type Day = Temporal.PlainDate;

/** A period from its first to its last day, both included. */
export interface Period {
  from: Day;
  to: Day;
}

/**
 * Finds the days that a text names, in words or numbers. Without a year or a week, the next such day counts,
 * or the last one if the question is about the past.
 */
export function findPeriod(
  question: string,
  today: Day,
  language: Language,
  isPast: boolean,
): Period | undefined {
  const words = ` ${fold(question)} `;
  // The first matching entry of the list wins, wherever it stands in the text, and dates written
  // beside it are ignored.
  const relative = RELATIVE.find(({ names }) =>
    [names.en, names[language]].some((pattern) => new RegExp(`\\b(${pattern})\\b`).test(words)),
  );
  if (relative) return relative.find(today);
  const dates = findDates(words, today, language, isPast);
  const [first, second] = dates;
  if (first) {
    // A second date that isn't later than the first is dropped: "2027-08-05 to 2027-08-03" gives 5
    // August 2027 alone.
    const isRange = second && Temporal.PlainDate.compare(first, second) < 0;
    return { from: first, to: isRange ? second : first };
  }
  return findMonth(words, today, language, isPast) ?? findWeekday(words, today, language, isPast);
}

const day = (from: Day): Period => ({ from, to: from });
/**
 * `week`, `month` and `year` work out the last day only, so callers have to pass the first day of
 * the period.
 */
const week = (from: Day): Period => ({ from, to: from.add({ days: 6 }) });
const month = (from: Day): Period => ({ from, to: from.with({ day: from.daysInMonth }) });
const year = (from: Day): Period => ({ from, to: from.with({ month: 12, day: 31 }) });

const RELATIVE: { names: Text; find: (today: Day) => Period }[] = [
  { names: text('today', 'heute', 'aujourd.?hui'), find: day },
  {
    names: text('tomorrow', 'morgen', 'demain'),
    find: (today) => day(today.add({ days: 1 })),
  },
  {
    names: text('yesterday', 'gestern', 'hier'),
    find: (today) => day(today.subtract({ days: 1 })),
  },
  {
    names: text('next week', '(nachste|kommende)[rn]? woche', 'semaine prochaine'),
    find: (today) => week(startOfWeek(today).add({ weeks: 1 })),
  },
  {
    names: text('last week', '(letzte|vergangene)[rn]? woche', 'semaine (derniere|passee)'),
    find: (today) => week(startOfWeek(today).subtract({ weeks: 1 })),
  },
  {
    names: text('this week', 'dieser? woche', 'cette semaine'),
    find: (today) => week(startOfWeek(today)),
  },
  {
    names: text('next month', '(nachste|kommende)[rn]? monat', 'mois prochain'),
    // Goes to the first day before adding the month. From 31 January, adding first would be
    // clamped to the end of February, and the period would start there.
    find: (today) => month(today.with({ day: 1 }).add({ months: 1 })),
  },
  {
    names: text('last month', '(letzte|vergangene)[rn]? monat', 'mois (dernier|passe)'),
    find: (today) => month(today.with({ day: 1 }).subtract({ months: 1 })),
  },
  {
    names: text('this month', 'diese[rn]? monat', 'ce mois'),
    find: (today) => month(today.with({ day: 1 })),
  },
  {
    names: text('next year', '(nachste|kommende)[sn]? jahr', '(annee prochaine|an prochain)'),
    find: (today) => year(today.with({ month: 1, day: 1 }).add({ years: 1 })),
  },
];

/** Finds dates such as "3 August", "August 3rd", "3. August 2027", "2027-08-03", "3.8." and "8/3". */
function findDates(words: string, today: Day, language: Language, isPast: boolean) {
  const names = `(${[...listMonths(language).keys()].join('|')})`;
  // "From 3 to 7 August" names the month only once, so the month is added to the first day.
  const to = '( ?[-–] ?| (?:to|until|bis|au) )';
  // "3 to 7 august" becomes "3 august to 7 august", "august 3-7" becomes "3 august-7 august", and
  // "3.-7.8." becomes "3.8.-7.8.". The group numbers count the parentheses inside `names` and
  // `to`, too.
  const whole = words
    .replace(new RegExp(`\\b(\\d{1,2})\\.?${to}(\\d{1,2})\\.? ${names}\\b`, 'g'), '$1 $4$2$3 $4')
    .replace(new RegExp(`\\b${names} (\\d{1,2})${to}(\\d{1,2})\\b`, 'g'), '$2 $1$3$4 $1')
    .replace(new RegExp(`\\b(\\d{1,2})\\.${to}(\\d{1,2})\\.(\\d{1,2})\\.`, 'g'), '$1.$4.$2$3.$4.');
  // "8/3" is 3 August in English and 8 March in the other languages.
  const isMonthFirst = language === 'en';
  // Each pattern comes with a function that sorts its captured parts into day, month and year.
  // Where a month precedes the day, the `\b` after the day keeps "august 2027" from being read as
  // 20 August.
  const patterns: [RegExp, (parts: string[]) => (string | undefined)[]][] = [
    [/\b(\d{4})-(\d\d)-(\d\d)\b/g, ([year, month, date]) => [date, month, year]],
    [
      new RegExp(`\\b(\\d{1,2})(?:\\.|st|nd|rd|th|er)? (?:of )?${names}\\b(?:,? (\\d{4}))?`, 'g'),
      (parts) => parts,
    ],
    [
      new RegExp(`\\b${names} (\\d{1,2})(?:st|nd|rd|th)?\\b(?:,? (\\d{4}))?`, 'g'),
      ([month, date, year]) => [date, month, year],
    ],
    [/\b(\d{1,2})\.(\d{1,2})\.(\d{4})?/g, (parts) => parts],
    [
      /\b(\d{1,2})\/(\d{1,2})(?:\/(\d{4}))?\b/g,
      ([first, second, year]) => (isMonthFirst ? [second, first, year] : [first, second, year]),
    ],
  ];
  const months = listMonths(language);
  return patterns
    .flatMap(([pattern, sort]) =>
      [...whole.matchAll(pattern)].map((match) => {
        const [date, name = '', year] = sort(match.slice(1));
        // "august" is found in the map; "08" isn't, and is converted to 8.
        const month = months.get(name) ?? Number(name);
        // Matches arrive pattern by pattern. Their positions restore the order of the text, on
        // which the choice of first and last day in `findPeriod` depends.
        return { at: match.index, day: toDay({ date, month, year }, today, isPast) };
      }),
    )
    .sort((a, b) => a.at - b.at)
    .flatMap(({ day }) => day ?? []);
}

function toDay(
  { date, month, year }: { date?: string; month: number; year?: string },
  today: Day,
  isPast: boolean,
) {
  try {
    const fields = { year: Number(year ?? today.year), month, day: Number(date) };
    // By default, Temporal would clamp "31.2." to the end of February. With `reject` it throws
    // instead, and `findDates` leaves the date out.
    const found = Temporal.PlainDate.from(fields, { overflow: 'reject' });
    return year ? found : moveTo(found, today, isPast, { years: 1 });
  } catch {
    return undefined;
  }
}

/** Moves a day by a year or a week if it isn't on the side of today that `isPast` requires. */
function moveTo(found: Day, today: Day, isPast: boolean, step: { years: 1 } | { weeks: 1 }) {
  // Today itself counts on both sides and stays. If today is 10 August 2027, "3 August" becomes 3
  // August 2028, or stays in 2027 if `isPast`; "20 August" then becomes 20 August 2026.
  const order = Temporal.PlainDate.compare(found, today);
  if (isPast) return order > 0 ? found.subtract(step) : found;
  return order < 0 ? found.add(step) : found;
}

function findMonth(words: string, today: Day, language: Language, isPast: boolean) {
  for (const [name, number] of listMonths(language)) {
    // "May" and "mars" are other words, too: they count only where they follow a preposition.
    if (!new RegExp(`\\b(in|im|en|for|fur|pour|of|de|d.) ?${name}\\b`).test(words)) continue;
    // Both sides are compared by their first day, so the current month stays where it is: on 15
    // August, "in August" is this August, whether or not `isPast` is set.
    const first = today.with({ month: number, day: 1 });
    return month(moveTo(first, today.with({ day: 1 }), isPast, { years: 1 }));
  }
  return undefined;
}

function findWeekday(words: string, today: Day, language: Language, isPast: boolean) {
  const monday = startOfWeek(today);
  for (let index = 0; index < 7; index++) {
    const found = monday.add({ days: index });
    // Starts from this week's days, so one step of a week is enough: on a Wednesday, "Monday" is
    // next week's, or this week's if `isPast`.
    const names = ['en', language].map((name) => format(found, name, { weekday: 'long' }));
    if (names.some((name) => new RegExp(`\\b${name}s?\\b`).test(words))) {
      return day(moveTo(found, today, isPast, { weeks: 1 }));
    }
  }
  return undefined;
}

/** Month names in the user's language and in English, which many users write. */
function listMonths(language: Language) {
  const numbers = Array.from({ length: 12 }, (_, index) => index + 1);
  // A name spelled alike in both languages, such as "april" in English and German, becomes one key
  // with the same number.
  return new Map(
    ['en', language].flatMap((name) =>
      numbers.map((month): [string, number] => {
        const first = new Temporal.PlainDate(2000, month, 1);
        return [format(first, name, { month: 'long' }), month];
      }),
    ),
  );
}

/**
 * The timestamp is made and formatted in UTC. In a time zone west of it, the first of a month
 * would otherwise come out as the month before.
 */
const format = (found: Day, language: string, options: Intl.DateTimeFormatOptions) =>
  fold(
    new Intl.DateTimeFormat(language, { ...options, timeZone: 'UTC' }).format(
      Date.UTC(found.year, found.month - 1, found.day),
    ),
  );
