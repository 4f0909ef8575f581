/*
 * Leads the user through signing in stages: a popup with the terms, a progress dialog while the
 * session is prepared, and a wide popup with the embedded document. `isPreparing` and `session`
 * decide which stage is rendered. Confirming the terms runs `prepareSession`, which asks the
 * caller for leave, requests an envelope and reduces it to the fields that `DocuSignUI` needs.
 * Cancelling, failing and finishing all end in `onCancel`, so the parent has to remove the popup
 * there.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Modal } from '../../components/modals/Modal';
import { POPUP_WIDTH, PopupWrapper } from '../../components/popups/PopupWrapper';
import { explainFailure } from '../../core/http/explainFailure';
import { DocuSignService } from './DocuSignService';
import { DocuSignUI, type SigningSession, type SigningStatus } from './DocuSignUI';
import type { DocuSignSessionEndType } from './openOutsideSigning';
import {
  AcknowledgmentCheckbox,
  addCheckboxError,
  PopupMessageBlock,
  SIGNATURE_POPUP_DEFAULTS,
  type SignatureError,
} from './signaturePopupParts';
import './SignaturePopup.css';
import './texts';

/**
 * Answers for `onSigningSessionStart`. Only `ERROR` is tested, so a callback that returns nothing
 * lets the signing go on.
 */
export const SIGNING_SESSION_START_RESULT = { SUCCESS: 'success', ERROR: 'error' } as const;

/**
 * Opening and closing the progress dialog must use the same id.
 */
const PROGRESS_ID = 'DOCUSIGN_PROGRESS_BAR';

/** The texts and callbacks of the component that lets the user sign with the external service. */
export interface DocusignConfig {
  signingTitle?: string;
  preparingLabel?: string;
  acknowledgment?: string;
  consent?: string;
  /** Called before the document is prepared. Returning "error" cancels the signing. */
  onSigningSessionStart?: (isStarted: true) => unknown;
  /**
   * Called once the envelope exists, before the document is shown. The argument is undefined if
   * the envelope has no linked object.
   */
  onEnvelopeCreated?: (isLocked?: boolean) => void;
  /**
   * Awaited before `onCancel` is called. After a session timeout only `onCancel` is called.
   */
  onSigningSessionEnd?: (status: SigningStatus, type: DocuSignSessionEndType) => unknown;
}

interface DocusignSignaturePopupProps extends DocusignConfig {
  objectId?: string | number;
  params?: unknown;
  signatureContext?: string;
  title?: string;
  confirmBtnLabel?: string;
  /** Called when the user cancels, and whenever the signing has ended. */
  onCancel: () => void;
}

/** Lets the user sign a document with the external service, after accepting the terms. */
export function DocusignSignaturePopup(props: DocusignSignaturePopupProps) {
  const { title, signingTitle, onSigningSessionEnd, onCancel } = props;
  // Stays undefined until preparation succeeds. It is not reset here, so the signing view remains
  // until the parent removes the popup.
  const [session, setSession] = useState<SigningSession>();
  const [isPreparing, setIsPreparing] = useState(false);

  const handleConfirm = async () => {
    // An empty label also falls back to the default text, because of `||`.
    const content = props.preparingLabel || localize('core.prepareDocusign');
    Modal.progress({ id: PROGRESS_ID, title: localize('core.preparingSession'), content });
    setIsPreparing(true);
    try {
      const prepared = await prepareSession(props);
      // No session without an exception means that the caller has cancelled, so the popup closes
      // without an error message.
      if (prepared) setSession(prepared);
      else onCancel();
    } catch (failure) {
      // `explainFailure` gives a list of reasons, of which only the first is shown.
      const [reason] = explainFailure(failure, localize('core.docusignErrors.envelope'));
      Modal.error({ content: reason });
      onCancel();
    } finally {
      // Runs after success, cancellation and failure alike. Otherwise the progress dialog would
      // stay open and the component would keep rendering nothing.
      Modal.close(PROGRESS_ID);
      setIsPreparing(false);
    }
  };

  // Must come before the test of `session`, which is still undefined during preparation. Taking
  // the terms popup away also keeps the user from confirming twice.
  if (isPreparing) return null;
  if (!session) return <TermsPopup {...props} onConfirm={handleConfirm} />;
  return (
    <PopupWrapper width={POPUP_WIDTH.XWIDE} isMaxHeight onClose={onCancel}>
      <PopupWrapper.Header title={signingTitle || title} />
      <PopupWrapper.Body>
        <DocuSignUI {...session} onDocusignSessionEnd={onSigningSessionEnd} onClose={onCancel} />
      </PopupWrapper.Body>
    </PopupWrapper>
  );
}

/** Returns `undefined` if `onSigningSessionStart` cancels the signing. */
async function prepareSession({
  objectId,
  signatureContext,
  params,
  onSigningSessionStart,
  onEnvelopeCreated,
}: DocusignSignaturePopupProps): Promise<SigningSession | undefined> {
  // Comes before the request, so a cancelled signing creates no envelope. If the callback rejects,
  // `handleConfirm` shows the failure.
  const start = await onSigningSessionStart?.(true);
  if (start === SIGNING_SESSION_START_RESULT.ERROR) return undefined;
  const envelope = await DocuSignService.createDocuSignEnvelope({
    objectId,
    signatureContext,
    params,
  });
  onEnvelopeCreated?.(envelope.linked_object?.is_locked);
  return {
    docUrl: envelope._links.embed_signing,
    scriptUrl: `${envelope._links.js_bundle}/bundle.js`,
    integrationKey: envelope.integration_key,
    envelopeId: envelope.id,
    recipientId: envelope.recipient.id,
  };
}

function TermsPopup({
  title,
  acknowledgment,
  consent,
  confirmBtnLabel,
  onCancel,
  onConfirm,
}: DocusignSignaturePopupProps & { onConfirm: () => void }) {
  // The confirm button works only through this flag: unticked, it shows an error instead of
  // calling `onConfirm`.
  const [isChecked, setIsChecked] = useState(false);
  const [errors, setErrors] = useState<readonly SignatureError[]>([]);
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={onCancel}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <PopupMessageBlock isDisplayErrors errors={errors} infoMessage={acknowledgment} />
        <AcknowledgmentCheckbox
          checkboxMessage={consent || localize('core.docusignConsent')}
          isChecked={isChecked}
          onCheckbox={(checked) => {
            setIsChecked(checked);
            // Ticking the box clears the error. Unticking it shows none until the user confirms
            // again.
            if (checked) setErrors([]);
          }}
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={SIGNATURE_POPUP_DEFAULTS.cancelBtnLabel}
          trackingId="17438876-6f53-46b5-bcb9-a6077a5c1a8f"
          onClick={onCancel}
        />
        <StyledButton
          primary
          label={confirmBtnLabel || SIGNATURE_POPUP_DEFAULTS.confirmBtnLabel}
          trackingId="5b5b0e78-db8e-40c7-bdab-3834daa02694"
          onClick={() => (isChecked ? onConfirm() : setErrors(addCheckboxError([])))}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
