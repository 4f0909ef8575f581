/*
 * Shows the phone verification popup in two ways: working against the service, and frozen in
 * single states. The working example requests a code, opens the popup once that has succeeded, and
 * lets the popup call the same two requests for resending and checking. The frozen ones render
 * just the view with fixed values and callbacks that do nothing, so typing or clicking there
 * changes nothing.
 */
import { useState } from 'react';
import { BaseService } from '../../core/http/BaseService';
import type { RawServerError } from '../../core/http/serverMessages';
import { StyledButton } from '../buttons/StyledButton';
import { DefaultOn } from '../density/Density';
import { ViewPopupService } from '../popups/ViewPopupService';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import {
  PhoneNumberVerificationPopup,
  type VerificationResult,
} from './PhoneNumberVerificationPopup';
import {
  PhoneNumberVerificationPopupView,
  type PhoneNumberVerificationState,
} from './PhoneNumberVerificationPopupView';

const service = new BaseService({ isReturnErrors: true });
const PHONE = '+31 20 555 0142';

/**
 * Turns a rejected request into an Error, since the popup shows the message of what it catches. If
 * the list of errors is empty, the message is empty too, and the popup falls back to its general
 * text.
 */
async function verify(code: number) {
  try {
    // The await matters: without it, a rejection would bypass the catch below.
    return await service.post<VerificationResult>('/ui/my-profile/phone/verification', { code });
  } catch (failure) {
    throw new Error((failure as RawServerError).errors[0]?.message);
  }
}

/** Shows the code on the page, since there is no phone that could receive it. */
export function WithTheService() {
  const [code, setCode] = useState('');
  const send = async () => {
    const sent = await service.post<{ code: string }>('/ui/my-profile/phone/code', {
      phone: PHONE,
    });
    setCode(sent.code);
  };
  // The popup expects that the first code is already on its way, so a failed request keeps it from
  // opening.
  const open = async () => {
    await send();
    ViewPopupService.showPopup({
      componentElement: (
        <PhoneNumberVerificationPopup
          phoneNumber={PHONE}
          timeSecLimit={5}
          onSendCode={send}
          onVerify={verify}
        />
      ),
    });
  };
  return (
    <div style={{ display: 'flex', gap: 16, alignItems: 'center' }}>
      <StyledButton label="Verify a phone number" onClick={open} />
      {code && <output>The phone got {code}.</output>}
    </div>
  );
}

const ignore = () => {};

/** The look of a popup's frame. */
const FRAME = {
  width: 400,
  maxWidth: '100%',
  borderRadius: 'var(--radius-dialog)',
  background: 'var(--color-surface)',
  color: 'var(--color-ink)',
  boxShadow: 'var(--shadow-menu)',
};

/**
 * The given state is spread last, so it overrides the defaults: AnotherCodeSent replaces the 5
 * requests left with 4.
 */
const State = (state: Partial<PhoneNumberVerificationState> & { onChangePhone?: () => void }) => (
  <LightBackgroundThemingComp>
    <DefaultOn>
      <div style={FRAME}>
        <PhoneNumberVerificationPopupView
          codeDigits={[]}
          sendAttemptsLeft={5}
          isDisplaySuccessMessage={false}
          infoMessage=""
          errors={[]}
          errorMessage=""
          isDisplayErrors={false}
          phoneNumber={PHONE}
          onCodeChange={ignore}
          onFormChange={ignore}
          onDismissSuccessMessage={ignore}
          onResendCode={ignore}
          onVerify={ignore}
          onClose={ignore}
          {...state}
        />
      </div>
    </DefaultOn>
  </LightBackgroundThemingComp>
);

/**
 * Three of six digits are filled, so the code can't be verified yet.
 */
export const HalfTyped = () => <State codeDigits={[0, 4, 8]} onChangePhone={ignore} />;
export const AnotherCodeSent = () => <State sendAttemptsLeft={4} isDisplaySuccessMessage />;
export const WrongCode = () => (
  <State errorMessage="This isn’t the latest code we sent." isDisplayErrors />
);
/**
 * Running out of requests doesn't block checking, so this complete code can still be verified.
 */
export const NoMoreCodes = () => <State codeDigits={[0, 4, 8, 2, 1, 3]} sendAttemptsLeft={0} />;
/**
 * Here infoMessage disables verifying and hides the resend timer, although five requests are left.
 */
export const NoMoreChecks = () => (
  <State codeDigits={[0, 4, 8, 2, 1, 3]} infoMessage="Too many attempts. Start again later." />
);
