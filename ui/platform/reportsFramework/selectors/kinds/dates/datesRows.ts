import {
  DATE_SELECTOR,
  PAYROLL_DATE_SELECTOR,
  RANGE_TYPE,
} from '../../../model/selectors/dateSelectorConstants';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { copyOptions, copyParameters } from '../../getters';
import { readText } from '../../parameterValues';
import type { SelectorRow, SelectorRows } from '../../SelectorRow';
import { calendarTypeKind } from './calendarRangeUtils';
import { datePill } from './datePill';

export function dateSelectorCounter(parameters: SelectorParameters = {}) {
  const { RangeType, CalendarType, PayPeriodProfile } = parameters;
  switch (readText(RangeType)) {
    case RANGE_TYPE.PAY_PERIOD:
      return readText(PayPeriodProfile) ? 1 : 0;
    case RANGE_TYPE.CALENDAR_RANGE:
      return calendarTypeKind(CalendarType) === 'ALL' ? 0 : 1;
    default:
      return 1;
  }
}

const dateRow: SelectorRow = {
  editor: 'DateSelector',
  pill: datePill,
  counter: dateSelectorCounter,
  sort: 1000,
  selectorParamsGetter: copyParameters,
  selectorOptionsGetter: copyOptions,
};

export const datesRows = {
  [DATE_SELECTOR]: dateRow,
  [PAYROLL_DATE_SELECTOR]: dateRow,
} satisfies SelectorRows;
