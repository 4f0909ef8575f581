import {
  FormItemControl,
  type FormItemProps,
} from '../../components/formControls/control/FormItemControl';
import { hasFieldErrors } from '../../components/formControls/control/fieldErrors';
import { WetSignature } from './WetSignature';

/** The drawn signature of a form. */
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
        // An open one is marked at once, before anybody has tried to sign.
        isError={hasFieldErrors(this.state.errors)}
        errorClass="fld-error"
        onChange={this.onChange}
      />
    );
  }
}
