import { localize } from '@tovu/i18n';
import { type MouseEvent, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import type { FormControlHandle } from '../formControls/control/FormControl';
import { Modal } from '../modals/Modal';
import type { ShownInPopup } from '../popups/ViewPopupService';
import {
  PhoneNumberVerificationPopupView,
  type PhoneNumberVerificationState,
} from './PhoneNumberVerificationPopupView';
import '../messages/texts';
import './texts';

export const VERIFICATION_STATUS = {
  ERROR: 'ERROR',
  INFO: 'INFO',
  SUCCESS: 'SUCCESS',
  WARNING: 'WARN',
} as const;
export type VerificationStatus = (typeof VERIFICATION_STATUS)[keyof typeof VERIFICATION_STATUS];

export interface VerificationResult {
  status: VerificationStatus;
  /** The text that the user sees if checking the code that was sent to the phone ends with a warning. */
  message?: string;
}

interface PhoneNumberVerificationPopupProps extends ShownInPopup {
  phoneNumber?: string;
  /** Sends a new code to the phone. The first one has been sent before the popup opens. */
  onSendCode: () => Promise<unknown>;
  /** Checks the code that the user has typed. It is passed as a number, without its leading zeros. */
  onVerify: (code: number) => Promise<VerificationResult>;
  onChangePhone?: () => void;
  /** Called with the result of checking the typed code, or with the click that closed the popup. */
  onClose?: (outcome?: VerificationStatus | MouseEvent) => void;
  maxSendAttempts?: number;
  maxVerifyAttempts?: number;
  /** How long the user has to wait before requesting another code, in seconds. */
  timeSecLimit?: number;
  ref?: Ref<object>;
}

/** Asks for the code that was sent to a phone, to prove that the phone is the user's own. */
export function PhoneNumberVerificationPopup({
  phoneNumber,
  onSendCode,
  onVerify,
  onChangePhone,
  onClose,
  close,
  maxSendAttempts = 5,
  maxVerifyAttempts = 5,
  timeSecLimit,
  ref,
}: PhoneNumberVerificationPopupProps) {
  const [firstMaxSendAttempts] = useState(maxSendAttempts);
  if (maxSendAttempts !== firstMaxSendAttempts) {
    throw new Error('maxSendAttempts could not be changed');
  }
  const [state, setState] = useState<PhoneNumberVerificationState>({
    codeDigits: [],
    sendAttemptsLeft: maxSendAttempts,
    isDisplaySuccessMessage: false,
    infoMessage: '',
    errors: [],
    errorMessage: '',
    isDisplayErrors: false,
  });
  const [verifyAttemptsLeft, setVerifyAttemptsLeft] = useState(maxVerifyAttempts);
  const [{ isValid, isDirty }, setForm] = useState({ isValid: false, isDirty: false });
  const form = useRef<FormControlHandle>(null);
  const isLeaving = useRef(false);
  const change = (changes: Partial<PhoneNumberVerificationState>) =>
    setState((newest) => ({ ...newest, ...changes }));

  const askToLeave = () => LeaveGuard.leavePopup({ isDirty });
  useImperativeHandle(ref, () => ({
    componentClose: () => (isLeaving.current ? undefined : askToLeave()),
  }));
  // Calls the latest `onClose` and `close`, since these props may change while a code is checked.
  const leave = useEvent((outcome?: VerificationStatus | MouseEvent) => {
    isLeaving.current = true;
    onClose?.(outcome);
    close?.();
  });

  const sendCode = async () => {
    const { codeDigits } = state;
    try {
      await onSendCode();
    } catch (error) {
      console.error(error);
      return;
    }
    setState((newest) => ({
      ...newest,
      // Clears the old code, unless the user has typed the new one before the response arrived.
      codeDigits: newest.codeDigits === codeDigits ? [] : newest.codeDigits,
      sendAttemptsLeft: Math.max(0, newest.sendAttemptsLeft - 1),
      isDisplaySuccessMessage: true,
      isDisplayErrors: false,
      errorMessage: '',
    }));
  };

  const verify = async () => {
    if (!isValid) {
      change({ isDisplayErrors: true });
      return;
    }
    if (!verifyAttemptsLeft) {
      change({ infoMessage: localize('core.maxVerificationAttemptsReached') });
      return;
    }
    form.current?.markAsClean();
    setVerifyAttemptsLeft(verifyAttemptsLeft - 1);
    Modal.progress({
      title: localize('core.verifyingCode'),
      content: localize('core.verifyingSecurityCodeEntered'),
    });
    let result: VerificationResult;
    try {
      result = await onVerify(Number(state.codeDigits.join('')));
      // Without a status, it isn't proven that the user has typed the code that was sent to the phone.
      if (!result?.status) throw new Error(localize('core.unableToProcessRequest'));
    } catch (error) {
      Modal.close();
      const { message } = (error ?? {}) as Partial<Error>;
      change({
        codeDigits: [],
        isDisplayErrors: true,
        errorMessage: message || localize('core.unableToProcessRequest'),
        isDisplaySuccessMessage: false,
      });
      form.current?.focus();
      return;
    }
    const { status, message } = result;
    if (status === VERIFICATION_STATUS.WARNING) Modal.warning({ content: message });
    else if (status === VERIFICATION_STATUS.SUCCESS) {
      Modal.done({ content: localize('core.phoneNumberSuccessfullyVerified') });
    } else Modal.close();
    leave(status);
  };

  return (
    <PhoneNumberVerificationPopupView
      {...state}
      phoneNumber={phoneNumber}
      timeSecLimit={timeSecLimit}
      onChangePhone={onChangePhone}
      formRef={form}
      onCodeChange={(codeDigits) =>
        change({ codeDigits, isDisplayErrors: false, errorMessage: '' })
      }
      onFormChange={(valid, dirty, errors) => {
        setForm({ isValid: valid, isDirty: dirty });
        if (errors) change({ errors });
      }}
      onDismissSuccessMessage={() => change({ isDisplaySuccessMessage: false })}
      onResendCode={sendCode}
      onVerify={verify}
      // Closes the popup, unless the user decides to keep the unsaved entries.
      onClose={(event) =>
        askToLeave().then(
          () => leave(event),
          () => {},
        )
      }
    />
  );
}
PhoneNumberVerificationPopup.displayName = 'PhoneNumberVerificationPopup';
