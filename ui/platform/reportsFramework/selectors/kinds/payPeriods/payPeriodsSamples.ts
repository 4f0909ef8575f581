import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  EmployeeDateType: {
    label: 'Date type',
    options: {
      items: [
        { id: 'HIRED', display_name: 'Date hired' },
        { id: 'BIRTHDAY', display_name: 'Birthday' },
      ],
    },
    filled: { DateType: 'HIRED' },
  },
};
