import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  TACounterList: {
    label: 'Counters',
    options: { unselected_behavior: 'NO_COUNTERS', counter_force_type: null },
    // No counter of employees' time has the id 99, so the popup with all counters shows a warning.
    filled: { taCounters: '1,3,99' },
  },
  CompanyExceptions: {
    label: 'Exceptions',
    options: { show_filter_dropdown: true },
    filled: {
      exceptionsToUse: '1,2',
      filterBehavior: '3',
      optionsLastDisplayed: '2',
      showOverridesNegative: '1',
    },
  },
  TimeOffs: { label: 'Time off', options: { name: 'TimeOffs' }, filled: { timeoffs: '1,4' } },
  NoTimeOffs: { label: 'Time off', options: { name: 'NoTimeOffs' }, filled: { timeoffs: '2' } },
};
