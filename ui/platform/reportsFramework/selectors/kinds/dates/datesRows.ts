/*
 * Describes how each date selector is edited and summed up: a row names its editor and has a pill
 * for the current choice. The two selectors for date ranges share one row, which also has a
 * counter and passes on copies of parameters and options.
 */
import { localize } from '@tovu/i18n';
import {
  DATE_SELECTOR,
  PAYROLL_DATE_SELECTOR,
  RANGE_TYPE,
} from '../../../model/selectors/dateSelectorConstants';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { copyOptions, copyParameters } from '../../getters';
import { readRecords, readText } from '../../parameterValues';
import { choicePill } from '../../pills/pillShapes';
import type { SelectorRow, SelectorRows } from '../../SelectorRow';
import { calendarTypeKind } from './calendarRangeUtils';
import { datePill } from './datePill';
import './texts';

/**
 * Returns 0 for a pay period without a profile and for the calendar range of all days, otherwise
 * 1. Calendar type "0" thus gives 0, and "40" gives 1. Missing parameters have no range type, and
 * give 1.
 */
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

/**
 * These values are stored in `selectedValue`, so a choice stored with a changed value would no
 * longer find its label.
 */
export const MODEL_SCORE_DATE_VALUES = { ALL_DATES: 'ALL_DATES', LATEST_DATE: 'LATEST_DATE' };

/**
 * A function, so that the labels are localized at each call.
 */
export const listScoreDates = () => [
  { value: MODEL_SCORE_DATE_VALUES.ALL_DATES, label: localize('core.all') },
  { value: MODEL_SCORE_DATE_VALUES.LATEST_DATE, label: localize('reports.latestScoreDate') },
];

/**
 * An id can be a number, so it is compared with the parameter as text.
 */
interface DateType {
  id: string | number;
  display_name?: string;
}

export const datesRows = {
  [DATE_SELECTOR]: dateRow,
  [PAYROLL_DATE_SELECTOR]: dateRow,
  EmployeeDateType: {
    editor: 'EmployeeDateTypeSelector',
    pill: choicePill({
      // A date type that is no longer offered has no name.
      findLabel: ({ options, parameters }) =>
        readRecords<DateType>(options.items).find(
          ({ id }) => readText(id) === readText(parameters.DateType),
        )?.display_name,
    }),
  },
  ModelScoreDate: {
    editor: 'ModelScoreDateSelector',
    pill: choicePill({
      icon: 'icon-calendar',
      // A value that isn't listed has no label.
      findLabel: ({ parameters }) =>
        listScoreDates().find(({ value }) => value === readText(parameters.selectedValue))?.label,
    }),
  },
} satisfies SelectorRows;
