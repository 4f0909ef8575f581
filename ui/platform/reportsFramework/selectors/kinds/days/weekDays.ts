import { getFirstWeekdayNumber } from '../../../../core/dates/weekdays';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readNumber } from '../../parameterValues';

/** The first day of the user's week, counted from Sunday (1). */
export const getDefaultWeekDay = () => (getFirstWeekdayNumber() % 7) + 1;

export const resolveWeekDay = ({ WeekDay }: SelectorParameters) =>
  readNumber(WeekDay) ?? getDefaultWeekDay();
