import { type BoundProps, bindToForm } from '../control/bindToForm';
import type { FieldErrors } from '../control/fieldErrors';
import { callOnInternalErrorsChange } from '../control/inputUtils';
import { CALENDAR_STEP } from './DatePickerConstants';
import { type DatePickerProps, DatePickerUnified } from './DatePickerUnified';
import { checkDate } from './dateRangeValidators';

const BoundDatePicker = bindToForm<string, DatePickerProps>(
  'DatePickerControl',
  DatePickerUnified,
  checkDate,
);

/** A date that is bound to a form. Text that is no date has no value, but makes the form invalid. */
export class DatePickerControl extends BoundDatePicker {
  static readonly CALENDAR_STEP = CALENDAR_STEP;

  private textErrors: FieldErrors;

  override getValueState(
    value: string | null | undefined,
    props: BoundProps<DatePickerProps, string>,
  ) {
    const isDisabled = (props.disabled || props.isDisabled) && !props.shouldValidateDisabled;
    return (!isDisabled && this.textErrors) || super.getValueState(value, props);
  }

  protected override getInputProps() {
    return { ...super.getInputProps(), onInternalErrorsChange: this.handleTextErrors };
  }

  private handleTextErrors = (errors: FieldErrors) => {
    this.textErrors = errors;
    callOnInternalErrorsChange(errors, this.props);
    // What is typed could be lost.
    if (errors) this.setState({ dirty: true });
    this.validateValue();
  };
}
