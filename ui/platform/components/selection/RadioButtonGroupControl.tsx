/*
 * Ties a radio button group to a form. The form item's state supplies the shown value and errors,
 * and `validate` decides whether an answer is missing. A choice comes back through `onChange`,
 * which hands it either to the inherited handling or just to the owner's callback.
 */
import { localize } from '@tovu/i18n';
import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import { type FieldErrors, isCodeList } from '../formControls/control/fieldErrors';
import { callOnChange } from '../formControls/control/inputUtils';
import { getRequiredErrors } from './getRequiredErrors';
import { isChoiceLeftToOwner } from './isChoiceLeftToOwner';
import { RadioButton } from './RadioButton';
import { RadioButtonGroup, type RadioButtonGroupProps } from './RadioButtonGroup';
import './texts';

type RadioButtonGroupControlProps = Omit<
  RadioButtonGroupProps,
  keyof FormItemProps<unknown> | 'errorTexts'
> &
  FormItemProps<unknown> & { label?: string };

/** Radio buttons that are bound to a form. If required, they are invalid until one is selected. */
export class RadioButtonGroupControl extends FormItemControl<
  unknown,
  RadioButtonGroupControlProps
> {
  static override displayName = 'RadioButtonGroupControl';
  static readonly RadioButton = RadioButton;

  /** Any value except `undefined` is a selected option, also null and an empty text. */
  override validate(value: unknown, props: RadioButtonGroupControlProps): FieldErrors {
    // A disabled group passes even without a value, unless `shouldValidateDisabled` is set.
    const isChecked = props.isRequired && (props.shouldValidateDisabled || !props.isDisabled);
    return isChecked && value === undefined ? [FormItemControl.ERROR_CODE.REQUIRED] : null;
  }

  override onChange(value: unknown) {
    // Here the state keeps its old value, so the new choice shows as selected once the owner
    // passes it back as `value`.
    if (isChoiceLeftToOwner()) callOnChange(value, this.props);
    else super.onChange(value);
  }

  protected override describeErrors(errors: FieldErrors) {
    // Without a label there is no name to put into the text, so a missing answer gets a general
    // sentence. Other errors keep the inherited texts.
    const isUnnamed = !this.props.label && getRequiredErrors(errors);
    return isUnnamed ? [localize('core.choiceRequired')] : super.describeErrors(errors);
  }

  override render() {
    const { value, errors } = this.state;
    return (
      <RadioButtonGroup
        {...this.props}
        value={value}
        errors={isCodeList(errors) ? errors : null}
        errorTexts={this.getInputProps().errors}
        inputRef={this.setInput}
        onChange={this.onChange}
      />
    );
  }
}
