import { User } from '@tovu/runtime';
import { type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { FormControl } from '../../components/formControls/control/FormControl';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { BiometricsService } from '../../core/device/biometrics/BiometricsService';
import { useAsync } from '../../core/react/hooks/useAsync';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { type DocusignConfig, DocusignSignaturePopup } from './DocusignSignaturePopup';
import { explainBiometricFailure } from './explainBiometricFailure';
import { getInfoMessage } from './getInfoMessage';
import { BiometricEntry, SignatureEntry } from './SignatureEntry';
import { SignaturePopupFrame, type SignaturePopupTexts } from './SignaturePopupFrame';
import type { SigningAnswer } from './SignatureService';
import {
  BIOMETRIC_SIGN_PROMPTS,
  type BiometricKind,
  E_SIGNATURE_TRACKING_IDS,
} from './signatureConstants';
import {
  AcknowledgmentCheckbox,
  addCheckboxError,
  PopupMessageBlock,
  removeCheckboxError,
} from './signaturePopupParts';
import { loadSigningMethod, OUTSIDE_METHOD } from './signingMethod';
import { useSigning } from './useSigning';

export interface SignaturePopupProps extends SignaturePopupTexts, ShownInPopup {
  /** Whether the popup begins with what the user acknowledges by signing, and not with instructions. */
  displayAcknowledgment?: boolean;
  acknowledgmentText?: string;
  /** Returns the acknowledgment for a signature field with the given label. */
  onBuildAcknowledgmentText?: (fieldLabel?: string) => string;
  /** False hides the signing instructions in popups that begin with what the user acknowledges. */
  isDisplayWarningMessage?: boolean;
  /** The label of a checkbox that the user has to select before signing. */
  checkboxMessage?: string;
  signkey?: string;
  signatureType?: string;
  /** The id of the workflow's step that asks for the signature. */
  wfsId?: string | number;
  /** What the signature is for: one of `SIGNATURE_CONTEXT`. */
  signatureContext?: string;
  /** The id of what the user signs. */
  objectId?: string | number;
  /** Sent to the service when it creates a document for the external signing service. */
  params?: unknown;
  docusignConfig?: DocusignConfig;
  /** Called after signing. The popup waits for a returned promise, and stays open if it rejects. */
  successClb: (answer: SigningAnswer) => unknown;
  onCancel?: () => void;
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

/** Lets the user sign by typing, drawing or biometrics, or with an external signing service. */
export function BiometricElectronicSignaturePopup({ ref, ...props }: SignaturePopupProps) {
  const { checkboxMessage, signatureContext, objectId, close } = props;
  const load = useCallback(
    () => loadSigningMethod(signatureContext, objectId),
    [signatureContext, objectId],
  );
  const { data: method, isLoading, error: failure, refresh } = useAsync(load);
  const [signature, setSignature] = useState<string | null>('');
  const [isValid, setIsValid] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  /** Whether the user has chosen another method than biometrics, which are offered first. */
  const [isTyping, setIsTyping] = useState(false);
  const [isBiometricsOff, setIsBiometricsOff] = useState(false);
  const signing = useSigning(props);
  const { errors, setErrors, isDisplayErrors, setIsDisplayErrors } = signing;

  /** Whether the user has clicked the button to sign. From then on, the popup closes without a warning. */
  const hasAgreed = useRef(false);
  useImperativeHandle(ref, () => ({
    componentClose: () => LeaveGuard.leavePopup({ isDirty: hasAgreed.current ? false : undefined }),
  }));

  const kind = isBiometricsOff ? undefined : method?.biometricKind;
  const isBiometric = Boolean(kind) && !isTyping;

  const submit = (value: string | null) =>
    signing.sign({
      signature: value,
      isBiometric,
      signatureContext,
      signableObjectId: objectId,
      key: props.signkey,
      signatureType: props.signatureType,
      stepId: props.wfsId,
    });
  const signBiometrically = async (used: BiometricKind) => {
    let secret: string;
    try {
      const key = BiometricsService.getMemoryKey(User.account_id ?? '');
      secret = await BiometricsService.verifyToken(key, BIOMETRIC_SIGN_PROMPTS[used] ?? '');
    } catch (failure) {
      const outcome = explainBiometricFailure(failure, used);
      if (outcome !== 'again') setIsTyping(true);
      if (outcome === 'off') setIsBiometricsOff(true);
      return;
    }
    await submit(secret);
  };
  const handleAccept = () => {
    const isUnticked = checkboxMessage && !isChecked;
    if (isUnticked || (!isBiometric && !isValid)) {
      if (isUnticked) setErrors(addCheckboxError);
      setIsDisplayErrors(true);
      return;
    }
    setErrors([]);
    hasAgreed.current = true;
    if (kind && isBiometric) signBiometrically(kind);
    else submit(signature);
  };
  const handleCancel = () => {
    close?.();
    props.onCancel?.();
  };

  const { config } = method ?? {};
  const acknowledgment =
    config && props.onBuildAcknowledgmentText
      ? props.onBuildAcknowledgmentText(config.fieldLabel)
      : props.acknowledgmentText;
  if (config?.type === OUTSIDE_METHOD) {
    const { title, confirmBtnLabel, params, docusignConfig } = props;
    return (
      <DocusignSignaturePopup
        objectId={objectId}
        params={params}
        signatureContext={signatureContext}
        title={title}
        confirmBtnLabel={confirmBtnLabel}
        {...docusignConfig}
        acknowledgment={docusignConfig?.acknowledgment || props.acknowledgmentText}
        onCancel={handleCancel}
      />
    );
  }

  return (
    <SignaturePopupFrame
      {...props}
      isLoading={isLoading}
      failure={failure}
      onRetry={() => refresh().catch(() => {})}
      onAccept={handleAccept}
      onCancel={handleCancel}
      trackingIds={E_SIGNATURE_TRACKING_IDS}
      bodyRef={signing.body}
    >
      <PopupMessageBlock
        isDisplayErrors={isDisplayErrors}
        errors={errors}
        infoMessage={getInfoMessage({ ...props, config, acknowledgment, isBiometric })}
      />
      <FormControl
        className={isBiometric ? 'c-biometric-signature-form' : ''}
        displayErrors={isDisplayErrors}
        onSubmit={handleAccept}
        onChange={(valid, _dirty, found = []) => {
          setIsValid(valid);
          setErrors(found);
        }}
      >
        {config && isBiometric && (
          <BiometricEntry
            config={config}
            hasWarning={props.displayAcknowledgment}
            onSwitch={() => setIsTyping(true)}
          />
        )}
        {config && !isBiometric && (
          <SignatureEntry
            config={config}
            signature={signature}
            biometricKind={kind}
            hasInstruction={props.displayAcknowledgment && props.isDisplayWarningMessage !== false}
            onChange={setSignature}
            onSwitch={() => setIsTyping(false)}
          />
        )}
        <AcknowledgmentCheckbox
          checkboxMessage={checkboxMessage}
          isChecked={isChecked}
          onCheckbox={(checked) => {
            setIsChecked(checked);
            setErrors(removeCheckboxError);
          }}
        />
      </FormControl>
    </SignaturePopupFrame>
  );
}
