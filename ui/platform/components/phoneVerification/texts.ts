/*
 * Supplies the English wording of the phone verification components, which import this module and
 * look the texts up by keys such as core.resendCode. A name in braces has to match the parameter
 * passed to localize: {SECONDS}, for instance, is filled by the resend countdown.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    verifyYourPhoneNumber: 'Verify your phone number',
    securityCodeWasSentToNumber: 'We sent a code to {PHONE_NUMBER}.',
    attemptsLeftToRequestNewCode: 'Codes you can still request: {ATTEMPTS_NUMBER}',
    maximumAttemptsNumberReached: 'You can’t request another code now. Try again later.',
    maxVerificationAttemptsReached: 'Too many attempts. Start again later.',
    resendingNewCodeWillBeAvailableIn: 'No code yet? Request a new one in {SECONDS} s.',
    needNewCode: 'No code yet?',
    resendCode: 'Send new code',
    changePhone: 'Use another number',
    enterSecurityCode: 'Code from our text message',
    digitNumber: 'digit {CODE_DIGIT_NUMBER}',
    verifyingCode: 'Verifying',
    verifyingSecurityCodeEntered: 'We are checking your code.',
    phoneNumberSuccessfullyVerified: 'Your phone number is verified.',
  },
  actions: { verify: 'Verify' },
});
