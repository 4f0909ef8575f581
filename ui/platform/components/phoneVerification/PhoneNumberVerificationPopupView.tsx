/*
 * Draws the dialog for typing the code that was sent to a phone, from values and callbacks that
 * the caller supplies. Typed digits leave through onCodeChange and come back as codeDigits, which
 * decide whether the code can be checked. A filled infoMessage blocks both checking and resending,
 * while sendAttemptsLeft at zero blocks just resending. The countdown before another request is
 * kept in ResendCodeTimer, so it starts over whenever that component is mounted again.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, type Ref, useEffect, useState } from 'react';
import { InlineButton } from '../buttons/InlineButton';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl, type FormControlHandle } from '../formControls/control/FormControl';
import type { FormError } from '../messages/FormError';
import { InlineMessages } from '../messages/InlineMessages';
import { PopupWrapper } from '../popups/PopupWrapper';
import type { CodeDigit } from './SingleCharInputComp';
import { SingleCharInputsGroupControl } from './SingleCharInputsGroupControl';
import { isFilled } from './SingleCharInputsGroupView';
import '../modals/texts';
import './PhoneNumberVerificationPopup.css';
import './texts';

/** The number of digits in a code that verifies a phone number. */
export const REQUIRED_LENGTH = 6;

export interface PhoneNumberVerificationState {
  /**
   * Can be shorter than the code or hold empty entries. PhoneNumberVerificationPopup compares this
   * array by reference to notice typing while a new code is being requested, so an edit has to
   * arrive as a new array.
   */
  codeDigits: readonly CodeDigit[];
  /** How many new verification codes the user can still request. */
  sendAttemptsLeft: number;
  /**
   * Governs both the message that a code was sent and the one with the requests left, so
   * dismissing either hides both.
   */
  isDisplaySuccessMessage: boolean;
  /** Set once the user has no attempts left to enter the right code. */
  infoMessage: string;
  errors: readonly FormError[];
  /** Why the last check of an entered verification code has failed. */
  errorMessage: string;
  /**
   * The popup switches this off when the code changes and on when a check fails, so errors don't
   * stay visible while the user corrects the code.
   */
  isDisplayErrors: boolean;
}

interface PhoneNumberVerificationPopupViewProps extends PhoneNumberVerificationState {
  phoneNumber?: string;
  timeSecLimit?: number;
  formRef?: Ref<FormControlHandle>;
  onCodeChange: (digits: readonly CodeDigit[]) => void;
  /**
   * Without the third argument, the popup keeps the errors it got before.
   */
  onFormChange: (valid: boolean, dirty: boolean, errors?: FormError[]) => void;
  onDismissSuccessMessage: () => void;
  onResendCode: () => void;
  onChangePhone?: () => void;
  onVerify: () => void;
  onClose: (event?: MouseEvent) => void;
}

