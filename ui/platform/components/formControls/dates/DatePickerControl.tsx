import { bindTextToForm } from '../control/bindTextToForm';
import { CALENDAR_STEP } from './DatePickerConstants';
import { type DatePickerProps, DatePickerUnified } from './DatePickerUnified';
import { checkDate } from './dateRangeValidators';

/** A date that is bound to a form. Text that is no date has no value, but makes the form invalid. */
export class DatePickerControl extends bindTextToForm<string, DatePickerProps>(
  'DatePickerControl',
  DatePickerUnified,
  checkDate,
) {
  static readonly CALENDAR_STEP = CALENDAR_STEP;
}
