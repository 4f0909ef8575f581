import type { Samples } from '../Samples.example';

export const samples: Samples<'dated'> = {
  'simple-effective-dated-field': {
    value: [
      { id: 'Night shift', date_from: '1900-12-31', isDisabled: true },
      { id: 'Early shift', date_from: '2026-05-01' },
    ],
  },
};
