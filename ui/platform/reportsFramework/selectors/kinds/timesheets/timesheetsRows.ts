import { localize } from '@tovu/i18n';
import { getParameters } from '../../getters';
import { readFlag, readNumber, writeFlag } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';
import './texts';

export const timesheetsRows = {
  DetailedHoursOverview: {
    editor: 'DetailedHoursOverviewSelector',
    counter: ({ ShowIfHasData, ShowMissingPunch, NumberOfHours }) =>
      readFlag(ShowIfHasData) || readFlag(ShowMissingPunch) || readNumber(NumberOfHours) ? 1 : 0,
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
  TimePrepPayPeriodSnapShots: { editor: 'SnapshotSelector', selectorParamsGetter: getParameters },
  TimeEmplPrepPayResultSnapShots: {
    editor: 'HistoricalSnapshotSelector',
    selectorParamsGetter: getParameters,
  },
} satisfies SelectorRows;
