/*
 * Merges the date and period fields into the `editors` record that `loadEditors` imports as the
 * `calendar` chunk; later spreads win on equal names.
 */
import { accrualsEditors } from '../kinds/accruals/accrualsEditors';
import { datesEditors } from '../kinds/dates/datesEditors';
import { daysEditors } from '../kinds/days/daysEditors';
import { monthsEditors } from '../kinds/months/monthsEditors';
import { payPeriodsEditors } from '../kinds/payPeriods/payPeriodsEditors';

export const editors = {
  ...accrualsEditors,
  ...datesEditors,
  ...daysEditors,
  ...monthsEditors,
  ...payPeriodsEditors,
};
