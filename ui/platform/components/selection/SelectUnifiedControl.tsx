import {
  type Candidate,
  FormItemControl,
  type FormItemProps,
} from '../formControls/control/FormItemControl';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { isEmptyValue } from '../formControls/inputs/isEmptyValue';
import { SelectUnified, type SelectUnifiedProps } from './SelectUnified';

export type SelectUnifiedControlProps = Omit<SelectUnifiedProps, keyof FormItemProps<unknown>> &
  FormItemProps<unknown>;

/** A select that is bound to a form. */
export class SelectUnifiedControl extends FormItemControl<unknown, SelectUnifiedControlProps> {
  static override displayName = 'SelectControl';

  /** Any value but the empty one will do, 0 and false too. */
  static override validate({ value, props }: Candidate<SelectUnifiedControlProps>): FieldErrors {
    const isChecked =
      (props.required || props.isRequired) && (props.shouldValidateDisabled || !props.disabled);
    const isEmpty = isEmptyValue(value) || value === props.emptyValue;
    return isChecked && isEmpty ? [FormItemControl.ERROR_CODE.REQUIRED] : null;
  }

  override validate(value: unknown, props: SelectUnifiedControlProps) {
    return SelectUnifiedControl.validate({ value, props });
  }

  override render() {
    const { isRequired: _, ...props } = this.props;
    return (
      <SelectUnified
        {...props}
        {...this.getInputProps()}
        {...(props.errors && { errors: props.errors })}
      />
    );
  }
}

export { SelectUnifiedControl as SelectControl };
