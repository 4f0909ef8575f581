/*
 * Sample data for a pay period profile selector: two profiles, and stored parameters that choose
 * the second.
 */
import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  PayPeriodProfile: {
    label: 'Profile',
    options: {
      has_default: true,
      items: [
        { id: 1, display_name: 'Every two weeks' },
        { id: 2, display_name: 'Monthly' },
      ],
    },
    filled: { PayPeriodProfileId: '2' },
  },
};
