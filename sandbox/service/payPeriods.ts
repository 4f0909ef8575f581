import { Temporal } from 'temporal-polyfill';
import type { PayPeriod } from '../../ui/platform/services/reports/PayPeriodsService';
import type { Employee } from './data/employees';
import { type Text, text } from './data/languages';
import { nameIt } from './data/readersLanguage';

type Day = Temporal.PlainDate;

/** The first day for which there are pay periods. `LAST_DAY` is the last one. */
const FIRST_DAY = Temporal.PlainDate.from('2019-12-30');
const LAST_DAY = Temporal.PlainDate.from('2028-12-31');

export interface PayPeriodProfile {
  id: number;
  /** The profile's name in the language of the user who requests it. */
  readonly name: string;
  active: boolean;
  /** `findStart` returns the first day of the period that contains `day`, `findEnd` its last day. */
  findStart(day: Day): Day;
  findEnd(start: Day): Day;
  /** The last day for which the profile has pay periods. */
  findLastDay?(today: Day): Day;
}

const byWeeks = (weeks: number) => ({
  findStart(day: Day) {
    const { days } = FIRST_DAY.until(day);
    return day.subtract({ days: ((days % (weeks * 7)) + weeks * 7) % (weeks * 7) });
  },
  findEnd: (start: Day) => start.add({ weeks }).subtract({ days: 1 }),
});

const endOfMonth = (day: Day) => day.with({ day: day.daysInMonth });

const createProfile = (
  id: number,
  names: Text,
  rules: Omit<PayPeriodProfile, 'id' | 'name'>,
): PayPeriodProfile => ({
  id,
  get name() {
    return nameIt(names);
  },
  ...rules,
});

export const payPeriodProfiles: readonly PayPeriodProfile[] = [
  createProfile(1, text('Every two weeks', 'Alle zwei Wochen', 'Toutes les deux semaines'), {
    active: true,
    ...byWeeks(2),
  }),
  createProfile(2, text('Monthly', 'Monatlich', 'Tous les mois'), {
    active: true,
    findStart: (day) => day.with({ day: 1 }),
    findEnd: endOfMonth,
  }),
  createProfile(
    3,
    text('Weekly, until 2025', 'Wöchentlich, bis 2025', 'Toutes les semaines, jusqu’en 2025'),
    {
      active: false,
      ...byWeeks(1),
      findLastDay: () => Temporal.PlainDate.from('2025-12-28'),
    },
  ),
  // This profile's pay periods are planned only a few weeks ahead.
  createProfile(4, text('Weekly', 'Wöchentlich', 'Toutes les semaines'), {
    active: true,
    ...byWeeks(1),
    findLastDay: (today) => today.add({ weeks: 6 }),
  }),
  createProfile(5, text('Twice a month', 'Zweimal im Monat', 'Deux fois par mois'), {
    active: true,
    findStart: (day) => day.with({ day: day.day > 15 ? 16 : 1 }),
    findEnd: (start) => (start.day > 15 ? endOfMonth(start) : start.with({ day: 15 })),
  }),
];

/** The id of the employee's pay period profile: every two weeks in the USA, monthly elsewhere. */
export const getProfileId = ({ ein_id }: Pick<Employee, 'ein_id'>) =>
  [1, 4].includes(ein_id) ? 1 : 2;

/** The id that clients send for the user's own pay period profile. */
const OWN_PROFILE = '-3';

export interface PeriodWish {
  profile: unknown;
  /** A day in the requested pay period, by default today. */
  date?: unknown;
  /** 1 for the next pay period, -1 for the previous one. */
  by?: number;
}

export function findPayPeriod(
  { profile, date, by = 0 }: PeriodWish,
  { person, today }: { person: Pick<Employee, 'ein_id'>; today: Day },
): PayPeriod | undefined {
  const id = String(profile) === OWN_PROFILE ? getProfileId(person) : Number(profile);
  const found = payPeriodProfiles.find((known) => known.id === id);
  const day = date ? readDay(date) : today;
  if (!found || !day) return undefined;
  let start = found.findStart(day);
  if (by > 0) start = found.findEnd(start).add({ days: 1 });
  if (by < 0) start = found.findStart(start.subtract({ days: 1 }));
  const end = found.findEnd(start);
  const lastDay = found.findLastDay?.(today) ?? LAST_DAY;
  const isBefore = Temporal.PlainDate.compare(end, FIRST_DAY) < 0;
  if (isBefore || Temporal.PlainDate.compare(start, lastDay) > 0) return undefined;
  return {
    start: String(start),
    end: String(end),
    first: Temporal.PlainDate.compare(start, FIRST_DAY) <= 0,
    last: Temporal.PlainDate.compare(end, lastDay) >= 0,
  };
}

/** Reads a day such as "2027-01-31". Other values give `undefined`. */
export function readDay(text: unknown) {
  try {
    return Temporal.PlainDate.from(String(text));
  } catch {
    return undefined;
  }
}
