import { accrualsEditors } from '../kinds/accruals/accrualsEditors';
import { optionsEditors } from '../kinds/options/optionsEditors';
import { payEditors } from '../kinds/pay/payEditors';
import { timeEditors } from '../kinds/time/timeEditors';
import { timesheetsEditors } from '../kinds/timesheets/timesheetsEditors';

export const editors = {
  ...accrualsEditors,
  ...optionsEditors,
  ...payEditors,
  ...timeEditors,
  ...timesheetsEditors,
};
