/*
 * Supplies the lists and the check behind the selectors for a single day. Months are counted from
 * the company's today, so the same stored day can lie inside the offered month now and outside it
 * later; `listDays` allows for that. Days are handled as ISO texts, which serve as option values
 * and are compared as they are.
 */
import { localize } from '@tovu/i18n';
import { fdate } from '../../../../core/dates/userDates';
import { capitalize } from '../../../../core/text/stringUtils';
import { companyToday } from '../../../model/companyClock';
import { SingleDateValidator } from '../../../model/dateValidators';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readFlag, readNumber } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { readBounds } from '../dates/dayChecks';
import './texts';

type Options = SelectorProps['options'];

/** The ways in which a day can be selected. */
export const ONE_DAY_EXTENDED_TYPES = {
  CALENDAR_DATE: 1,
  PREVIOUS_MONTH: 2,
  CURRENT_MONTH: 3,
} as const;

export const listDayTypes = () => [
  { value: ONE_DAY_EXTENDED_TYPES.CALENDAR_DATE, label: localize('core.calendarDate') },
  { value: ONE_DAY_EXTENDED_TYPES.PREVIOUS_MONTH, label: localize('core.prevMonth') },
  { value: ONE_DAY_EXTENDED_TYPES.CURRENT_MONTH, label: localize('core.currentMonth') },
];

/**
 * The stored type may be text, such as "2", and is read as a number. Without a readable one, the
 * calendar date applies.
 */
export const readDayType = ({ selectedValue }: SelectorParameters) =>
  readNumber(selectedValue) ?? ONE_DAY_EXTENDED_TYPES.CALENDAR_DATE;

/**
 * Bounds and the required flag are read from the options at each call. Callers may spread the
 * whole result or take only its `errors`.
 */
export const checkDay = (date: string, options: Options) =>
  new SingleDateValidator({
    ...readBounds(options),
    isRequired: readFlag(options.required),
    ERRORS: { dateIsRequired: localize('reports.asOfDateNotSelected') },
  }).validate({ date });

/** The days of the current or previous month, followed by its last day under the name "Last". */
export function buildMonthDayOptions(previousMonth = false) {
  // Crosses the turn of the year: on 2025-01-15, the previous month begins on 2024-12-01.
  const first = companyToday()
    .with({ day: 1 })
    .subtract({ months: previousMonth ? 1 : 0 });
  const days = Array.from({ length: first.daysInMonth }, (_, index) => ({
    label: String(index + 1),
    value: first.add({ days: index }).toString(),
  }));
  // Has the same value as the last numbered day, so in December both "31" and "Last" stand for the
  // 31st.
  const last = first.with({ day: first.daysInMonth }).toString();
  return [...days, { label: capitalize(localize('core.last')), value: last }];
}

/** The days of a month. A selected day that has become part of another month is added. */
export function listDays(previousMonth: boolean, chosen: string) {
  const days = buildMonthDayOptions(previousMonth);
  // An empty choice adds nothing. With 2024-11-05 stored and December on offer, the November day
  // goes first, under its full date, so the list can still show what is selected.
  const isThere = !chosen || days.some(({ value }) => value === chosen);
  return isThere ? days : [{ label: fdate(chosen), value: chosen }, ...days];
}
