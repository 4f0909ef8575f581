import { useEffect, useReducer, useRef } from 'react';
import {
  type DatePickerHandle,
  type DatePickerProps,
  DatePickerUnified,
} from '../../../../components/formControls/dates/DatePickerUnified';
import { getDate } from '../../../../core/dates/userDates';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { readText } from '../../parameterValues';

interface DayFieldProps extends Omit<DatePickerProps, 'value' | 'onChange' | 'ref'> {
  value: unknown;
  /** Whether the selector's parameters contain an error, whichever field it belongs to. */
  hasErrors: unknown;
  /** Takes `undefined` while the typed text is not a date, and an empty text if the field was cleared. */
  onChange: (day: string | undefined) => void;
  onLeaveEmpty?: () => void;
}

/** A field for a day. It also reports incomplete dates, so that the previous day can stay stored. */
export function DayField({ value, hasErrors, onChange, onLeaveEmpty, ...props }: DayFieldProps) {
  const picker = useRef<DatePickerHandle>(null);
  const isUnfinished = useRef(false);
  const [changes, noteChange] = useReducer((count: number) => count + 1, 0);
  const read = () => {
    const { value: day = '', inputValue = '' } = picker.current ?? {};
    return day || (inputValue || isUnfinished.current ? undefined : '');
  };
  const report = useEvent(() => onChange(read()));
  // Reports after both callbacks of the picker: one for the typed text, and one for its errors.
  useEffect(() => {
    if (changes) report();
  }, [changes, report]);

  // Clears the error of an incomplete date, which is lost when the field is mounted again.
  const reportFirst = useEvent(() => hasErrors && report());
  useEffect(() => void reportFirst(), [reportFirst]);
  // Reports an incomplete date again after a reset or another field's change has cleared its error.
  useEffect(() => {
    if (!hasErrors && read() === undefined) report();
  });

  return (
    <DatePickerUnified
      {...props}
      ref={picker}
      value={getDate(readText(value))}
      onChange={noteChange}
      onBlur={({ currentTarget, relatedTarget }) => {
        const isInCalendar = currentTarget.getAttribute('aria-expanded') === 'true';
        const isInField = currentTarget.closest('.c-form-control')?.contains(relatedTarget);
        if (!isInCalendar && !isInField && read() === '') onLeaveEmpty?.();
      }}
      onInternalErrorsChange={(errors) => {
        isUnfinished.current = Boolean(errors);
        noteChange();
      }}
    />
  );
}
