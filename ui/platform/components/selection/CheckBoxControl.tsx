import { CheckBox, type CheckBoxProps } from './CheckBox';
import { CheckedItemControl, type CheckedItemProps } from './CheckedItemControl';

/** A check box that is bound to a form. A required one has to be on. */
export class CheckBoxControl extends CheckedItemControl<
  Omit<CheckBoxProps, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'CheckBoxControl';

  override render() {
    return this.drawWithErrors(<CheckBox {...this.getChoiceProps()} />);
  }
}
