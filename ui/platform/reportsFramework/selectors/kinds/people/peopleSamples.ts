import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  Gender: {
    label: 'Gender',
    options: {
      genders: [
        { id: 1, display_name: 'Female' },
        { id: 2, display_name: 'Male' },
        { id: 3, display_name: 'Non-binary' },
      ],
    },
    filled: { genders: '1,3' },
  },
};
