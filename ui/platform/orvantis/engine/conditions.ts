import { foldCase } from '../../core/text/stringUtils';
import type { PivotFilterQuery } from '../contract/tableRecords';
import { getMemberName, type MemberValue } from './PivotData';

export interface PivotSettings {
  /** Compares texts by the rules of the user's language. */
  compareTexts: (a: string, b: string) => number;
  /** The company's current date in ISO format. Periods such as "this month" are based on this date. */
  today: string;
  /** 1 (Monday) to 7 (Sunday). */
  firstWeekDayNumber: number;
}

type MemberTest = (member: MemberValue) => boolean;

/** Returns a function that tests values by the filter's condition, or `undefined` without one. */
export function readQuery(
  query: PivotFilterQuery | undefined,
  settings: PivotSettings,
): MemberTest | undefined {
  const [[condition, value] = []] = Object.entries(query ?? {});
  if (!condition) return undefined;
  // "not_" conditions negate their opposite, so that each value meets exactly one of both.
  const opposite = /^not_(.+)$/.exec(condition)?.[1];
  const test = buildTest(opposite ?? condition, value, settings);
  return test && opposite ? (member) => !test(member) : test;
}

function buildTest(
  condition: string,
  value: unknown,
  settings: PivotSettings,
): MemberTest | undefined {
  const [first, second] = Array.isArray(value) ? value : [value];
  const compare = (member: MemberValue, to: unknown = first) =>
    compareValues(member, to, settings.compareTexts);
  const text = foldCase(String(first));
  const read = (member: MemberValue) => foldCase(getMemberName(member));
  switch (condition) {
    case 'equal':
      return (member) => compare(member) === 0;
    case 'begin':
      return (member) => read(member).startsWith(text);
    case 'end':
      return (member) => read(member).endsWith(text);
    case 'contain':
      return (member) => read(member).includes(text);
    case 'greater':
    case 'after':
      return (member) => compare(member) > 0;
    case 'greater_equal':
    case 'after_equal':
      return (member) => compare(member) >= 0;
    case 'less':
    case 'before':
      return (member) => compare(member) < 0;
    case 'less_equal':
    case 'before_equal':
      return (member) => compare(member) <= 0;
    case 'between':
      return (member) => compare(member) >= 0 && compare(member, second) <= 0;
    case 'last':
    case 'current':
    case 'next': {
      const period = findPeriod(condition, first, settings);
      return (
        period && ((member) => compare(member, period[0]) >= 0 && compare(member, period[1]) < 0)
      );
    }
    default:
      return undefined;
  }
}

const ISO_DATE = /^\d{4}-\d\d-\d\d/;

/** NaN if the values can't be compared, so that no condition is met. Dates are compared by day. */
function compareValues(
  member: MemberValue,
  value: unknown,
  compareTexts: PivotSettings['compareTexts'],
) {
  if (member === null) return Number.NaN;
  if (typeof member === 'number' || typeof value === 'number') {
    return value === '' ? Number.NaN : Number(member) - Number(value);
  }
  const [a, b] = [String(member), String(value)];
  if (ISO_DATE.test(a) && ISO_DATE.test(b)) {
    const [day, other] = [a.slice(0, 10), b.slice(0, 10)];
    return day === other ? 0 : day < other ? -1 : 1;
  }
  return foldCase(a) === foldCase(b) ? 0 : compareTexts(a, b);
}

const MONTHS_OF_PERIODS: Record<string, number> = { month: 1, quarter: 3, year: 12 };
const OFFSETS = { last: -1, current: 0, next: 1 };

/** The first day of a period, and the first day after the period. */
function findPeriod(
  which: keyof typeof OFFSETS,
  period: unknown,
  { today, firstWeekDayNumber }: PivotSettings,
) {
  const offset = OFFSETS[which];
  const day = Temporal.PlainDate.from(today);
  const months = MONTHS_OF_PERIODS[String(period)];
  if (months) {
    const start = day.with({ day: 1, month: day.month - ((day.month - 1) % months) });
    return [offset, offset + 1].map((count) => start.add({ months: count * months }).toString());
  }
  const days = { day: 1, week: 7 }[String(period)];
  if (!days) return undefined;
  const start = day.subtract({ days: (day.dayOfWeek - firstWeekDayNumber + 7) % days });
  return [offset, offset + 1].map((count) => start.add({ days: count * days }).toString());
}
