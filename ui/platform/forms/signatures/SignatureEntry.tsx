/*
 * Renders the part of a signature popup in which the signature is given, either in a field or
 * through biometrics. The components keep no state: a field passes its value up through
 * `onChange`, and the link below calls `onSwitch`. The parent therefore holds the signature and
 * decides which of the two entries is shown.
 */
import { localize } from '@tovu/i18n';
import { HtmlContent } from '../../components/display/HtmlContent';
import { TextInputControl } from '../../components/formControls/inputs/TextInputControl';
import { Icon } from '../../components/icons/Icon';
import { SimpleLink } from '../../components/links/SimpleLink';
import { getBiometricIconClass } from '../../core/device/biometrics/biometricUtils';
import { capitalize } from '../../core/text/stringUtils';
import type { SignatureConfig } from './SignatureConfigTransformer';
import { type BiometricKind, SIGN_METHOD_SWITCH_LABELS } from './signatureConstants';
import { WetSignatureControl } from './WetSignatureControl';
import './texts';

interface SignatureEntryProps {
  config: SignatureConfig;
  /**
   * Held by the parent and passed to whichever control is shown. It can be null, as can the value
   * given to `onChange`.
   */
  signature: string | null;
  /** The type of biometrics that the user can choose instead of typing or drawing a signature. */
  biometricKind?: BiometricKind;
  /** Whether instructions for signing are shown below the signature field. */
  hasInstruction?: boolean;
  onChange: (signature: string | null) => void;
  onSwitch: () => void;
}

/** The field in which a signature is typed or drawn. */
export function SignatureEntry({
  config,
  signature,
  biometricKind,
  hasInstruction,
  onChange,
  onSwitch,
}: SignatureEntryProps) {
  // The type "WET" selects the drawing control, and any other type the text input, the only one to
  // which `maxLength` applies. The label defaults to an empty string because a method without a
  // field, such as "DOCUSIGN", has none.
  const { type, fieldType, fieldName, fieldLabel = '', maxLength, warnMsg } = config;
  return (
    <div className="legacy-f-do-not-use node">
      {type === 'WET' ? (
        <WetSignatureControl
          name={fieldName}
          label={capitalize(fieldLabel)}
          required
          value={signature}
          onChange={onChange}
        />
      ) : (
        <TextInputControl
          id="signature"
          type={fieldType}
          name={fieldName}
          label={capitalize(fieldLabel)}
          maxlength={maxLength}
          required
          value={signature}
          onChange={onChange}
        />
      )}
      {hasInstruction && <HtmlContent className="label fld-below" content={warnMsg} />}
      {biometricKind && <MethodSwitch method={biometricKind} onSwitch={onSwitch} />}
    </div>
  );
}

interface BiometricEntryProps {
  config: SignatureConfig;
  /**
   * Adds the warning about signing with biometrics below the icon.
   */
  hasWarning?: boolean;
  onSwitch: () => void;
}

/** Shown instead of a field, since the phone itself asks for a fingerprint or the user's face. */
export const BiometricEntry = ({ config, hasWarning, onSwitch }: BiometricEntryProps) => (
  <>
    <div className="c-touch-id-area">
      <Icon icon={getBiometricIconClass() ?? ''} size={5} />
      {hasWarning && (
        <p className="label fld-below">{localize('core.biometricSignWarningMessage')}</p>
      )}
    </div>
    <MethodSwitch method={config.fieldName ?? ''} onSwitch={onSwitch} />
  </>
);

/**
 * `method` names the way of signing that the link leads to, not the current one. From a field it
 * is the biometric kind; from biometrics it is the field's name, such as "ssn" for the code "SSN".
 * `SIGN_METHOD_SWITCH_LABELS` needs an entry for each such name, or the link has no text.
 */
const MethodSwitch = ({ method, onSwitch }: { method: string; onSwitch: () => void }) => (
  <p className="c-sing-method-switch">
    <SimpleLink onClick={onSwitch}>{SIGN_METHOD_SWITCH_LABELS[method]}</SimpleLink>
  </p>
);
