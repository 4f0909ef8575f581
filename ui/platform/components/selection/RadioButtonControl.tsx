import { hasFieldErrors } from '../forms/control/fieldErrors';
import { CheckedItemControl, type CheckedItemProps, toInputProps } from './CheckedItemControl';
import { FORM_ERROR_CLASS } from './getRequiredErrors';
import { RadioButton, type RadioButtonProps } from './RadioButton';

/** A radio button of its own that is bound to a form, which holds whether it is on. */
export class RadioButtonControl extends CheckedItemControl<
  Omit<RadioButtonProps, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'RadioButtonControl';

  override render() {
    return (
      <RadioButton
        errorClass={FORM_ERROR_CLASS}
        {...toInputProps(this.props)}
        checked={this.state.value}
        error={hasFieldErrors(this.getErrors())}
        inputRef={this.setInput}
        onChange={this.onChange}
      />
    );
  }
}
