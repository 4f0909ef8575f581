import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    verifyYourPhoneNumber: 'Verify your phone number',
    securityCodeWasSentToNumber: 'We sent a code to {PHONE_NUMBER}.',
    attemptsLeftToRequestNewCode: 'Codes that you can still ask for: {ATTEMPTS_NUMBER}',
    maximumAttemptsNumberReached: 'You can’t ask for another code now. Try again later.',
    maxVerificationAttemptsReached: 'You have tried too often. Start again later.',
    resendingNewCodeWillBeAvailableIn: 'No code yet? You can ask for a new one in {SECONDS} s.',
    needNewCode: 'No code yet?',
    resendCode: 'Send a new one',
    changePhone: 'Use another number',
    enterSecurityCode: 'Code from our text message',
    digitNumber: 'digit {CODE_DIGIT_NUMBER}',
    verifyingCode: 'Verifying',
    verifyingSecurityCodeEntered: 'We are checking your code.',
    phoneNumberSuccessfullyVerified: 'Your phone number is verified.',
  },
  actions: { verify: 'Verify' },
});
