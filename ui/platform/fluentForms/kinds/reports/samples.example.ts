import type { Samples } from '../Samples.example';

export const samples: Samples<'reports'> = {
  'custom-field': {
    value: 'Blue',
    uiTypeProps: { options: [{ value: 'Blue' }, { value: 'Red' }] },
  },
  'single-select-employee-lookup': { value: { account_id: 1001, display_name: 'Amélie Durand' } },
};
