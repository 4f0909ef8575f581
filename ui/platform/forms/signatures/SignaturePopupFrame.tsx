/*
 * Draws the shell that signature popups share. The body shows one of three things: a spinner while
 * the signing method loads, a notice with a retry button if that failed, or the owner's children
 * followed by the message. A progress dialog accompanies the loading. The frame does no signing
 * itself, and passes every click on to its owner's callbacks.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useEffect } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { HtmlContent } from '../../components/display/HtmlContent';
import { Spinner } from '../../components/display/Spinner';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { Modal } from '../../components/modals/Modal';
import type { PopupBodyMethods } from '../../components/popups/PopupBody';
import { POPUP_WIDTH, PopupWrapper } from '../../components/popups/PopupWrapper';
import { classNames } from '../../core/dom/domUtils';
import { explainFailure } from '../../core/http/explainFailure';
import { SIGNATURE_POPUP_DEFAULTS } from './signaturePopupParts';
import { E_SIGN_PROGRESS_BAR } from './useSigning';
import './SignaturePopup.css';
import './texts';

/** The texts that each signature popup takes from the component that opens it. */
export interface SignaturePopupTexts {
  title?: string;
  /** What the user agrees to by signing, as HTML. */
  message?: string;
  /** Whether the message was written in the text editor, and needs the editor's styles. */
  isTextEditor?: boolean;
  confirmBtnLabel?: string;
  cancelBtnLabel?: string;
  /**
   * Swaps the emphasis of the two buttons, so exactly one of them is primary.
   */
  isCancelButtonPrimary?: boolean;
}

interface SignaturePopupFrameProps extends SignaturePopupTexts {
  /** Whether the user's signing method is still loading. */
  isLoading: boolean;
  /** The error with which loading the signing method has failed. */
  failure?: unknown;
  /**
   * Has to start the loading again. The button for it appears only in the failure notice.
   */
  onRetry: () => void;
  /**
   * The button is neither hidden nor disabled while loading or after a failure, so the owner must
   * check that it is ready to sign.
   */
  onAccept: () => void;
  onCancel: () => void;
  trackingIds?: { CANCEL: string; ACCEPT: string };
  bodyRef?: Ref<PopupBodyMethods>;
  /**
   * Rendered only after loading has succeeded. A retry unmounts them, so input that should survive
   * belongs in the owner's state, as in `ElectronicSignaturePopup`.
   */
  children?: ReactNode;
}

/** The title, message and buttons of a signature popup. */
export function SignaturePopupFrame({
  title,
  message,
  isTextEditor = false,
  confirmBtnLabel = SIGNATURE_POPUP_DEFAULTS.confirmBtnLabel,
  cancelBtnLabel = SIGNATURE_POPUP_DEFAULTS.cancelBtnLabel,
  isCancelButtonPrimary = false,
  isLoading,
  failure,
  onRetry,
  onAccept,
  onCancel,
  trackingIds,
  bodyRef,
  children,
}: SignaturePopupFrameProps) {
  useEffect(() => {
    if (!isLoading) return undefined;
    const titleOfWait = localize('core.retrievingSignatureSettings');
    // What `Modal.progress` returns becomes the effect's cleanup, which React runs when
    // `isLoading` changes or the popup unmounts.
    return Modal.progress({ id: E_SIGN_PROGRESS_BAR, title: titleOfWait });
  }, [isLoading]);
  const retry = <StyledButton label={localize('actions.tryAgain')} onClick={onRetry} />;
  // `failure` is compared with `undefined`, so an error value of `null` or an empty string still
  // counts as a failure. During a retry `isLoading` hides the notice, even if the old failure is
  // still passed in.
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={onCancel}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body ref={bodyRef}>
        {isLoading && <Spinner />}
        {failure !== undefined && !isLoading && (
          <FailureNotice title={localize('core.retrievingSignatureSettingsError')} buttons={retry}>
            {explainFailure(failure).join(' ')}
          </FailureNotice>
        )}
        {!isLoading && failure === undefined && (
          <>
            {children}
            <HtmlContent
              containerTag="div"
              className={classNames(
                'c-signature-message u-regular-font u-white-space-pre-wrap',
                isTextEditor && 'c-text-editor',
              )}
              content={message}
            />
          </>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={cancelBtnLabel}
          primary={isCancelButtonPrimary}
          trackingId={trackingIds?.CANCEL}
          onClick={onCancel}
        />
        <StyledButton
          label={confirmBtnLabel}
          primary={!isCancelButtonPrimary}
          trackingId={trackingIds?.ACCEPT}
          onClick={onAccept}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
