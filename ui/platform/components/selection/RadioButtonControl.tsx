import { CheckedItemControl, type CheckedItemProps } from './CheckedItemControl';
import { RadioButton, type RadioButtonProps } from './RadioButton';

/** A single radio button that is bound to a form. Its value is whether it is selected. */
export class RadioButtonControl extends CheckedItemControl<
  Omit<RadioButtonProps, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'RadioButtonControl';

  override render() {
    return this.renderWithErrors(<RadioButton {...this.getChoiceProps()} />);
  }
}
