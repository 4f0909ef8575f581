import { hasFieldErrors } from '../forms/control/fieldErrors';
import { CheckBox, type CheckBoxProps } from './CheckBox';
import { CheckedItemControl, type CheckedItemProps, toInputProps } from './CheckedItemControl';
import { FORM_ERROR_CLASS } from './getRequiredErrors';

/** A check box that is bound to a form. A required one has to be on. */
export class CheckBoxControl extends CheckedItemControl<
  Omit<CheckBoxProps, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'CheckBoxControl';

  override render() {
    return (
      <CheckBox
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
