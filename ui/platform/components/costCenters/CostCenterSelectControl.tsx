/*
 * Connects the cost center select to a form, which supplies its value and checks it. A choice
 * normally goes through the form, but `isChoiceLeftToOwner` can leave it to the owner's `onChange`
 * alone.
 */
import { checkSelect } from '../formControls/control/checks';
import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import { callOnChange } from '../formControls/control/inputUtils';
import { isChoiceLeftToOwner } from '../selection/isChoiceLeftToOwner';
import { CostCenterSelect, type CostCenterSelectProps } from './CostCenterSelect';
import type { CostCenter } from './costCenters';

type Value = CostCenter | null;
type CostCenterSelectControlProps = Omit<CostCenterSelectProps, keyof FormItemProps<Value>> &
  FormItemProps<Value>;

/** A cost-center select that is bound to a form. */
export class CostCenterSelectControl extends FormItemControl<Value, CostCenterSelectControlProps> {
  static override displayName = 'CostCenterSelectControl';

  override validate(value: Value | undefined, props: CostCenterSelectControlProps) {
    // `isRequired` is false here whatever the prop says.
    return checkSelect({ value, props: { ...props, isRequired: false } });
  }

  override onChange(value: Value) {
    // On this path the form stores nothing, so the field changes only if the owner passes a new
    // value.
    if (isChoiceLeftToOwner()) callOnChange(value, this.props);
    else super.onChange(value);
  }

  /**
   * The form's input props come last and so win over the owner's.
   */
  override render() {
    return <CostCenterSelect {...this.props} {...this.getInputProps()} />;
  }
}
