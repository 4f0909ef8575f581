import { CheckBox, type CheckBoxProps } from './CheckBox';
import { CheckedItemControl, type CheckedItemProps } from './CheckedItemControl';

/** A checkbox that is bound to a form. A required checkbox has to be selected. */
export class CheckBoxControl extends CheckedItemControl<
  Omit<CheckBoxProps, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'CheckBoxControl';

  override render() {
    return this.renderWithErrors(<CheckBox {...this.getChoiceProps()} />);
  }
}
