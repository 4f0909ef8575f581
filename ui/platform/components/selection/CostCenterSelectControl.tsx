/*
 * Connects `CostCenterSelect` to a form: the value shown comes from the control's state, and
 * errors come from the form or the owner. A feature toggle decides whether a choice enters that
 * state at once or is just reported to the owner.
 */
import { User } from '@tovu/runtime';
import { FormItemControl, type FormItemProps } from '../forms/control/FormItemControl';
import { callOnChange } from '../forms/control/inputUtils';
import { CostCenterSelect, type CostCenterSelectProps } from './CostCenterSelect';
import type { CostCenter } from './costCenters';
import { SelectUnifiedControl } from './SelectUnifiedControl';

type Value = CostCenter | null;
type CostCenterSelectControlProps = Omit<CostCenterSelectProps, keyof FormItemProps<Value>> &
  FormItemProps<Value>;

/** A cost-center select that is bound to a form. */
export class CostCenterSelectControl extends FormItemControl<Value, CostCenterSelectControlProps> {
  static override displayName = 'CostCenterSelectControl';

  /**
   * Drops `isRequired` for this check alone; the select itself still gets the prop.
   */
  override validate(value: Value | undefined, props: CostCenterSelectControlProps) {
    return SelectUnifiedControl.validate({ value, props: { ...props, isRequired: false } });
  }

  override render() {
    // With it, a choice waits for the owner to accept it.
    const isOwnerAsked = User.isToggleEnabled('R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX');
    // Taken out so that the owner's errors, if there are any, can be spread last and replace those
    // from `getErrorProps`.
    const { errors, ...props } = this.props;
    return (
      <CostCenterSelect
        {...props}
        {...this.getErrorProps()}
        {...(errors && { errors })}
        value={this.state.value}
        inputRef={this.setInput}
        onChange={isOwnerAsked ? this.askOwner : this.onChange}
      />
    );
  }

  /**
   * Leaves `state.value` alone, so the select keeps showing the old choice until the owner passes
   * a new one.
   */
  private askOwner = (value: Value) => callOnChange(value, this.props);
}
