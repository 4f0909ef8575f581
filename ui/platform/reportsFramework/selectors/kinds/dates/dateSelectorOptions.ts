import type { SelectEntry } from '../../../../components/selection/selectEntries';
import { RANGE_TYPE } from '../../../model/selectors/dateSelectorConstants';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readRecords, readText } from '../../parameterValues';

export interface CalendarRangeOption {
  CalendarType: string;
  label: string;
  /** The range's first day from the service. "Last N weeks" are counted back from the last day, `to`. */
  from?: string;
  to?: string;
}

export interface PayrollOption {
  PayrollId: string;
  label: string;
  group?: string;
}

/** A way to set a report's dates, such as by a pay period, with its options. */
export interface DateRangeTypeOption {
  id: string;
  label: string;
  ranges?: unknown;
  groupedRanges?: readonly SelectEntry[];
  payrolls?: unknown;
  groupedPayrolls?: readonly SelectEntry[];
}

type Options = Record<string, unknown>;

export const readTypes = ({ types }: Options) => readRecords<DateRangeTypeOption>(types);

export const findType = (options: Options, rangeType: string) =>
  readTypes(options).find(({ id }) => id === rangeType);

/** The selected calendar range, or `undefined` if it is no longer offered. */
export const findRange = (options: Options, { CalendarType }: SelectorParameters) =>
  readRecords<CalendarRangeOption>(findType(options, RANGE_TYPE.CALENDAR_RANGE)?.ranges).find(
    (range) => readText(range.CalendarType) === readText(CalendarType),
  );

const readPayrolls = (options: Options) =>
  readRecords<PayrollOption>(findType(options, RANGE_TYPE.SPECIFIC_PAYROLL)?.payrolls);

export const findPayroll = (options: Options, payrollId: unknown) =>
  readPayrolls(options).find(({ PayrollId }) => readText(PayrollId) === readText(payrollId));

/** The first payroll in the list, where payrolls in groups come after the others. */
export const findFirstPayroll = (options: Options) =>
  readPayrolls(options).find(({ group }) => !group) ?? readPayrolls(options)[0];
