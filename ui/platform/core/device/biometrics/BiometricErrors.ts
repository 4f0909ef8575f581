import { Device } from '../../shell/Device';
import { isFaceIdDevice, parseJsonSafe } from './biometricUtils';

/** An error of the phone shell's: a text, a record, or the record as JSON text. */
type Failure = unknown;

const UNAVAILABLE = 'touch id not available';

const isText = (failure: Failure, text: string) =>
  typeof failure === 'string' && failure.toLowerCase() === text.toLowerCase();

/** Whether an error has one of the codes: as a number in `code`, as text in `ErrorCode`, or in both. */
function hasCode(failure: Failure, ...codes: number[]) {
  const record = parseJsonSafe(failure);
  if (typeof record !== 'object' || !record) return false;
  const { code, ErrorCode } = record as { code?: number; ErrorCode?: string };
  return codes.some((expected) => code === expected || ErrorCode === String(expected));
}

/** Recognises the errors of the fingerprint and face prompts. */
export const BiometricErrors = {
  isAndroidBiometryNotAvailableError: (failure: Failure) =>
    typeof failure === 'string' && hasCode(failure, -6),
  isNoFingerprintsEnrolled: (failure: Failure) =>
    isText(failure, UNAVAILABLE) || hasCode(failure, -7),
  isNoFaceIdEnrolled: (failure: Failure) =>
    isFaceIdDevice() && BiometricErrors.isNoFingerprintsEnrolled(failure),
  isIncompatibleAppVersionError(failure: Failure) {
    const record = parseJsonSafe(failure) as { ErrorCode?: string } | null;
    return record?.ErrorCode === INVALID_APP_VERSION.ErrorCode;
  },
  isPermissionDenied: (failure: Failure) => hasCode(failure, -6),
  /** The user chose the fallback button of the fingerprint or face prompt. */
  isFallbackSelected: (failure: Failure) => hasCode(failure, -3),
  /** Other fingerprints were enrolled since the secret was stored, so the phone has deleted it. */
  isFingerprintInvalidated: (failure: Failure) =>
    isText(failure, 'KeyPermanentlyInvalidatedException'),
  isFaceIdLocked: (failure: Failure) => isFaceIdDevice() && hasCode(failure, -8),
  isVerificationCancelled: (failure: Failure) =>
    isText(failure, 'Cancelled') || (Device.ios && hasCode(failure, -2, -4)),
  isPasscodeMissing: (failure: Failure) => Device.ios && hasCode(failure, -5),
  isRetryLimitExceeded: (failure: Failure) => hasCode(failure, -1),
  isSecretKeyMissing: (failure: Failure) => Device.droid && hasCode(failure, -5),
  isLockedWithErrorAttemtsExceeded: (failure: Failure) => Device.ios && hasCode(failure, -8),
  isAndroidBiometricLocked: (failure: Failure) => Device.droid && hasCode(failure, -111),
  isAndroidBiometricLockedPermanent: (failure: Failure) => Device.droid && hasCode(failure, -112),
};

/** The client's own error when the installed phone shell is too old for biometrics. */
export const INVALID_APP_VERSION = { ErrorCode: 'invalid_app_version' };
