import { Device } from '../../../core/shell/Device';
import { isValid } from '../../../core/text/emailUtils';
import { type Candidate, FormItemControl, type FormItemProps } from '../control/FormItemControl';
import type { FieldErrors } from '../control/fieldErrors';
import { LinkInput, type LinkInputProps } from './LinkInput';
import { scrollAfterFocus } from './scrollAfterFocus';

export type LinkInputControlProps = Omit<LinkInputProps, keyof FormItemProps<string>> &
  FormItemProps<string>;

const PhoneLinkInput = scrollAfterFocus(LinkInput);

/** A link input that is bound to a form, and checks e-mail addresses. */
export class LinkInputControl extends FormItemControl<string, LinkInputControlProps> {
  static override displayName = 'LinkInputControl';

  static override validate({ value, props }: Candidate<LinkInputControlProps>): FieldErrors {
    const isWrong = props.inputType === 'EMAIL' && value && !isValid(String(value));
    return isWrong ? [FormItemControl.ERROR_CODE.INVALID_EMAIL] : null;
  }

  override validate(value: string | undefined, props: LinkInputControlProps) {
    return LinkInputControl.validate({ value, props }) ?? super.validate(value, props);
  }

  override render() {
    const Input = Device.mobile ? PhoneLinkInput : LinkInput;
    return <Input {...this.props} {...this.getInputProps()} />;
  }
}
