import { Device } from '../../../core/shell/Device';
import { isEmailCorrect } from '../../../core/text/emailUtils';
import { type Candidate, FormItemControl, type FormItemProps } from '../control/FormItemControl';
import type { FieldErrors } from '../control/fieldErrors';
import { scrollAfterFocus } from './scrollAfterFocus';
import { TextInput, type TextInputProps } from './TextInput';

export type TextInputControlProps = Omit<TextInputProps, keyof FormItemProps<string>> &
  FormItemProps<string>;

const PhoneTextInput = scrollAfterFocus(TextInput);

/** A text input that is bound to a form, and checks e-mail addresses. */
export class TextInputControl extends FormItemControl<string, TextInputControlProps> {
  static override displayName = 'TextInputControl';

  static override validate({ value, props }: Candidate<TextInputControlProps>): FieldErrors {
    const isWrong = props.type === 'email' && value && !isEmailCorrect(String(value));
    return isWrong ? [FormItemControl.ERROR_CODE.INVALID_EMAIL] : null;
  }

  override validate(value: string | undefined, props: TextInputControlProps) {
    return TextInputControl.validate({ value, props }) ?? super.validate(value, props);
  }

  override render() {
    const Input = Device.mobile ? PhoneTextInput : TextInput;
    return <Input {...this.props} {...this.getInputProps()} />;
  }
}

export { TextInputControl as TextInputUnifiedControl };
