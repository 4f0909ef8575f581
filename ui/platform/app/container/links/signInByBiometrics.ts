/*
 * Turns a fingerprint or face check into parameters for a sign-in address. The stored setup is
 * read first, and the user is asked only if it allows authentication. Failures in either step are
 * logged and give an empty text, so the caller needs no error handling.
 */
import { localize } from '@tovu/i18n';
import { BiometricErrors } from '../../../core/device/biometrics/BiometricErrors';
import { BIOMETRIC_TYPES } from '../../../core/device/biometrics/BiometricsConfiguration';
import { BiometricsService } from '../../../core/device/biometrics/BiometricsService';
import { NativeAlertService } from '../../../core/device/NativeAlertService';
import type { UserConfig } from '../../../core/user/UserConfig';

/** Asks for a fingerprint or face, and returns parameters that sign the user in, or an empty text. */
export async function signInByBiometrics(userConfig: UserConfig) {
  if (!(await areBiometricsOn())) return '';
  try {
    // Without `await`, a rejected check would bypass the `catch` below and reach the caller.
    return await askForBiometricToken(userConfig);
  } catch (failure) {
    console.error('Touch id verification failed', failure);
    if (BiometricErrors.isFingerprintInvalidated(failure)) await explainInvalidation();
    return '';
  }
}

async function areBiometricsOn() {
  try {
    const setUp = await BiometricsService.getStoredConfiguration();
    return setUp?.enabled && setUp.supportedTypes?.includes(BIOMETRIC_TYPES.AUTHENTICATION);
  } catch (error) {
    console.error('Accessing fingerprint config failed', error);
    return false;
  }
}

async function askForBiometricToken({ user }: UserConfig) {
  const method = await BiometricsService.getSupportedBiometryMethod();
  const isFace = BiometricsService.isFaceIdType(method);
  // The token is looked up under a key made from the user's id.
  const token = await BiometricsService.verifyToken(
    BiometricsService.getMemoryKey(user?.userId ?? ''),
    localize(isFace ? 'offline.faceIdLogin' : 'offline.touchIdLogin'),
  );
  // Starts with `&`, so it has to follow another parameter.
  return `&TouchIdToken=${token}&BiometryType=${isFace ? 'face' : 'touch'}`;
}

/**
 * If the alert itself fails, that is only logged, and the sign-in still gets its empty text.
 */
function explainInvalidation() {
  return NativeAlertService.showAlert({
    title: localize('offline.loginFailed'),
    message: localize('offline.fingerprintsInvalidated'),
    buttonLabel: localize('offline.ok'),
  }).catch(console.error);
}
