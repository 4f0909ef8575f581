import type { ComponentType } from 'react';
import { type Candidate, checkRequired } from './checks';
import { FormItemControl, type FormItemProps } from './FormItemControl';
import type { FieldErrors } from './fieldErrors';

/** An input's props. Those that all form fields have are replaced with the form field's. */
export type BoundProps<InputProps, Value> = Omit<InputProps, 'ref' | keyof FormItemProps<Value>> &
  FormItemProps<Value>;

/**
 * Creates a form field for a single input. `check` validates the value; missing required values are found
 * without it. Fields with several inputs extend `FormItemControl` themselves.
 */
export function bindToForm<Value, InputProps extends object>(
  name: string,
  Input: ComponentType<InputProps>,
  check?: (candidate: Candidate<InputProps>) => FieldErrors,
) {
  type Props = BoundProps<InputProps, Value>;
  // Accepts any props, since the types can't tell the input's own props from those of the field.
  const AnyInput = Input as ComponentType<object>;

  return class BoundInput extends FormItemControl<Value, Props> {
    static override displayName = name;

    static override validate(candidate: Candidate<object>): FieldErrors {
      return check ? check(candidate as Candidate<InputProps>) : checkRequired(candidate);
    }

    override validate(value: Value | undefined, props: object) {
      return check?.({ value, props: props as InputProps }) ?? super.validate(value, props);
    }

    override render() {
      return <AnyInput {...this.props} {...this.getInputProps()} />;
    }
  };
}
