import { User } from '@tovu/runtime';
import { BiometricSignatureConfigService } from '../../core/device/biometrics/BiometricSignatureConfigService';
import { BiometricsService } from '../../core/device/biometrics/BiometricsService';
import type { SignatureConfig } from './SignatureConfigTransformer';
import { SignatureService } from './SignatureService';
import { BIOMETRIC_KIND, type BiometricKind } from './signatureConstants';

/** The method by which documents are signed with an external service. */
export const OUTSIDE_METHOD = 'DOCUSIGN';

export interface SigningMethod {
  config: SignatureConfig;
  /** Set if the user can also sign with biometrics on this phone. */
  biometricKind?: BiometricKind;
}

/** Loads how the signed-in user can sign. */
export async function loadSigningMethod(
  signatureContext?: string,
  signableObjectId?: string | number,
): Promise<SigningMethod> {
  const config = await SignatureService.getSignatureConfig({ signatureContext, signableObjectId });
  if (config.type === OUTSIDE_METHOD) return { config };
  return { config, biometricKind: await findBiometricKind() };
}

/** Returns `undefined` unless the user has enabled biometric signing on this phone. */
async function findBiometricKind() {
  try {
    await BiometricsService.getSupportedBiometryMethod();
    const { enabled, accountId } =
      await BiometricSignatureConfigService.getBiometricSignatureConfig();
    if (!enabled || accountId !== String(User.account_id)) return undefined;
    return BiometricsService.isFaceIdSupported() ? BIOMETRIC_KIND.FACE_ID : BIOMETRIC_KIND.TOUCH_ID;
  } catch (failure) {
    console.warn('Signing with biometrics is not available', failure);
    return undefined;
  }
}
