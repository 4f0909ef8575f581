import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { FORM_ERROR_CLASS } from './ChoiceInput';
import { DescribedChoice } from './DescribedChoice';
import { getRequiredErrors } from './getRequiredErrors';
import './texts';

/** What a field that is on or off takes: the owner's word on it is `checked`, not `value`. */
export type CheckedItemProps = FormItemProps<boolean> & { checked?: boolean | null };

/** The base of the fields that hold whether they are on. */
export class CheckedItemControl<Props extends CheckedItemProps> extends FormItemControl<
  boolean,
  Props
> {
  protected override getOwnerValue({ checked }: Props) {
    return Boolean(checked);
  }

  protected override describeErrors(errors: FieldErrors) {
    // "I agree is required" would be no sentence.
    return getRequiredErrors(errors)
      ? [localize('core.choiceRequired')]
      : super.describeErrors(errors);
  }

  /** What a check box or a radio button is drawn with. */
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

  /** Draws an input, and below it in words what is wrong. */
  protected drawWithErrors(input: ComponentProps<typeof DescribedChoice>['children']) {
    return <DescribedChoice errors={this.getInputProps().errors}>{input}</DescribedChoice>;
  }
}

/** What the input itself needs of a control's props. */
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
