/*
 * Holds the fixed values that signing shares: contexts for the service, biometric kinds, tracking
 * ids and tables of message keys. The tables are looked up by biometric kind or field name, so
 * their keys have to stay equal to the values used elsewhere, such as `touchId` in
 * `BIOMETRIC_KIND`.
 */
import { createMessageTable } from '../../components/LibraryConstants';
import './texts';

/** What a signature is for. The service expects these values. */
export const SIGNATURE_CONTEXT = {
  CUSTOM_FORM_SIGN_HR_ACTION: 'CUSTOM_FORM_SIGN_HR_ACTION',
  CUSTOM_FORM_FIELD: 'CUSTOM_FORM_FIELD',
  BENEFIT_ENROLLMENT_SUBMIT: 'BENEFIT_ENROLLMENT_SUBMIT',
  BENEFIT_ENROLLMENT_MODIFY: 'BENEFIT_ENROLLMENT_MODIFY',
  FORM_W4_MASS_PROCESS: 'FORM_W4_MASS_PROCESS',
  FORM_W4_SUBMIT: 'FORM_W4_SUBMIT',
  FORM_TD1_MASS_PROCESS: 'FORM_TD1_MASS_PROCESS',
  FORM_TD1_SUBMIT: 'FORM_TD1_SUBMIT',
  FORM_I9_SUBMIT: 'FORM_I9_SUBMIT',
  MARKETPLACE_TC_ACCEPT: 'MARKETPLACE_TC_ACCEPT',
} as const;
/** What the phone can check instead of a typed signature. */
export const BIOMETRIC_KIND = { TOUCH_ID: 'touchId', FACE_ID: 'faceId' } as const;
/**
 * Becomes `'touchId' | 'faceId'`, taken from the values and not from the names `TOUCH_ID` and
 * `FACE_ID`. A kind can therefore index the tables below directly.
 */
export type BiometricKind = (typeof BIOMETRIC_KIND)[keyof typeof BIOMETRIC_KIND];

export const E_SIGNATURE_TRACKING_IDS = {
  CANCEL: '7c1f0d52-3b0e-4a57-9a3e-5d2f6c08b1a4',
  ACCEPT: 'e2a94b6d-18c5-4f7a-b0d3-96f1c7e45a20',
} as const;

export const BIOMETRIC_SIGN_PROMPTS = createMessageTable({
  touchId: 'core.touchIdSign',
  faceId: 'core.faceIdSign',
});

/**
 * `explainBiometricFailure` uses the entry as both title and text of its alert, and an empty
 * string if a kind has no entry here.
 */
export const BIOMETRIC_SIGN_LOCKED_TITLES = createMessageTable({
  touchId: 'core.touchIdSignLockedTitle',
  faceId: 'core.faceIdSignLockedTitle',
});

/** Labels of links to another signing method, by biometric kind or by the method's field name. */
export const SIGN_METHOD_SWITCH_LABELS = createMessageTable({
  touchId: 'core.touchIdForSign',
  faceId: 'core.faceIdForSign',
  bsn: 'core.bsnForSign',
  bsnLast4: 'core.bsnLast4ForSign',
  ssn: 'core.ssnForSign',
  ssnLast4: 'core.ssnLast4ForSign',
  sin: 'core.sinForSign',
  sinLast4: 'core.sinLast4ForSign',
  nin: 'core.ninForSign',
  ninLast4: 'core.ninLast4ForSign',
  primaryNationalId: 'core.primaryNationalIdForSign',
  primaryNationalIdLast4: 'core.primaryNationalIdLast4ForSign',
  password: 'core.passwordForSign',
  fullEmployeeName: 'core.nameEntryForSign',
  wetSignature: 'core.wetForSign',
});
