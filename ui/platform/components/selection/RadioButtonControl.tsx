import { CheckedItemControl, type CheckedItemProps } from './CheckedItemControl';
import { RadioButton, type RadioButtonProps } from './RadioButton';

/** A radio button of its own that is bound to a form, which holds whether it is on. */
export class RadioButtonControl extends CheckedItemControl<
  Omit<RadioButtonProps, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'RadioButtonControl';

  override render() {
    return this.drawWithErrors(<RadioButton {...this.getChoiceProps()} />);
  }
}
