import { optionsEditors } from '../kinds/options/optionsEditors';
import { timeEditors } from '../kinds/time/timeEditors';
import { timesheetsEditors } from '../kinds/timesheets/timesheetsEditors';

export const editors = {
  ...optionsEditors,
  ...timeEditors,
  ...timesheetsEditors,
};
