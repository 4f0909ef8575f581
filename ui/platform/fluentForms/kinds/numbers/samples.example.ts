/*
 * Gives one example value for each number and time field type. The bulk time is in ms: 5_400_000
 * is 1.5 hours.
 */
import type { Samples } from '../Samples.example';

export const samples: Samples<'numbers'> = {
  'currency-input': { value: 1234.5, uiTypeProps: { currencyCode: 'EUR' } },
  'decimal-input': { value: 0.125 },
  'number-input': { value: 37.5, uiTypeProps: { min: 0, max: 60, underneathText: 'Up to 60' } },
  'bulktime-input': { value: 5_400_000 },
  'date-time-input': { value: { date: '2027-03-15', time: '09:30' } },
  'time-input': { value: '13:30' },
};
