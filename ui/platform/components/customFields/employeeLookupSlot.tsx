import type { ComponentType } from 'react';
import { TextInput, type TextInputProps } from '../formControls/inputs/TextInput';

export interface EmployeeLookupProps extends Omit<TextInputProps, 'value' | 'onChange' | 'type'> {
  /** A record with `account_id` and `display_name`. */
  value?: unknown;
  onChange?: (employee: unknown) => void;
  popupTitle: string;
  /** Which employees can be found. */
  filter?: object;
}

/** The name in the record of an employee. */
export function getEmployeeName(value: unknown) {
  const name = value instanceof Object && 'display_name' in value ? value.display_name : value;
  return typeof name === 'string' ? name : '';
}

const EmployeeName = ({
  value,
  onChange: _onChange,
  popupTitle: _popupTitle,
  filter: _filter,
  ...props
}: EmployeeLookupProps) => <TextInput {...props} value={getEmployeeName(value)} isReadOnly />;

/** What finds an employee, alone and in a form. Until it is filled in, the name can only be read. */
export const employeeLookupSlot: Record<
  'Lookup' | 'LookupControl',
  ComponentType<EmployeeLookupProps>
> = { Lookup: EmployeeName, LookupControl: EmployeeName };
