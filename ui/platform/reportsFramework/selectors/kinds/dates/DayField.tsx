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
  /** Gets nothing for as long as what is typed is no date; an emptied field has an empty one. */
  onChange: (day: string | undefined) => void;
}

/** A day of a report. While somebody types, the owner can keep the one from before. */
export function DayField({ value, onChange, ...props }: DayFieldProps) {
  const picker = useRef<DatePickerHandle>(null);
  const isUnfinished = useRef(false);
  const [changes, noteChange] = useReducer((count: number) => count + 1, 0);
  const report = useEvent(() => {
    const { value: day = '', inputValue = '' } = picker.current ?? {};
    onChange(day || (inputValue || isUnfinished.current ? undefined : ''));
  });
  // What is typed and whether it can be read are told one after the other.
  useEffect(() => {
    if (changes) report();
  }, [changes, report]);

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
