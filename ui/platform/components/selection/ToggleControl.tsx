/*
 * Connects `Toggle2` to the form logic of `CheckedItemControl`: the toggle shows the control's
 * state and reports changes to its `onChange`.
 */
import { CheckedItemControl, type CheckedItemProps, toInputProps } from './CheckedItemControl';
import { Toggle2, type Toggle2Props } from './Toggle2';

/** A toggle that is bound to a form. */
export class ToggleControl extends CheckedItemControl<
  Omit<Toggle2Props, keyof CheckedItemProps> & CheckedItemProps
> {
  static override displayName = 'ToggleControl';

  override render() {
    // `value` is taken out because the toggle shows `state.value` as `checked` instead.
    const { value: _, ...props } = toInputProps(this.props);
    return this.renderWithErrors(
      <Toggle2
        {...props}
        checked={Boolean(this.state.value)}
        ref={this.setInput}
        onChange={this.onChange}
      />,
    );
  }
}

export { Toggle2 };
