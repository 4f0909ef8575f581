import { localize } from '@tovu/i18n';
import { type FocusEvent, useId } from 'react';
import { isEmptyValue } from '../../../components/formControls/control/checks';
import {
  type DatePickerProps,
  DatePickerUnified,
} from '../../../components/formControls/dates/DatePickerUnified';
import {
  type BulkTimeInputProps,
  BulkTimeInputUnified,
} from '../../../components/formControls/time/BulkTimeInputUnified';
import { TimeInput2 } from '../../../components/formControls/time/TimeInput2';
import { Week } from '../../../components/selection/Week';
import { getWeekDays } from '../../../components/selection/weekDays';
import { msToFormattedHrs } from '../../../core/dates/decimalHours';
import { fdate, format24hrs } from '../../../core/dates/userDates';
import { classNames } from '../../../core/dom/domUtils';
import { FieldModel } from '../../../forms/FieldModel';
import { readFieldValue } from '../../../forms/readFieldValue';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import type { RendererProps } from '../../frame/fieldContract';
import { FieldLabel } from '../FieldLabel';
import './dateKinds.css';
import './texts';

export const RenderDatePickerComp = buildFieldComponent<
  string | null,
  Pick<
    DatePickerProps,
    | 'minDate'
    | 'maxDate'
    | 'widthSettings'
    | 'calendarStep'
    | 'isWarningIconShown'
    | 'warnings'
    | 'id'
  > & { hasWarnings?: boolean }
>({
  name: 'RenderDatePickerComp',
  formatReadOnlyValue: (value) => fdate(value),
  Component: ({ input, settings, fieldModel, updateField, onInternalErrorsChange }) => (
    <DatePickerUnified
      {...input}
      {...keepUnfinished({ fieldModel, updateField })}
      minDate={settings.minDate}
      maxDate={settings.maxDate}
      widthSettings={settings.widthSettings}
      calendarStep={settings.calendarStep}
      hasWarning={settings.hasWarnings}
      isWarningIconShown={settings.isWarningIconShown}
      warnings={settings.warnings}
      id={settings.id}
      onInternalErrorsChange={onInternalErrorsChange}
    />
  ),
});

/** Half a date is still there after the field was away, such as while another tab was open. */
const keepUnfinished = ({
  fieldModel,
  updateField,
}: Pick<RendererProps<unknown>, 'fieldModel' | 'updateField'>) => ({
  unfinishedText: new FieldModel(fieldModel).getUnfinishedText(),
  onBlur: ({ target }: FocusEvent<HTMLInputElement>) =>
    updateField((field) => field.setUnfinishedText(target.value || undefined), {
      isOnUserChange: false,
    }),
});

interface DateAndTime {
  /** YYYY-MM-DD. */
  date?: string;
  /** HH:mm. */
  time?: string;
}

function DateAndTimeInputs({
  input,
  fieldModel,
  updateField,
  onInternalErrorsChange,
}: RendererProps<DateAndTime | null>) {
  const id = useId();
  const { name = '', value, disabled, error } = input;
  /** Both may change before the field is drawn again. */
  const change = (part: DateAndTime) =>
    updateField((field) => {
      const newest = readFieldValue(field.toPlainObject()) as DateAndTime | null | undefined;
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
          {...{ disabled, error }}
          onInternalErrorsChange={onInternalErrorsChange}
          onChange={(date) => change({ date: date || undefined })}
        />
        <TimeInput2
          name={`${name}_time`}
          label={localize('core.time')}
          displayLabel={false}
          value={value?.time}
          isClockIconShown={false}
          {...{ disabled, error }}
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
  formatReadOnlyValue: (value) =>
    [fdate(value?.date), format24hrs(value?.time)].filter(Boolean).join(' '),
  Component: DateAndTimeInputs,
});

export const RenderTimeInputComp = buildFieldComponent<string>({
  name: 'RenderTimeInputComp',
  formatReadOnlyValue: format24hrs,
  Component: ({ input }) => <TimeInput2 {...input} />,
});

/** Hours, as milliseconds. */
export const RenderBulkTimeInputComp = buildFieldComponent<
  number | null | undefined,
  Pick<BulkTimeInputProps, 'min' | 'max'>
>({
  name: 'RenderBulkTimeInputComp',
  formatReadOnlyValue: (value) => (isEmptyValue(value) ? value : msToFormattedHrs(value)),
  Component: ({ input, settings: { min, max } }) => (
    <BulkTimeInputUnified
      {...input}
      {...{ min, max }}
      onChange={(duration) => {
        // Text that is no number leaves the value as it was.
        if (typeof duration === 'number') input.onChange(duration);
      }}
    />
  ),
});

/** Days of the week, such as "MONDAY". */
export const RenderWeek = buildFieldComponent<readonly string[]>({
  name: 'RenderWeek',
  formatReadOnlyValue: (days) =>
    getWeekDays()
      .filter(({ idLong }) => days?.includes(idLong))
      .map(({ label }) => label)
      .join(', '),
  Component: ({ input, fieldModel }) => (
    <FieldParts fieldModel={fieldModel}>
      <FieldLabel input={input} />
      <Week
        className="clear-margin-f"
        days={input.value}
        disabled={input.disabled}
        error={input.error}
        onWeekDayChange={input.onChange}
      />
    </FieldParts>
  ),
});
