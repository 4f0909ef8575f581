/*
 * Offers the formats that users can choose for a column and finds the function that applies a
 * chosen one. Data types are first mapped to a group of formats, because the same pattern can mean
 * different things: "0.00" shows 450 as "450.00" in a numeric column, but as "7.50" hours in one
 * with elapsed time. Without a valid choice, the default of the value's kind applies.
 */
import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import type { LocaleId } from '../../data/locales';
import { getKind, getMoneyFormat, showDecimalHours, showHoursAndMinutes } from './valueKinds';

type Show = (value: string | number, locale: LocaleId, currency?: string) => string;

const withDigits =
  (digits: number, options: Intl.NumberFormatOptions = {}): Show =>
  (value, locale) =>
    Number(value).toLocaleString(locale, {
      minimumFractionDigits: digits,
      maximumFractionDigits: digits,
      ...options,
    });

/**
 * The day is read and shown in UTC. In the server's own time zone, it could turn into the day
 * before.
 */
const showDay =
  (options: Intl.DateTimeFormatOptions): Show =>
  (value, locale) =>
    new Date(`${value}T00:00Z`).toLocaleDateString(locale, { ...options, timeZone: 'UTC' });

/** The formats that people can choose for a column, by the kind of its data. */
const FORMATS: Record<string, Record<string, Show>> = {
  NUMERIC: {
    '#,##0': withDigits(0),
    '#,##0.00': withDigits(2),
    '0.00': withDigits(2, { useGrouping: false }),
  },
  MONEY: {
    '¤#,##0.00': (value, locale, currency = 'USD') =>
      getMoneyFormat(locale, currency).format(Number(value)),
    '#,##0.00': withDigits(2),
    '#,##0': withDigits(0),
  },
  DATE: {
    'yyyy-MM-dd': String,
    'MMM d, yyyy': showDay({ dateStyle: 'medium' }),
    'EEEE, MMMM d, yyyy': showDay({ dateStyle: 'full' }),
    'MMMM yyyy': showDay({ month: 'long', year: 'numeric' }),
  },
  ELAPSED_TIME: {
    'h:mm': showHoursAndMinutes,
    '0.00': showDecimalHours,
  },
  SSN: { '***-**-0000': String, '0000': (value) => String(value).slice(-4) },
};

/**
 * Types that aren't listed, such as `timeOfDay`, have no formats to choose from and use their
 * kind's default.
 */
const FORMATS_OF: Partial<Record<ServerDataType, keyof typeof FORMATS>> = {
  int: 'NUMERIC',
  long: 'NUMERIC',
  double: 'NUMERIC',
  float: 'NUMERIC',
  zmoney: 'MONEY',
  date: 'DATE',
  'time(ms)': 'ELAPSED_TIME',
  ss: 'SSN',
};

/**
 * Needs the same keys as `FORMATS`. Elapsed time is in minutes, so 450 gives the samples "7:30"
 * and "7.50".
 */
const SAMPLES: Record<string, string | number> = {
  NUMERIC: 1234.5,
  MONEY: 1234.5,
  DATE: '2027-03-15',
  ELAPSED_TIME: 450,
  SSN: '***-**-6789',
};

/** The formats of the given types, each with a sample as its description. */
export const listTypeFormats = (types: readonly string[], locale: LocaleId, currency?: string) =>
  types.flatMap((type) =>
    Object.entries(Object.hasOwn(FORMATS, type) ? (FORMATS[type] ?? {}) : {}).map(
      ([value, show]) => ({
        type,
        value,
        display_name: value,
        description: show(SAMPLES[type] ?? '', locale, currency),
      }),
    ),
  );

/** Formats the values of a column as the user has chosen. A format of another type is ignored. */
export function getFormat(type: ServerDataType | undefined, format?: string): Show {
  const formats = FORMATS[FORMATS_OF[type ?? 'varchar'] ?? ''] ?? {};
  // Checks own keys only, so that a name such as "toString" doesn't find an inherited function.
  const chosen = format && Object.hasOwn(formats, format) ? formats[format] : undefined;
  return chosen ?? getKind(type).show;
}
