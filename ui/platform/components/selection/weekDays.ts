import { getLocalizedWeekdays, type WeekdayId } from '../../core/dates/weekdays';

/** How stored lists of week days name them. */
export const WEEKDAY_LONG_IDS = {
  SUN: 'SUNDAY',
  MON: 'MONDAY',
  TUE: 'TUESDAY',
  WED: 'WEDNESDAY',
  THU: 'THURSDAY',
  FRI: 'FRIDAY',
  SAT: 'SATURDAY',
} as const satisfies Record<WeekdayId, string>;

/** The days of the week, from the user's first one on. */
export const getWeekDays = () =>
  getLocalizedWeekdays().map((day) => ({ ...day, idLong: WEEKDAY_LONG_IDS[day.id] }));

/** The known ones among long ids, in the order of the user's week. */
export function sortSelectedWeekDays({
  selectedWeekDays,
}: {
  selectedWeekDays: readonly string[];
}) {
  return getWeekDays()
    .map(({ idLong }) => idLong as string)
    .filter((idLong) => selectedWeekDays.includes(idLong));
}
