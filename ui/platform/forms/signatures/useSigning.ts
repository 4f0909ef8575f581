import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { Modal } from '../../components/modals/Modal';
import type { PopupBodyMethods } from '../../components/popups/PopupBody';
import { explainFailure } from '../../core/http/explainFailure';
import { SignatureService, type SigningAnswer } from './SignatureService';
import type { SignatureError } from './signaturePopupParts';
import './texts';

/** The id of the progress dialog that covers a signature popup while it loads or signs. */
export const E_SIGN_PROGRESS_BAR = 'E_SIGN_PROGRESS_BAR';

/**
 * Sends a signature, passes the result to `successClb` and closes the popup. If the service or this callback
 * refuses the signature, the popup stays open and shows the errors.
 */
export function useSigning({
  successClb,
  close,
}: {
  successClb: (answer: SigningAnswer) => unknown;
  close?: () => void;
}) {
  const [errors, setErrors] = useState<readonly SignatureError[]>([]);
  const [isDisplayErrors, setIsDisplayErrors] = useState(false);
  const body = useRef<PopupBodyMethods>(null);

  const sign = async (signing: Parameters<typeof SignatureService.getSignature>[0]) => {
    setErrors([]);
    Modal.progress({ id: E_SIGN_PROGRESS_BAR, title: localize('core.validatingSignature') });
    try {
      await successClb(await SignatureService.getSignature(signing));
    } catch (failure) {
      setErrors(toErrors(failure));
      setIsDisplayErrors(true);
      body.current?.scrollToTop();
      return;
    } finally {
      Modal.close(E_SIGN_PROGRESS_BAR);
    }
    close?.();
  };
  return { errors, setErrors, isDisplayErrors, setIsDisplayErrors, body, sign };
}

const toErrors = (failure: unknown): SignatureError[] =>
  explainFailure(failure).map((template, index) => ({ key: String(index), template }));
