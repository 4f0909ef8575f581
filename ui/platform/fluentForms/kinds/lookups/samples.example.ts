import type { Samples } from '../Samples.example';

const options = ['North', 'Northeast', 'South'].map((name, index) => ({ id: index + 1, name }));

export const samples: Samples<'lookups'> = {
  'single-select-lookup': { value: '2', uiTypeProps: { options, popupTitle: 'Regions' } },
  time_off_single_select_lookup: { value: { id: 1, display_name: 'Vacation' } },
};
