/*
 * Lets the user type a signature in a popup. The loaded configuration decides the name, label,
 * type and length of the field, while the typed text is kept in this component. Both the accept
 * button and submitting the form pass through `handleAccept` to `sign` from `useSigning`, whose
 * errors appear above the field. `SignaturePopupFrame` handles the display of loading and failure.
 */
import { useState } from 'react';
import { HtmlContent } from '../../components/display/HtmlContent';
import { TextInput } from '../../components/formControls/inputs/TextInput';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { useAsync } from '../../core/react/hooks/useAsync';
import { capitalize } from '../../core/text/stringUtils';
import { SignaturePopupFrame, type SignaturePopupTexts } from './SignaturePopupFrame';
import { SignatureService, type SigningAnswer } from './SignatureService';
import { PopupMessageBlock, SIGNATURE_POPUP_DEFAULTS } from './signaturePopupParts';
import { useSigning } from './useSigning';

interface ElectronicSignaturePopupProps extends SignaturePopupTexts, ShownInPopup {
  displayAcknowledgment?: boolean;
  acknowledgmentText?: string;
  signkey?: string;
  signatureType?: string;
  wfsId?: string | number;
  /** Called after signing. The popup waits for a returned promise, and stays open if it rejects. */
  successClb: (answer: SigningAnswer) => unknown;
  onCancel?: () => void;
}

/**
 * Defined outside the component, so `useAsync` receives the same function at each render. It
 * passes no arguments, so the configuration is that of the user's own account.
 */
const loadConfig = () => SignatureService.getSignatureConfig();

/** Asks for a typed signature, whatever the user's signing method. The service checks the signature. */
export function ElectronicSignaturePopup({
  displayAcknowledgment,
  acknowledgmentText,
  signkey: key,
  signatureType,
  wfsId: stepId,
  successClb,
  onCancel,
  close,
  ...texts
}: ElectronicSignaturePopupProps) {
  const { data: config, isLoading, error: failure, refresh } = useAsync(loadConfig);
  const [signature, setSignature] = useState('');
  const { errors, isDisplayErrors, body, sign } = useSigning({ successClb, close });
  const handleAccept = () => {
    // The frame shows its accept button even while loading or after a failure. Without a
    // configuration, pressing it does nothing.
    if (config) sign({ signature, key, signatureType, stepId });
  };
  // Shown above the field if `displayAcknowledgment` is set, and the signing instructions then
  // move below the field. Otherwise the instructions take the place above it.
  const acknowledgment = acknowledgmentText || SIGNATURE_POPUP_DEFAULTS.acknowledgmentText;
  return (
    <SignaturePopupFrame
      {...texts}
      isLoading={isLoading}
      failure={failure}
      onRetry={() => refresh().catch(() => {})}
      onAccept={handleAccept}
      onCancel={() => {
        // The popup closes first, so `onCancel` runs after the request to close it.
        close?.();
        onCancel?.();
      }}
      bodyRef={body}
    >
      <PopupMessageBlock
        errors={errors}
        isDisplayErrors={isDisplayErrors}
        infoMessage={displayAcknowledgment ? acknowledgment : config?.warnMsg}
      />
      <form
        onSubmit={(event) => {
          // Pressing Enter in the field submits the form, which would make the browser load a
          // page. Instead it acts like the accept button.
          event.preventDefault();
          handleAccept();
        }}
      >
        <TextInput
          id="signature"
          type={config?.fieldType ?? 'text'}
          name={config?.fieldName}
          label={capitalize(config?.fieldLabel)}
          maxlength={config?.maxLength}
          required
          error={errors.length > 0}
          value={signature}
          onChange={setSignature}
        />
      </form>
      {displayAcknowledgment && (
        <HtmlContent className="label fld-below" content={config?.warnMsg} />
      )}
    </SignaturePopupFrame>
  );
}
