/*
 * Finds the first parameters for a newly chosen way of selecting months, and describes in words
 * which months a defined range covers. A range of the last N months is calculated from today,
 * while other ranges are read from the date that comes with them.
 */
import { toDay } from '../../../../core/dates/days';
import { localizeRange } from '../../../../core/dates/localizeRange';
import { companyToday } from '../../../model/companyClock';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readFlag } from '../../parameterValues';
import { readCount } from '../dates/calendarRangeUtils';
import {
  findDefinedRange,
  getMonthCount,
  isCounted,
  SAVABLE_MONTH_TYPE_HANDLERS,
  type SavableMonthOptions,
} from './savableMonths';

/** The parameters to begin with when the user switches to another way of selecting months. */
export const getSavableMonthInitialParameters = (
  parameters: SelectorParameters,
  options: SavableMonthOptions = {},
  monthType: string,
) => SAVABLE_MONTH_TYPE_HANDLERS.get(monthType)?.getInitialParameters(parameters, options);

const writeMonths = (first: Temporal.PlainDate, last: Temporal.PlainDate) =>
  localizeRange(first, last, 'MMMM, YYYY');

/** "May - June, 2025", or an empty text while the number of months is missing. */
export function describeDefinedMonths(
  parameters: SelectorParameters,
  options: SavableMonthOptions,
  today = companyToday(),
) {
  const range = findDefinedRange(parameters, options);
  // A range that is gone or has no readable date gives an empty text.
  if (!isCounted(range)) {
    const day = range?.date && toDay(range.date);
    return day ? writeMonths(day, day) : '';
  }
  const count = readCount(getMonthCount(parameters, range));
  if (!count) return '';
  const isCurrentIncluded = readFlag(parameters.calendarNMonthsIncludeCurrent);
  // Moves to the last month of the range. That month is itself one of the `count`, so the start
  // lies `count - 1` months earlier: 3 months ending in February begin in December.
  const last = today.with({ day: 1 }).subtract({ months: isCurrentIncluded ? 0 : 1 });
  return writeMonths(last.subtract({ months: count - 1 }), last);
}
