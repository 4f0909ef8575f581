import type { Temporal } from 'temporal-polyfill';

interface DaysProfile {
  id: number;
  display_name: string;
  description: string;
  rules: { display_name: string; summary: string }[];
  isOn: (day: Temporal.PlainDate) => boolean;
}

/** Profiles that say on which days scheduled reports are sent. */
export const daysProfiles: DaysProfile[] = [
  {
    id: 1,
    display_name: 'Working days',
    description: 'Monday to Friday',
    rules: [{ display_name: 'Weekdays', summary: 'Monday to Friday, every week' }],
    isOn: ({ dayOfWeek }) => dayOfWeek < 6,
  },
  {
    id: 2,
    display_name: 'First & last of the month',
    description: 'For closings',
    rules: [
      { display_name: 'First day', summary: 'Day 1 of each month' },
      { display_name: 'Last day', summary: 'The last day of each month' },
    ],
    isOn: ({ day, daysInMonth }) => day === 1 || day === daysInMonth,
  },
  {
    id: 3,
    display_name: 'Every Monday',
    description: '',
    rules: [{ display_name: 'Monday', summary: 'Each week' }],
    isOn: ({ dayOfWeek }) => dayOfWeek === 1,
  },
  // A profile says on which days scheduled reports are sent. This one isn't finished: it has no rules.
  {
    id: 4,
    display_name: 'Stocktaking #2',
    description: 'To be decided',
    rules: [],
    isOn: () => false,
  },
];
