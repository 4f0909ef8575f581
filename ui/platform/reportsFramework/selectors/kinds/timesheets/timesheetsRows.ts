import { localize } from '@tovu/i18n';
import { formatNumber } from '../../../../core/numbers/numberFormatUtils';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { getParameters } from '../../getters';
import { readFlag, readNumber, readRecords, readText, writeFlag } from '../../parameterValues';
import { choicePill } from '../../pills/pillShapes';
import type { PillRow, PillSource, SelectorRow, SelectorRows } from '../../SelectorRow';
import './texts';

export const HOURS_OPERATORS = ['>=', '<=', '>', '<'] as const;

/** The stored operator that compares employees' hours with a number, or the first one by default. */
export const readOperator = ({ NumberOfHoursOperator }: SelectorParameters) =>
  readText(NumberOfHoursOperator) || HOURS_OPERATORS[0];

const hoursPill: PillRow = {
  className: 'c-detailed-hours-overview-pill',
  isBgControlledByPill: true,
  getWords({ parameters }) {
    const hours = readNumber(parameters.NumberOfHours);
    return [
      readFlag(parameters.ShowIfHasData) && { value: localize('reports.employeeHasData') },
      readFlag(parameters.ShowMissingPunch) && { value: localize('reports.hasMissingPunches') },
      Boolean(hours) && {
        label: localize('time.partialBulkTotalHours'),
        value: `${readOperator(parameters)} ${formatNumber(hours)}`,
      },
    ].filter((words) => words !== false);
  },
};

interface Snapshot {
  id: string | number;
  label?: string;
}

/** Describes a parameter that selects a snapshot of a pay period or of employees' payroll results. */
const snapshotRow = (editor: string, parameter: string): SelectorRow => ({
  editor,
  pill: choicePill({
    findLabel: ({ options, parameters }: PillSource) =>
      readRecords<Snapshot>(options.items).find(
        ({ id }) => readText(id) === readText(parameters[parameter]),
      )?.label,
  }),
  selectorParamsGetter: getParameters,
});

export const timesheetsRows = {
  DetailedHoursOverview: {
    editor: 'DetailedHoursOverviewSelector',
    counter: ({ ShowIfHasData, ShowMissingPunch, NumberOfHours }) =>
      readFlag(ShowIfHasData) || readFlag(ShowMissingPunch) || readNumber(NumberOfHours) ? 1 : 0,
    pill: hoursPill,
  },
  TimesheetWithCostCentersManagedByEE: {
    editor: 'MyTimesheetsOnlySelector',
    counter: ({ LimitTS }) => (readFlag(LimitTS) ? 1 : 0),
    pill: {
      getWords: ({ label, parameters }) =>
        readFlag(parameters.LimitTS)
          ? { value: `${label} ${localize('time.myTimesheetsOnly')}`.trim() }
          : undefined,
      getReset: () => ({ LimitTS: writeFlag(false) }),
    },
  },
  TimePrepPayPeriodSnapShots: snapshotRow('SnapshotSelector', 'Snapshot'),
  TimeEmplPrepPayResultSnapShots: snapshotRow('HistoricalSnapshotSelector', 'HistoricalSnapshot'),
} satisfies SelectorRows;
