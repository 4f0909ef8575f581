/*
 * Describes each kind of day selector to the framework: which editor it opens, what its pill says
 * and, for some, how it is sorted and counted. Pills resolve their values through the same
 * functions as the editors, so a default reads the same in both. Rows name their editor as text
 * and import none of the components.
 */
import { localize } from '@tovu/i18n';
import { fdate } from '../../../../core/dates/userDates';
import { copyOptions, getParameters } from '../../getters';
import { readNumber, readRecords, readText } from '../../parameterValues';
import { choicePill } from '../../pills/pillShapes';
import type { PillSource, SelectorRows } from '../../SelectorRow';
import { resolveDay } from './oneDay';
import { describeTimeRange } from './timeRange';
import { resolveWeekDay } from './weekDays';
import { normalizeWeekRange } from './weekRangeUtils';
import './texts';

const icon = 'icon-calendar';

interface WeekDayItem {
  id: number;
  label?: string;
}

/**
 * Ids are read as numbers before the comparison, so an item with the id "7" is found as well. If
 * no item matches, the label is `undefined`.
 */
const findWeekDay = ({ options, parameters }: PillSource) =>
  readRecords<WeekDayItem>(options.items).find(
    ({ id }) => readNumber(id) === resolveWeekDay(parameters),
  )?.label;

/**
 * `satisfies` checks the rows but keeps their exact keys, which the tests use as a type.
 */
export const daysRows = {
  OneDay: {
    editor: 'OneDaySelector',
    pill: choicePill({ icon, findLabel: ({ parameters }) => fdate(readText(parameters.date)) }),
    // Counts as one selected value if a date is stored, otherwise as none.
    counter: ({ date }) => (readText(date) ? 1 : 0),
    sort: 2000,
    selectorParamsGetter: getParameters,
    selectorOptionsGetter: copyOptions,
  },
  OneDayExtended: {
    editor: 'OneDayExtendedSelector',
    pill: {
      // `trim` removes the space after the introductory words when no date follows them.
      getWords: ({ options, parameters }) => ({
        value: `${localize('reports.asOfDate')} ${fdate(resolveDay(parameters, options))}`.trim(),
      }),
    },
    selectorParamsGetter: getParameters,
    selectorOptionsGetter: copyOptions,
  },
  WeekDay: {
    editor: 'WeekDaySelector',
    pill: choicePill({ icon, findLabel: findWeekDay }),
    sort: 2000,
  },
  WeekDateRange: {
    editor: 'WeekDateRangeSelector',
    pill: {
      getWords({ parameters }) {
        // Fills in what is missing: a start on 2025-01-06 with 4 weeks reads "01/06/2025 -
        // 02/02/2025", although no end is stored.
        const { FromDate, ToDate } = normalizeWeekRange(parameters);
        return {
          value: `${fdate(FromDate)} - ${fdate(ToDate)}`,
          trackingId: 'b50037a0-9f82-4f65-99e7-498942a60ba7',
        };
      },
    },
  },
  TimeRange: {
    editor: 'TimeRangeSelector',
    pill: { getWords: (source) => ({ icon, value: describeTimeRange(source) }) },
    sort: 1000,
    selectorParamsGetter: getParameters,
  },
} satisfies SelectorRows;
