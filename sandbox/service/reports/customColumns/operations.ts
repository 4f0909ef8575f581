/*
 * Defines the operators and functions of expressions as lists of typed operations. The parser
 * takes the first one whose `takes` and `rest` match the kinds of the arguments, and its `gives`
 * is the kind of the result, so kinds are settled before any row is read. Dates pass between
 * operations as ISO text and become Temporal dates just for a calculation. Most operations needn't
 * handle missing values, since the parser returns null for those without `isForEmpty`. It also
 * turns a RangeError or an infinite result into null.
 */
import { Temporal } from 'temporal-polyfill';
import type { Value } from '../engine/reportTypes';
import type { Kind } from './ExpressionFault';

/** One way to use an operator or a function in the expression of a custom column. */
export interface Operation {
  /**
   * The kinds of the first arguments, by position. Their number is also the least number of
   * arguments that fits.
   */
  takes: readonly Kind[];
  /** The type of any further arguments, after those in `takes`. */
  rest?: Kind;
  gives: Kind;
  /** Whether this operator or function accepts missing values. Others return nothing for them. */
  isForEmpty?: boolean;
  // The types of the values follow from `takes` and `rest`, which the compiler can't check.
  // biome-ignore lint/suspicious/noExplicitAny: the types follow from `takes` and `rest`.
  run: (...values: any[]) => Value;
}

/**
 * A kind that is missing here couldn't be compared or passed to `If` and `IsEmpty`, since `forAll`
 * creates their operations from this list.
 */
const KINDS: readonly Kind[] = ['text', 'number', 'date', 'flag'];

const operation = (
  takes: readonly Kind[],
  gives: Kind,
  run: Operation['run'],
  more: Partial<Operation> = {},
): Operation => ({ takes, gives, run, ...more });

const numbers = (run: (a: number, b: number) => number) =>
  operation(['number', 'number'], 'number', run);

/**
 * Creates one operation per kind instead of one for mixed kinds, so that `1 = "1"` fits none of
 * them and is refused while parsing.
 */
const forAll = (create: (kind: Kind) => Operation) => KINDS.map(create);

/**
 * Dates are compared as text, which works because ISO dates start with the year and pad their
 * numbers: "2027-03-15" < "2027-04-01". Texts are compared by character codes, so "Z" comes before
 * "a".
 */
const compare = (test: (a: string | number, b: string | number) => boolean) =>
  forAll((kind) => operation([kind, kind], 'flag', test));

/**
 * Temporal throws a RangeError for fractions of days, which would make the result null, so they
 * are rounded first. A half goes up: 1.5 days become 2, but -1.5 become -1.
 */
const addDays = (date: string, days: number) => move(date, { days: Math.round(days) });
/**
 * Temporal shortens a day that the target month doesn't have: 2027-01-31 plus one month is
 * 2027-02-28.
 */
const move = (date: string, duration: Temporal.DurationLike) =>
  Temporal.PlainDate.from(date).add(duration).toString();
/**
 * Counts completed units, and is negative if `to` comes before `from`. From 1990-03-15 to
 * 2027-03-14 there are 36 years. Callers must read the unit that they asked for: with 'year',
 * `days` would hold just the days left over.
 */
const between = (from: string, to: string, largestUnit: 'day' | 'year') =>
  Temporal.PlainDate.from(from).until(to, { largestUnit });

/**
 * The kinds and number of arguments choose the operation, so '-' serves as a sign, a subtraction
 * and a distance between dates. For two dates the order is swapped in `between`, which makes
 * `Date(2027, 3, 15) - Date(2027, 3, 1)` give 14 rather than -14. A number plus a date fits
 * nothing, as the date has to come first.
 */
