/*
 * Defines the fields for a single date and for days of the week. The date field wraps a picker
 * that also reports its internal errors and keeps unfinished input through keepUnfinished, which
 * needs the field model and updateField. The week field builds its layout from a label and a row
 * of days. In read-only state both are shown as formatted text.
 */
import {
  type DatePickerProps,
  DatePickerUnified,
} from '../../../components/formControls/dates/DatePickerUnified';
import { Week } from '../../../components/selection/Week';
import { getWeekDays } from '../../../components/selection/weekDays';
import { fdate } from '../../../core/dates/userDates';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { FieldLabel } from '../FieldLabel';
import { keepUnfinished } from '../keepUnfinished';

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
  // Only the value is handed on, because the formatter is also called with the field model, which
  // isn't meant for fdate.
  formatReadOnlyValue: (value) => fdate(value),
  // The props from keepUnfinished follow the input's and replace those with the same name, so keep
  // this order. The setting hasWarnings is passed on as hasWarning.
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

/** A field for days of the week. Its value lists the selected ones, such as "MONDAY". */
export const RenderWeek = buildFieldComponent<readonly string[]>({
  name: 'RenderWeek',
  // Filtering the full week puts the labels in calendar order, whatever the order of the value:
  // ["FRIDAY", "MONDAY"] lists Monday first. A missing value gives an empty text.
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
