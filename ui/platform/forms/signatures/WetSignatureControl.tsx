import {
  FormItemControl,
  type FormItemProps,
} from '../../components/formControls/control/FormItemControl';
import { hasFieldErrors } from '../../components/formControls/control/fieldErrors';
import { WetSignature } from './WetSignature';

/** The form control for a drawn signature. */
export class WetSignatureControl extends FormItemControl<
  string | null,
  FormItemProps<string | null>
> {
  static override displayName = 'WetSignatureControl';

  override render() {
    return (
      <WetSignature
        label={this.props.label}
        value={this.state.value}
        // A missing signature is marked at once, even before the user tries to sign.
        isError={hasFieldErrors(this.state.errors)}
        errorClass="fld-error"
        onChange={this.onChange}
      />
    );
  }
}
