import type { Samples } from '../Samples.example';

export const samples: Samples<'records'> = {
  address: {
    value: {
      country: 'DEU',
      address_line_1: 'Lange Straße',
      number: '12',
      zip: '10115',
      city: 'Berlin',
    },
    uiTypeProps: { layout: 1 },
  },
};
