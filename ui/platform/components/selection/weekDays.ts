import { getLocalizedWeekdays, type WeekdayId } from '../../core/dates/weekdays';

/** The names of the weekdays in stored lists. */
export const WEEKDAY_LONG_IDS = {
  SUN: 'SUNDAY',
  MON: 'MONDAY',
  TUE: 'TUESDAY',
  WED: 'WEDNESDAY',
  THU: 'THURSDAY',
  FRI: 'FRIDAY',
  SAT: 'SATURDAY',
} as const satisfies Record<WeekdayId, string>;

/** The days of the week, beginning with the first one of the user's week. */
export const getWeekDays = () =>
  getLocalizedWeekdays().map((day) => ({ ...day, idLong: WEEKDAY_LONG_IDS[day.id] }));

/** Sorts days such as "MONDAY" in the order of the user's week, and leaves out unknown names. */
export function sortSelectedWeekDays({
  selectedWeekDays,
}: {
  selectedWeekDays: readonly string[];
}) {
  return getWeekDays()
    .map(({ idLong }) => idLong as string)
    .filter((idLong) => selectedWeekDays.includes(idLong));
}
