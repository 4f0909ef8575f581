/*
 * Turns a failed biometric check into the next step for the caller and, for the causes it knows,
 * tells the user the reason. The checks run from top to bottom and the first match decides both
 * the alert and the result. A failure that matches none of them is passed over without an alert.
 */
import { localize } from '@tovu/i18n';
import { Modal } from '../../components/modals/Modal';
import { BiometricErrors } from '../../core/device/biometrics/BiometricErrors';
import { BiometricsService } from '../../core/device/biometrics/BiometricsService';
import { NativeAlertService } from '../../core/device/NativeAlertService';
import { Device } from '../../core/shell/Device';
import { BIOMETRIC_SIGN_LOCKED_TITLES, type BiometricKind } from './signatureConstants';
import './texts';

/** After biometrics fail, the user can try again, or use another signing method now or always. */
type Outcome = 'again' | 'otherwise' | 'off';

/** Explains why biometrics have failed, unless the user has cancelled them. */
export function explainBiometricFailure(failure: unknown, kind: BiometricKind): Outcome {
  // A user who chose the fallback goes on to another method even if one of the alerts below is
  // shown first. The two `off` cases ignore this value.
  const outcome = BiometricErrors.isFallbackSelected(failure) ? 'otherwise' : 'again';
  if (BiometricErrors.isLockedWithErrorAttemtsExceeded(failure)) {
    const title = BIOMETRIC_SIGN_LOCKED_TITLES[kind] ?? '';
    showAlert(title, title);
    return outcome;
  }
  if (BiometricErrors.isRetryLimitExceeded(failure)) {
    showAlert(localize('core.retryLimitExceededTitle'), localize('core.retryLimitExceededMessage'));
    return outcome;
  }
  if (BiometricErrors.isFingerprintInvalidated(failure)) {
    showAlert(localize('core.signFailed'), localize('core.fingerprintsInvalidated'));
    return 'off';
  }
  if (BiometricErrors.isNoFaceIdEnrolled(failure)) {
    showAlert(localize('core.signFailed'), localize('core.faceIdNotActivated'));
    return outcome;
  }
  if (BiometricErrors.isNoFingerprintsEnrolled(failure)) {
    showAlert(localize('core.signFailed'), describeMissingFingerprints());
    return 'off';
  }
  return outcome;
}

function describeMissingFingerprints() {
  if (Device.droid) return `${localize('core.noFingerprints')}.`;
  return BiometricsService.isFaceIdSupported()
    ? localize('core.faceIdNotActivated')
    : localize('core.touchIdNotActivated');
}

/**
 * Callers don't wait for this, so the outcome is returned while the alert is still open. The
 * `catch` also keeps a failed native alert from becoming an unhandled rejection: the same text
 * appears in a modal instead.
 */
async function showAlert(title: string, message: string) {
  try {
    await NativeAlertService.showAlert({ title, message, buttonLabel: localize('actions.ok') });
  } catch {
    Modal.error({ title, content: message });
  }
}
