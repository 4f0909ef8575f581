/*
 * Defines the fields for a date with a time, for a time of day and for a duration. The first one
 * combines two inputs whose parts are merged into one object value, while the other two wrap a
 * single input. Read-only views use the user's date and time formats, or hours for a duration.
 * Importing the texts here registers the labels that the combined field looks up.
 */
import { localize } from '@tovu/i18n';
import { useId } from 'react';
import { isEmptyValue } from '../../../components/formControls/control/checks';
import { DatePickerUnified } from '../../../components/formControls/dates/DatePickerUnified';
import {
  type BulkTimeInputProps,
  BulkTimeInputUnified,
} from '../../../components/formControls/time/BulkTimeInputUnified';
import { TimeInput2 } from '../../../components/formControls/time/TimeInput2';
import { msToFormattedHrs } from '../../../core/dates/decimalHours';
import { fdate, format24hrs } from '../../../core/dates/userDates';
import { classNames } from '../../../core/dom/domUtils';
import { readFieldValue } from '../../../forms/readFieldValue';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import type { RendererProps } from '../../frame/fieldContract';
import { FieldLabel } from '../FieldLabel';
import { keepUnfinished } from '../keepUnfinished';
import './timeKinds.css';
import './texts';

interface DateAndTime {
  /** The date as YYYY-MM-DD. */
  date?: string;
  /** The time as HH:mm. */
  time?: string;
}

/**
 * Renders a date picker and a time input under one visible label. Both inputs hide their own
 * labels, and an error marks both, since the field has one error state for the whole value. Dates
 * are limited to 1900-12-31 through 2070-12-31.
 */
function DateAndTimeInputs({
  input,
  fieldModel,
  updateField,
  onInternalErrorsChange,
}: RendererProps<DateAndTime | null>) {
  // Links the label to the date picker, the first of the two inputs.
  const id = useId();
  // The inputs derive their names from the field's: "start" gives "start_date" and "start_time".
  const { name = '', value, disabled, error } = input;
  /** Changes the date or the time in the latest value, since both may change before the next rendering. */
  const change = (part: DateAndTime) =>
    updateField((field) => {
      // Reads from the field passed to the updater and not from the rendered value, which may lack
      // a change made just before.
      const newest = readFieldValue(field.toPlainObject()) as DateAndTime | null | undefined;
      // Spreading null or undefined adds nothing, so the first part entered creates the object.
      // With a time of 09:30 stored, a new date keeps that time, and a cleared date sets only date
      // to undefined.
      return field.setValue({ ...newest, ...part });
    });
  return (
    <FieldParts fieldModel={fieldModel}>
      <FieldLabel input={input} htmlFor={id} />
      <div className={classNames('c-fluent-form-field__combo', { 'm-error': error })}>
        <DatePickerUnified
          id={id}
          name={`${name}_date`}
          label={localize('core.date')}
          displayLabel={false}
          value={value?.date}
          {...keepUnfinished({ fieldModel, updateField })}
          minDate="1900-12-31"
          maxDate="2070-12-31"
          disabled={disabled}
          error={error}
          onInternalErrorsChange={onInternalErrorsChange}
          onChange={(date) => change({ date: date || undefined })}
        />
        <TimeInput2
          name={`${name}_time`}
          label={localize('core.time')}
          displayLabel={false}
          value={value?.time}
          isClockIconShown={false}
          disabled={disabled}
          error={error}
          onChange={(time) => change({ time })}
        />
      </div>
    </FieldParts>
  );
}

export const RenderDateTimeInputComp = buildFieldComponent<DateAndTime | null>({
  name: 'RenderDateTimeInputComp',
  additions: [],
  isReadOnlyLabelPlain: true,
  // Empty parts are dropped before joining, so a value with only a date or only a time gets no
  // stray space.
  formatReadOnlyValue: (value) =>
    [fdate(value?.date), format24hrs(value?.time)].filter(Boolean).join(' '),
  Component: DateAndTimeInputs,
});

export const RenderTimeInputComp = buildFieldComponent<string>({
  name: 'RenderTimeInputComp',
  formatReadOnlyValue: format24hrs,
  // The value is a text such as "13:30" and goes to the input unchanged; this field has no
  // settings of its own.
  Component: ({ input }) => <TimeInput2 {...input} />,
});

/** A field for a duration in ms, which the user enters in hours. */
export const RenderBulkTimeInputComp = buildFieldComponent<
  number | null | undefined,
  Pick<BulkTimeInputProps, 'min' | 'max'>
>({
  name: 'RenderBulkTimeInputComp',
  // An empty value is returned as it is, so that a missing duration isn't converted to hours.
  formatReadOnlyValue: (value) => (isEmptyValue(value) ? value : msToFormattedHrs(value)),
  // This onChange has to follow the spread, because it replaces the input's own handler. A
  // duration of 0 is a number and is therefore stored.
  Component: ({ input, settings: { min, max } }) => (
    <BulkTimeInputUnified
      {...input}
      min={min}
      max={max}
      onChange={(duration) => {
        // Text that is no number leaves the value as it was.
        if (typeof duration === 'number') input.onChange(duration);
      }}
    />
  ),
});
