import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  TimesheetWithCostCentersManagedByEE: { label: 'Timesheets', filled: { LimitTS: '1' } },
};
