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

/** A month that the service works out, or the last so many. */
interface DefinedMonthRange {
  id: string;
  label: string;
  /** A day of the month that it stands for. */
  date?: string;
  /** How many, unless somebody has chosen. */
  calendarNMonths?: string | number;
}

/** A way to choose a month, with what the service offers for it. */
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

/** The first or the last day of the chosen month, or of a month at one end of a range. */
export function getSavableMonthDate(
  { selectedMonth, lastDayOfMonth }: SelectorParameters,
  end?: { date: string; type: 'from' | 'to' },
) {
  const date = end ? end.date : readText(selectedMonth) || companyToday();
  return getMonthBoundary(date, end?.type === 'to' || readFlag(lastDayOfMonth));
}

/** The defined month that is chosen; one that is no longer offered is unknown. */
export const findDefinedRange = ({ rangeType }: SelectorParameters, options: SavableMonthOptions) =>
  readRecords<DefinedMonthRange>(options.ranges).find(
    ({ id }) => readText(id) === readText(rangeType),
  );

export const isCounted = (range?: DefinedMonthRange) =>
  readText(range?.id) === DEFINED_MONTH_RANGE_TYPES.LAST_N_MONTHS;

/** How many months are meant, where they are counted. An emptied number stays empty. */
export const getMonthCount = (parameters: SelectorParameters, range?: DefinedMonthRange) =>
  isCounted(range) ? readText(parameters.calendarNMonths ?? range?.calendarNMonths) : undefined;

export const SAVABLE_MONTH_TYPE_HANDLERS: ReadonlyMap<string, MonthTypeHandler> = new Map([
  [
    SAVABLE_MONTH_TYPES.SPECIFIC_MONTH,
    {
      getDateLabel: ({ selectedMonth }, { lastDayOfMonth }) =>
        fdate(getSavableMonthDate({ selectedMonth, lastDayOfMonth })),
      // The month that is shown is meant next month, too.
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
          // The service may know the number by either name.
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
