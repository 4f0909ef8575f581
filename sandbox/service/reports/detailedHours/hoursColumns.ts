/*
 * Defines the report's three summed columns, which read just the time, cost and currency of a row,
 * so sums can be shown as well as single days.
 */
import { text } from '../../data/languages';
import type { ReportColumn } from '../engine/reportTypes';
import type { Hours, WorkedDay } from './workedDays';

export const HOURS_COLUMNS: ReportColumn<Hours & Pick<WorkedDay, 'currency'>>[] = [
  {
    name: 'Hours',
    label: text('Hours', 'Std.', 'Heures'),
    type: 'time(ms)',
    // Gives minutes, so 450 stands for seven and a half hours.
    read: ({ minutes }) => minutes,
    isSummed: true,
  },
  {
    name: 'Overtime',
    label: text('Overtime', 'Überstunden', 'Heures sup.'),
    type: 'time(ms)',
    read: ({ overtime }) => overtime,
    isSummed: true,
  },
  {
    name: 'Cost',
    label: text('Cost', 'Kosten', 'Coût'),
    type: 'zmoney',
    read: ({ cost }) => cost,
    getCurrency: ({ currency }) => currency,
    isSummed: true,
  },
];
