/*
 * Sample schedules for both schedule selectors, built from one list of names.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * The position sets the id, so "Nights" is '3' and its dates start with "03". Tests refer to these
 * ids, so new names belong at the end.
 */
const NAMES = ['Early shift', 'Late shift', 'Nights', 'Weekend', 'Holidays & fairs'];

export const samples: SelectorSamples = {
  SchedulesByDateRange: {
    label: 'Schedule',
    options: { items: NAMES.map((label, index) => ({ id: String(index + 1), label })) },
    filled: { schedule_id: '3' },
  },
  MultipleSchedulesByDateRange: {
    label: 'Schedules',
    options: {
      items: NAMES.map((name, index) => ({
        id: String(index + 1),
        name,
        start_date: `0${index + 1}/01/2027`,
        end_date: `0${index + 1}/28/2027`,
      })),
    },
    filled: { schedule_ids: '2,3' },
  },
};