/** Renders the popup for entering the code that was sent to a phone, without any state of its own. */
export function PhoneNumberVerificationPopupView({
  codeDigits,
  sendAttemptsLeft,
  isDisplaySuccessMessage,
  infoMessage,
  errors,
  errorMessage,
  isDisplayErrors,
  phoneNumber,
  timeSecLimit,
  formRef,
  onCodeChange,
  onFormChange,
  onDismissSuccessMessage,
  onResendCode,
  onChangePhone,
  onVerify,
  onClose,
}: PhoneNumberVerificationPopupViewProps) {
  // Counts digits instead of entries: ['', 4, 8, 2, 1, 3] has six entries but five digits, so it
  // isn't complete. A typed 0 counts as filled.
  const isComplete = codeDigits.filter(isFilled).length === REQUIRED_LENGTH;
  // Guards both the button and submitting the form. The popup sets infoMessage on the attempt
  // after the last permitted one and doesn't clear it, so from then on even a complete code can't
  // be checked.
  const canVerify = isComplete && !infoMessage;
  const { SuccessPersistent } = InlineMessages;
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.SMALL} onClose={onClose}>
      <PopupWrapper.Header title={localize('core.verifyYourPhoneNumber')} />
      <PopupWrapper.Body>
        <div className="c-phone-verification">
          <InlineMessages>
            {isDisplaySuccessMessage && (
              <SuccessPersistent key="sent" onDismiss={onDismissSuccessMessage}>
                {localize('core.securityCodeWasSentToNumber', { PHONE_NUMBER: phoneNumber })}
              </SuccessPersistent>
            )}
            {isDisplaySuccessMessage && (
              <SuccessPersistent key="left" onDismiss={onDismissSuccessMessage}>
                {localize('core.attemptsLeftToRequestNewCode', {
                  ATTEMPTS_NUMBER: sendAttemptsLeft,
                })}
              </SuccessPersistent>
            )}
            {isDisplayErrors && <InlineMessages.Validation errors={errors} />}
            {infoMessage && <InlineMessages.Info>{infoMessage}</InlineMessages.Info>}
            {errorMessage && <InlineMessages.Error>{errorMessage}</InlineMessages.Error>}
          </InlineMessages>
          <div className="mb-2">
            <FormControl
              ref={formRef}
              displayErrors={isDisplayErrors}
              onChange={onFormChange}
              onSubmit={canVerify ? onVerify : undefined}
            >
              <SingleCharInputsGroupControl
                name="securityCode"
                value={codeDigits}
                charInputsNumber={REQUIRED_LENGTH}
                isRequired
                isDisplayErrors={isDisplayErrors}
                onChange={onCodeChange}
              />
            </FormControl>
          </div>
          {sendAttemptsLeft > 0 && !infoMessage && (
            <ResendCodeTimer timeSecLimit={timeSecLimit} onResendButtonClick={onResendCode} />
          )}
          {onChangePhone && (
            <InlineButton onClick={onChangePhone}>{localize('core.changePhone')}</InlineButton>
          )}
          {sendAttemptsLeft === 0 && <p>{localize('core.maximumAttemptsNumberReached')}</p>}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.cancel')}
          ariaLabel={localize('actions.cancel')}
          onClick={onClose}
        />
        <StyledButton
          primary
          label={localize('actions.verify')}
          ariaLabel={localize('actions.verify')}
          disabled={!canVerify}
          onClick={onVerify}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
PhoneNumberVerificationPopupView.displayName = 'PhoneNumberVerificationPopupView';

interface ResendCodeTimerProps {
  timeSecLimit?: number;
  onResendButtonClick: () => void;
}

/** A button that requests another verification code. A countdown replaces it during the waiting time. */
function ResendCodeTimer({ timeSecLimit = 30, onResendButtonClick }: ResendCodeTimerProps) {
  const [start, setStart] = useState(Date.now);
  // In whole seconds. A limit of 0 shows the button at once, and a late tick may go below zero,
  // which ends the wait just the same.
  const [left, setLeft] = useState(timeSecLimit);
  const isWaiting = left > 0;

  // Depends on isWaiting rather than on the seconds left, so one interval serves a whole wait
  // instead of being replaced at each tick.
  useEffect(() => {
    if (!isWaiting) return undefined;
    // The remaining time is measured by the clock, since browsers slow down timers in the background.
    const count = () => setLeft(timeSecLimit - Math.round((Date.now() - start) / 1000));
    // With a limit of 30, a tick 12.4 s after the start gives 30 - 12 = 18. Because of the
    // rounding, a tick at 29.5 s already ends the wait.
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [isWaiting, start, timeSecLimit]);

  if (isWaiting) {
    return <p>{localize('core.resendingNewCodeWillBeAvailableIn', { SECONDS: left })}</p>;
  }
  // Both values have to be reset: with the old start, the next tick would find the limit used up
  // and end the new wait. The wait begins before the outcome of the request is known, so it also
  // runs after a failed one.
  const resend = () => {
    setStart(Date.now());
    setLeft(timeSecLimit);
    onResendButtonClick();
  };
  return (
    <p>
      {localize('core.needNewCode')}
      {'\u00a0'}
      <InlineButton onClick={resend}>{localize('core.resendCode')}</InlineButton>
    </p>
  );
}
ResendCodeTimer.displayName = 'ResendCodeTimer';