export const OPERATORS: Record<string, readonly Operation[]> = {
  '+': [
    numbers((a, b) => a + b),
    operation(['text', 'text'], 'text', (a, b) => a + b),
    operation(['date', 'number'], 'date', addDays),
  ],
  '-': [
    numbers((a, b) => a - b),
    operation(['number'], 'number', (a) => -a),
    operation(['date', 'number'], 'date', (date, days) => addDays(date, -days)),
    operation(['date', 'date'], 'number', (a, b) => between(b, a, 'day').days),
  ],
  '*': [numbers((a, b) => a * b)],
  '/': [numbers((a, b) => a / b)],
  '=': compare((a, b) => a === b),
  '<>': compare((a, b) => a !== b),
  '<': compare((a, b) => a < b),
  '>': compare((a, b) => a > b),
  '<=': compare((a, b) => a <= b),
  '>=': compare((a, b) => a >= b),
};

interface FunctionFacts {
  group: string;
  /**
   * Also follows the function's name in the message about a wrong number of arguments, as in
   * "Round(number, digits)".
   */
  params: string;
  example: string;
  info?: string;
  /** Whether advanced custom columns, which can also sort and filter rows, can use the function, too. */
  isAdvanced?: boolean;
  operations: readonly Operation[];
}

const [TEXTS, NUMBERS, DATES, CONDITIONS] = ['Texts', 'Numbers', 'Dates', 'Conditions'] as const;

/**
 * `Right` needs its lower limit of 0 for short texts: for "IT" and 3, the start would be -1, and
 * `slice` would return just "T".
 */
const cut = (run: (text: string, count: number) => string) =>
  operation(['text', 'number'], 'text', run);
/**
 * Takes two or more numbers. If one is missing, the result is missing, too: `Min(Net, 2000)`
 * doesn't fall back to 2000.
 */
const extreme = (run: (...values: number[]) => number) =>
  operation(['number', 'number'], 'number', run, { rest: 'number' });
/**
 * Takes two or more conditions. A missing one makes the whole result missing, even if the others
 * would already decide it.
 */
const flags = (run: (...values: boolean[]) => boolean) =>
  operation(['flag', 'flag'], 'flag', run, { rest: 'flag' });
const partOfDate = (read: (date: Temporal.PlainDate) => number) =>
  operation(['date'], 'number', (date) => read(Temporal.PlainDate.from(date)));
/**
 * Replaces the given parts and keeps the others: 2027-08-19 becomes 2027-08-01 with a day alone,
 * and 2027-01-01 with month and day.
 */
const startOf = (start: { month?: number; day: number }) =>
  operation(['date'], 'date', (date) => Temporal.PlainDate.from(date).with(start).toString());

