import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import { hasFieldErrors } from '../formControls/control/fieldErrors';
import { FORM_ERROR_CLASS } from './ChoiceInput';

/** What a field that is on or off takes: the owner's word on it is `checked`, not `value`. */
export type CheckedItemProps = FormItemProps<boolean> & { checked?: boolean };

/** The base of the fields that hold whether they are on. */
export class CheckedItemControl<Props extends CheckedItemProps> extends FormItemControl<
  boolean,
  Props
> {
  protected override getOwnerValue({ checked }: Props) {
    return Boolean(checked);
  }

  /** What a check box or a radio button is drawn with. */
  protected getChoiceProps() {
    return {
      errorClass: FORM_ERROR_CLASS,
      ...toInputProps(this.props),
      checked: this.state.value,
      error: hasFieldErrors(this.getErrors()),
      inputRef: this.setInput,
      onChange: this.onChange,
    };
  }
}

/** What the input itself needs of a control's props. */
export function toInputProps<Props extends CheckedItemProps>({
  validate: _validate,
  shouldValidateDisabled: _shouldValidateDisabled,
  inputRef: _inputRef,
  required,
  isRequired,
  disabled,
  isDisabled,
  ...others
}: Props) {
  return { ...others, required: required || isRequired, disabled: disabled || isDisabled };
}
