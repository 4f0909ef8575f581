import type { SelectorSamples } from '../SelectorSample';

const options = {
  items: [
    { id: 11, label: 'June 1 to 15, approved' },
    { id: 12, label: 'June 16 to 30, sent' },
  ],
};

export const samples: SelectorSamples = {
  DetailedHoursOverview: {
    label: 'Employees',
    filled: {
      ShowIfHasData: '1',
      ShowMissingPunch: '1',
      NumberOfHoursOperator: '<=',
      NumberOfHours: 37.5,
      CheckIfTotalEntered: '1',
    },
  },
  TimesheetWithCostCentersManagedByEE: { label: 'Timesheets', filled: { LimitTS: '1' } },
  TimePrepPayPeriodSnapShots: { label: 'Snapshot', options, filled: { Snapshot: '11' } },
  TimeEmplPrepPayResultSnapShots: {
    label: 'Historical snapshot',
    options,
    filled: { HistoricalSnapshot: '12' },
  },
};