/** All functions that an expression can have, in the order in which they are offered. */
export const FUNCTIONS: Record<string, FunctionFacts> = {
  If: {
    group: CONDITIONS,
    params: '(condition, then, else)',
    isAdvanced: true,
    example: 'If(Net > 2000, "high", "low")',
    info: 'Gives one of two values. Both are of the same kind.',
    operations: forAll((kind) =>
      operation(['flag', kind, kind], kind, (test, a, b) => (test ? a : b), { isForEmpty: true }),
    ),
  },
  IsEmpty: {
    group: CONDITIONS,
    params: '(value)',
    example: 'IsEmpty(Department)',
    isAdvanced: true,
    operations: forAll((kind) =>
      operation([kind], 'flag', (value) => value === null || value === '', { isForEmpty: true }),
    ),
  },
  And: {
    group: CONDITIONS,
    params: '(condition, condition, …)',
    isAdvanced: true,
    example: 'And(Net > 2000, Net < 3000)',
    operations: [flags((...all) => all.every(Boolean))],
  },
  Or: {
    group: CONDITIONS,
    params: '(condition, condition, …)',
    isAdvanced: true,
    example: 'Or(Net < 2000, Net > 3000)',
    operations: [flags((...all) => all.some(Boolean))],
  },
  Round: {
    group: NUMBERS,
    params: '(number, digits)',
    example: 'Round(10 / 3, 2)',
    isAdvanced: true,
    operations: [
      numbers((value, digits) => {
        // For `Round(10 / 3, 2)`, the factor is 100, so 333.33… is rounded to 333 and divided to
        // 3.33. Negative digits round to tens or hundreds: with -2, 1234 becomes 1200.
        const factor = 10 ** digits;
        return Math.round(value * factor) / factor;
      }),
    ],
  },
  Min: {
    group: NUMBERS,
    params: '(number, number, …)',
    example: 'Min(Net, 2000)',
    isAdvanced: true,
    operations: [extreme(Math.min)],
  },
  Max: {
    group: NUMBERS,
    params: '(number, number, …)',
    example: 'Max(Net, 2000)',
    isAdvanced: true,
    operations: [extreme(Math.max)],
  },
  Concat: {
    group: TEXTS,
    params: '(text, text, …)',
    example: 'Concat(Person, ", ", Department)',
    info: 'Joins texts. Empty ones are left out.',
    isAdvanced: true,
    operations: [
      operation(['text', 'text'], 'text', (...texts) => texts.join(''), {
        rest: 'text',
        isForEmpty: true,
      }),
    ],
  },
  Left: {
    group: TEXTS,
    params: '(text, count)',
    example: 'Left(Department, 3)',
    isAdvanced: true,
    operations: [cut((text, count) => text.slice(0, count))],
  },
  Right: {
    group: TEXTS,
    params: '(text, count)',
    example: 'Right(Department, 3)',
    operations: [cut((text, count) => text.slice(Math.max(0, text.length - count)))],
  },
  Upper: {
    group: TEXTS,
    params: '(text)',
    example: 'Upper(Department)',
    isAdvanced: true,
    operations: [operation(['text'], 'text', (text) => text.toUpperCase())],
  },
  Length: {
    group: TEXTS,
    params: '(text)',
    example: 'Length(Department)',
    operations: [operation(['text'], 'number', (text) => text.length)],
  },
  Date: {
    group: DATES,
    params: '(year, month, day)',
    example: 'Date(2027, 3, 15)',
    isAdvanced: true,
    operations: [
      operation(['number', 'number', 'number'], 'date', (year, month, day) =>
        Temporal.PlainDate.from({ year, month, day }, { overflow: 'reject' }).toString(),
      ),
    ],
  },
  AddDays: {
    group: DATES,
    params: '(date, days)',
    example: 'AddDays(Today, -14)',
    isAdvanced: true,
    info: 'Moves a date by a number of days. A minus sign moves it back.',
    operations: [operation(['date', 'number'], 'date', addDays)],
  },
  AddMonths: {
    group: DATES,
    params: '(date, months)',
    example: 'AddMonths(Today, 6)',
    operations: [
      operation(['date', 'number'], 'date', (date, months) =>
        move(date, { months: Math.round(months) }),
      ),
    ],
  },
  StartOfMonth: {
    group: DATES,
    params: '(date)',
    example: 'StartOfMonth(Today)',
    operations: [startOf({ day: 1 })],
  },
  StartOfYear: {
    group: DATES,
    params: '(date)',
    example: 'StartOfYear(Today)',
    operations: [startOf({ month: 1, day: 1 })],
  },
  Year: {
    group: DATES,
    params: '(date)',
    example: 'Year(Today)',
    isAdvanced: true,
    operations: [partOfDate(({ year }) => year)],
  },
  Month: {
    group: DATES,
    params: '(date)',
    example: 'Month(Today)',
    isAdvanced: true,
    operations: [partOfDate(({ month }) => month)],
  },
  YearsBetween: {
    group: DATES,
    params: '(from, to)',
    example: 'YearsBetween(Date(1990, 3, 15), Today)',
    info: 'Counts whole years, as with an age.',
    operations: [
      operation(['date', 'date'], 'number', (from, to) => between(from, to, 'year').years),
    ],
  },
};
