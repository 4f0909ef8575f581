import { readFlag, readRecords, readText } from '../../parameterValues';
import { choicePill } from '../../pills/pillShapes';
import type { PillSource, SelectorRows } from '../../SelectorRow';

interface DateTypeItem {
  id: string;
  display_name?: string;
}

/** One that is no longer offered has no name. */
const findDateType = ({ options, parameters }: PillSource) =>
  readRecords<DateTypeItem>(options.items).find(
    ({ id }) => readText(id) === readText(parameters.DateType),
  )?.display_name;

export const payPeriodsRows = {
  PayPeriodProfile: {
    editor: 'PayPeriodProfileSelector',
    counter: ({ PayPeriodProfileId, ShowDefault }) =>
      readText(PayPeriodProfileId) || readFlag(ShowDefault) ? 1 : 0,
  },
  EmployeeDateType: {
    editor: 'EmployeeDateTypeSelector',
    pill: choicePill({ findLabel: findDateType }),
  },
} satisfies SelectorRows;
