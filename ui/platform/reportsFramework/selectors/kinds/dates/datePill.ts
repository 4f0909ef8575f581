/*
 * Turns a report's date parameters into the words on its pill. `getWords` answers at once from the
 * parameters and options, depending on `RangeType`. Date expressions must be evaluated by a
 * service, so their first words have no value, and `getQuestion` returns a question whose `ask`
 * results in the complete words.
 */
import { localize } from '@tovu/i18n';
import { fdate } from '../../../../core/dates/userDates';
import { ExpressionsService } from '../../../../services/expressions/ExpressionsService';
import { companyToday } from '../../../model/companyClock';
import { RANGE_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { readIds, readText } from '../../parameterValues';
import type { PillQuestion, PillRow, PillSource, PillWords } from '../../SelectorRow';
import { getRelativeCalendarType, readCount } from './calendarRangeUtils';
import { findPayroll, findRange } from './dateSelectorOptions';
import './texts';

const CALENDAR = 'icon-calendar';
const PAYROLL = 'icon-pay';

/** The pill with a report's range of dates. Pay periods have another pill, and a single date has none. */
export const datePill: PillRow = {
  className: 'm-date',
  getWords(source) {
    const { label, options, parameters } = source;
    switch (readText(parameters.RangeType)) {
      case RANGE_TYPE.CALENDAR_RANGE:
        return { icon: CALENDAR, label, value: describeRange(source) };
      case RANGE_TYPE.DATE_RANGE:
        return {
          icon: CALENDAR,
          label,
          value: joinDates(parameters.FromDate, parameters.ToDate),
          trackingId: '2349ef4a-fb37-4f47-acc2-a738a6386014',
        };
      case RANGE_TYPE.PAY_EXPRESSION:
        return toExpressionWords();
      case RANGE_TYPE.SPECIFIC_PAYROLL: {
        const { PayrollName, PayrollId } = parameters;
        // The stored name comes first, then the label of the option with the same id. If there is
        // neither, the text for the last finalized payroll is used.
        const name = readText(PayrollName) || findPayroll(options, PayrollId)?.label;
        return { icon: PAYROLL, value: name || localize('reports.lastFinalized') };
      }
      case RANGE_TYPE.PAYROLL_FILTER: {
        const { length } = readIds(parameters.Payrolls);
        // An empty selection has no words, instead of a text that counts 0 payrolls.
        if (!length) return undefined;
        return { icon: PAYROLL, value: localize('reports.nPayrollsSelected', [length]) };
      }
      default:
        return undefined;
    }
  },
  // The question's key consists of today's date and both expressions, so it changes when the day
  // or an expression does.
  getQuestion: ({ parameters }) =>
    readText(parameters.RangeType) === RANGE_TYPE.PAY_EXPRESSION
      ? askExpressions(readText(parameters.ExpFrom), readText(parameters.ExpTo))
      : undefined,
};

/** Describes a range such as "Last days (7)". A range without a number has the service's label. */
function describeRange({ options, parameters }: PillSource) {
  const type = getRelativeCalendarType(parameters.CalendarType);
  // Only whole numbers from 1 to 9999 count. Type "40" with "7" is described with that number, but
  // with "0" it gets the label of its option, as do types that have no number.
  const count = type && readCount(parameters[type.countName]);
  return count ? localize(type.formatLabel, [count]) : findRange(options, parameters)?.label;
}

/**
 * One date is enough for a text. The result is `undefined` only if both are missing.
 */
const joinDates = (from: unknown, to: unknown) =>
  [from, to].some(Boolean) ? `${fdate(readText(from))} - ${fdate(readText(to))}` : undefined;

const toExpressionWords = (value?: string): PillWords => ({
  icon: CALENDAR,
  label: localize('reports.expression'),
  value,
});

/** Requests what a range's two date expressions result in today. The stored dates may be outdated. */
const askExpressions = (from: string, to: string): PillQuestion => ({
  key: `${companyToday()} ${JSON.stringify([from, to])}`,
  // A failed request doesn't reject, but results in words saying that the dates weren't loaded.
  async ask() {
    try {
      const replies = await Promise.all([from, to].map(evaluate));
      // Both results are needed. If one is missing, the words say that there are no dates, rather
      // than show half a range.
      const [start, end] = replies.map((reply) => reply?.result);
      return toExpressionWords(start && end ? joinDates(start, end) : localize('reports.noDates'));
    } catch {
      return toExpressionWords(localize('reports.datesNotLoaded'));
    }
  },
});

/**
 * An empty expression isn't sent. Its `undefined` passes through `Promise.all` and counts as a
 * missing date.
 */
const evaluate = (expression: string) =>
  expression ? ExpressionsService.getUpdatedDate(expression) : undefined;
