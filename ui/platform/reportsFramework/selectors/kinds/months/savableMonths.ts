import { localize } from '@tovu/i18n';
import { fdate } from '../../../../core/dates/userDates';
import { companyToday } from '../../../model/companyClock';
import { getMonthBoundary } from '../../../model/selectors/monthRangeUtils';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readFlag, readRecords, readText } from '../../parameterValues';
import { readCount } from '../dates/calendarRangeUtils';
import './texts';

export const SAVABLE_MONTH_TYPES = {
  SPECIFIC_MONTH: '0',
  DEFINED_MONTH: '1',
  SPECIFIC_MONTH_RANGE: '2',
} as const;

export const DEFINED_MONTH_RANGE_TYPES = {
  THIS_MONTH: '0',
  NEXT_MONTH: '1',
  LAST_RECENT: '100',
  LAST_MONTH: '-1',
  LAST_N_MONTHS: '-2',
} as const;

/** A month such as "last month", which the service calculates, or a range of the last N months. */
interface DefinedMonthRange {
  id: string;
  label: string;
  /** Any day of the month that the range stands for, such as a day of last month. */
  date?: string;
  /** The N of "the last N months", unless the user has entered another number. */
  calendarNMonths?: string | number;
}

/** A way to select a month, with the options that the service sends for it. */
export interface SavableMonthOptions {
  id?: string;
  label?: string;
  ranges?: unknown;
  calendarNMonths?: string | number;
  from?: string;
  to?: string;
  lastDayOfMonth?: unknown;
}

interface MonthTypeHandler {
  getDateLabel(parameters: SelectorParameters, options: SavableMonthOptions): string | undefined;
  getInitialParameters(
    parameters: SelectorParameters,
    options: SavableMonthOptions,
  ): SelectorParameters;
}

/** The first or last day of the selected month, or of a month at one end of a range. */
export function getSavableMonthDate(
  { selectedMonth, lastDayOfMonth }: SelectorParameters,
  end?: { date: string; type: 'from' | 'to' },
) {
  const date = end ? end.date : readText(selectedMonth) || companyToday();
  return getMonthBoundary(date, end?.type === 'to' || readFlag(lastDayOfMonth));
}

/** The selected range of months, or `undefined` if it is no longer offered. */
export const findDefinedRange = ({ rangeType }: SelectorParameters, options: SavableMonthOptions) =>
  readRecords<DefinedMonthRange>(options.ranges).find(
    ({ id }) => readText(id) === readText(rangeType),
  );

export const isCounted = (range?: DefinedMonthRange) =>
  readText(range?.id) === DEFINED_MONTH_RANGE_TYPES.LAST_N_MONTHS;

/** The number of months, for a range that has one. A cleared number stays empty. */
export const getMonthCount = (parameters: SelectorParameters, range?: DefinedMonthRange) =>
  isCounted(range) ? readText(parameters.calendarNMonths ?? range?.calendarNMonths) : undefined;

export const SAVABLE_MONTH_TYPE_HANDLERS: ReadonlyMap<string, MonthTypeHandler> = new Map([
  [
    SAVABLE_MONTH_TYPES.SPECIFIC_MONTH,
    {
      getDateLabel: ({ selectedMonth }, { lastDayOfMonth }) =>
        fdate(getSavableMonthDate({ selectedMonth, lastDayOfMonth })),
      // Stores the visible month, so that it stays selected when the next month begins.
      getInitialParameters: (parameters) => ({ selectedMonth: getSavableMonthDate(parameters) }),
    },
  ],
  [
    SAVABLE_MONTH_TYPES.DEFINED_MONTH,
    {
      getDateLabel(parameters, options) {
        const range = findDefinedRange(parameters, options);
        const count = readCount(getMonthCount(parameters, range));
        return count ? localize('reports.lastNMonthsFormatLabel', [count]) : range?.label;
      },
      getInitialParameters(parameters, options) {
        const [first] = readRecords<DefinedMonthRange>(options.ranges);
        const range = findDefinedRange(parameters, options) ?? first;
        const { calendarNMonths } = options;
        return {
          rangeType: range?.id,
          // Stores the number of months under two names, since the service may read either of them.
          ...(isCounted(range) && {
            calendarNMonth: calendarNMonths,
            calendarNMonths: readText(
              readCount(parameters.calendarNMonths) ?? range?.calendarNMonths ?? calendarNMonths,
            ),
          }),
        };
      },
    },
  ],
  [
    SAVABLE_MONTH_TYPES.SPECIFIC_MONTH_RANGE,
    {
      getDateLabel: ({ from, to }) =>
        [from, to].some(Boolean) ? `${fdate(readText(from))} - ${fdate(readText(to))}` : undefined,
      getInitialParameters: (_, { from, to }) => ({ from, to }),
    },
  ],
] satisfies [string, MonthTypeHandler][]);

export const findMonthType = ({ types }: Record<string, unknown>, monthType: unknown) =>
  readRecords<SavableMonthOptions>(types).find(({ id }) => readText(id) === readText(monthType));

export const getSavableMonthLabel = (
  parameters: SelectorParameters,
  options: SavableMonthOptions = {},
) =>
  SAVABLE_MONTH_TYPE_HANDLERS.get(readText(parameters.monthType))?.getDateLabel(
    parameters,
    options,
  );
