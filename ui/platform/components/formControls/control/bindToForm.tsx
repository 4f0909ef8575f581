import type { ComponentType } from 'react';
import { type Candidate, checkRequired } from './checks';
import { FormItemControl, type FormItemProps } from './FormItemControl';
import type { FieldErrors } from './fieldErrors';

/** An input's own props, with those of a field in a form in place of the ones they have in common. */
export type BoundProps<InputProps, Value> = Omit<InputProps, 'ref' | keyof FormItemProps<Value>> &
  FormItemProps<Value>;

/**
 * The field of a form that holds what one input gives. `check` finds what is wrong with a value besides
 * that a required one is missing. A field with several inputs extends `FormItemControl` by itself.
 */
export function bindToForm<Value, InputProps extends object>(
  name: string,
  Input: ComponentType<InputProps>,
  check?: (candidate: Candidate<InputProps>) => FieldErrors,
) {
  type Props = BoundProps<InputProps, Value>;
  // What an input takes and what a field hands on can't be told from each other's types here.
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
