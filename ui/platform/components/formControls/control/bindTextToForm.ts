import type { ComponentType } from 'react';
import { bindToForm } from './bindToForm';
import type { Candidate } from './checks';
import type { FieldErrors } from './fieldErrors';

/**
 * The field of a form whose input can hold text that is no value yet, such as half a date. The input tells
 * of it with `onInternalErrorsChange`, and the form is invalid then.
 */
export function bindTextToForm<Value, InputProps extends object>(
  name: string,
  Input: ComponentType<InputProps>,
  check?: (candidate: Candidate<InputProps>) => FieldErrors,
) {
  return class BoundTextInput extends bindToForm<Value, InputProps>(name, Input, check) {
    protected override getInputProps() {
      return { ...super.getInputProps(), onInternalErrorsChange: this.handleTextErrors };
    }
  };
}
