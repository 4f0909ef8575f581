import type { ComponentType } from 'react';
import { bindToForm } from './bindToForm';
import type { Candidate } from './checks';
import type { FieldErrors } from './fieldErrors';

/**
 * Creates a form field whose input can contain text that isn't a value yet, such as half a date. The input
 * reports such text with `onInternalErrorsChange`, which makes the form invalid.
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
