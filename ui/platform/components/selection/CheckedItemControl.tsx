import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { FORM_ERROR_CLASS } from './ChoiceInput';
import { DescribedChoice } from './DescribedChoice';
import { getRequiredErrors } from './getRequiredErrors';
import './texts';

/** Props of a checkbox or radio button in a form. `checked` sets whether it is selected, not `value`. */
export type CheckedItemProps = FormItemProps<boolean> & { checked?: boolean | null };

/** The base of form controls whose value is whether they are selected. */
export class CheckedItemControl<Props extends CheckedItemProps> extends FormItemControl<
  boolean,
  Props
> {
  protected override getOwnerValue({ checked }: Props) {
    return Boolean(checked);
  }

  protected override describeErrors(errors: FieldErrors) {
    // Replaces the usual error: for the label "I agree", that would be "I agree is required".
    return getRequiredErrors(errors)
      ? [localize('core.choiceRequired')]
      : super.describeErrors(errors);
  }

  /** The props with which the checkbox or radio button is rendered. */
  protected getChoiceProps() {
    return {
      errorClass: FORM_ERROR_CLASS,
      ...toInputProps(this.props),
      checked: Boolean(this.state.value),
      error: this.getInputProps().error,
      inputRef: this.setInput,
      onChange: this.onChange,
    };
  }

  /** Renders a checkbox or radio button with its error texts below. */
  protected renderWithErrors(input: ComponentProps<typeof DescribedChoice>['children']) {
    return <DescribedChoice errors={this.getInputProps().errors}>{input}</DescribedChoice>;
  }
}

/** The props for a checkbox or radio button, without those that only its form control uses. */
export function toInputProps<Props extends CheckedItemProps>({
  validate: _validate,
  shouldValidateDisabled: _shouldValidateDisabled,
  inputRef: _inputRef,
  errors: _errors,
  required,
  isRequired,
  disabled,
  isDisabled,
  ...others
}: Props) {
  return { ...others, required: required || isRequired, disabled: disabled || isDisabled };
}
