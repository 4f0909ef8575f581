import { Device } from '../../../core/shell/Device';
import { FormItemControl, type FormItemProps } from '../control/FormItemControl';
import { scrollAfterFocus } from './scrollAfterFocus';
import { type TextAreaProps, TextAreaUnified } from './TextAreaUnified';

export type TextAreaControlProps = Omit<TextAreaProps, 'ref' | keyof FormItemProps<string>> &
  FormItemProps<string>;

const PhoneTextArea = scrollAfterFocus(TextAreaUnified);

/** A text area that is bound to a form. */
export class TextAreaUnifiedControl extends FormItemControl<string, TextAreaControlProps> {
  static override displayName = 'TextAreaUnifiedControl';

  private handleClear = () => {
    this.input?.focus();
    this.props.onTextAreaClear?.();
  };

  override render() {
    const Area = Device.mobile ? PhoneTextArea : TextAreaUnified;
    return <Area {...this.props} {...this.getInputProps()} onTextAreaClear={this.handleClear} />;
  }
}
