/*
 * Merges the option, schedule, time and timesheet fields into the `editors` record imported as the
 * `plain` chunk.
 */
import { optionsEditors } from '../kinds/options/optionsEditors';
import { schedulesEditors } from '../kinds/schedules/schedulesEditors';
import { timeEditors } from '../kinds/time/timeEditors';
import { timesheetsEditors } from '../kinds/timesheets/timesheetsEditors';

export const editors = {
  ...optionsEditors,
  ...schedulesEditors,
  ...timeEditors,
  ...timesheetsEditors,
};
