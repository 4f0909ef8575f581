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
  /** Whether the owner knows of an error. */
  hasErrors: unknown;
  /** Gets nothing for as long as what is typed is no date; an emptied field has an empty one. */
  onChange: (day: string | undefined) => void;
}

/** A day of a report. While somebody types, the owner can keep the one from before. */
export function DayField({ value, hasErrors, onChange, ...props }: DayFieldProps) {
  const picker = useRef<DatePickerHandle>(null);
  const isUnfinished = useRef(false);
  const [changes, noteChange] = useReducer((count: number) => count + 1, 0);
  const read = () => {
    const { value: day = '', inputValue = '' } = picker.current ?? {};
    return day || (inputValue || isUnfinished.current ? undefined : '');
  };
  const report = useEvent(() => onChange(read()));
  // What is typed and whether it can be read are told one after the other.
  useEffect(() => {
    if (changes) report();
  }, [changes, report]);

  // Half a date that stood here before the field was drawn anew has gone.
  const reportFirst = useEvent(() => hasErrors && report());
  useEffect(() => void reportFirst(), [reportFirst]);
  // A change beside the field, or a reset, takes the error away, but not what is typed.
  useEffect(() => {
    if (!hasErrors && read() === undefined) report();
  });

  return (
    <DatePickerUnified
      {...props}
      ref={picker}
      value={getDate(readText(value))}
      onChange={noteChange}
      onInternalErrorsChange={(errors) => {
        isUnfinished.current = Boolean(errors);
        noteChange();
      }}
    />
  );
}
