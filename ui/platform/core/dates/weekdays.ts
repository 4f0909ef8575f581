import { User } from '@tovu/runtime';
import { getDateNames, getLocaleFirstWeekday } from './dateNames';
import { getDateLocale } from './datePatterns';

export const WEEKDAYS_ID = {
  MON: 'MON',
  TUE: 'TUE',
  WED: 'WED',
  THU: 'THU',
  FRI: 'FRI',
  SAT: 'SAT',
  SUN: 'SUN',
} as const;
export type WeekdayId = keyof typeof WEEKDAYS_ID;

interface Weekday {
  id: WeekdayId;
  /** 1 (Monday) to 7 (Sunday). */
  isoDayNumber: number;
  readonly label: string;
  readonly labelShort: string;
}

interface FirstWeekday {
  /** 1 (Monday) to 7 (Sunday). By default, weeks begin as the user's settings say. */
  firstWeekDayNumber?: number;
}

const ORDER = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'] as const;

/** The days of the week, Sunday first, with labels in the page's language. */
export const ISO_WEEKDAYS: readonly Weekday[] = ORDER.map((id, position) => {
  const isoDayNumber = position || 7;
  return {
    id,
    isoDayNumber,
    get label() {
      return getDateNames('dddd', getDateLocale())[isoDayNumber - 1] ?? '';
    },
    get labelShort() {
      return getDateNames('ddd', getDateLocale())[isoDayNumber - 1] ?? '';
    },
  };
});

export function getFirstWeekdayNumber({
  firstWeekDayNumber,
  isUseLocaleByDefault = false,
}: FirstWeekday & { isUseLocaleByDefault?: boolean } = {}) {
  if (firstWeekDayNumber) return firstWeekDayNumber;
  const ofUser = isUseLocaleByDefault ? undefined : User.firstWeekDayNumber;
  return ofUser || getLocaleFirstWeekday(getDateLocale());
}

export function getLocalizedWeekdays({
  firstWeekDayNumber,
  isForceLocale,
}: FirstWeekday & { isForceLocale?: boolean } = {}) {
  const first = getFirstWeekdayNumber({ firstWeekDayNumber, isUseLocaleByDefault: isForceLocale });
  return [...ISO_WEEKDAYS.slice(first), ...ISO_WEEKDAYS.slice(0, first)];
}

export function getWeekDayDetailsById({ id }: { id: string }) {
  return ISO_WEEKDAYS.find((weekday) => weekday.id === id);
}

export function getIsoWeekDayNumberById(id: string) {
  return getWeekDayDetailsById({ id })?.isoDayNumber;
}

/** The id of a day that is counted from Sunday (1) to Saturday (7). */
export function getWeekDayShortName(dayNumber: number | string) {
  return ISO_WEEKDAYS[Number(dayNumber) - 1]?.id;
}

/** The id, such as "MON", of a day that is counted from Monday (1) to Sunday (7). */
export function getWeekdayId(isoDayNumber: number): WeekdayId {
  return ORDER[isoDayNumber % 7] ?? 'SUN';
}
