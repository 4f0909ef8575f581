import { localize } from '@tovu/i18n';
import { BiometricErrors } from '../../../core/device/biometrics/BiometricErrors';
import { BIOMETRIC_TYPES } from '../../../core/device/biometrics/BiometricsConfiguration';
import { BiometricsService } from '../../../core/device/biometrics/BiometricsService';
import { NativeAlertService } from '../../../core/device/NativeAlertService';
import type { UserConfig } from '../../../core/user/UserConfig';
import { encodeShortName } from './companyAddresses';

/** The address of the company's home page, with what signs the user in there. Never rejects. */
export const HomeUrlBuilder = {
  async getHomeUrl(userConfig: UserConfig) {
    const { webUrl, company } = userConfig;
    const name = encodeShortName(company?.short_name);
    if (!name) return `${webUrl}/ta/Default.login?@rtm=1`;
    const parameters = await HomeUrlBuilder.getHomePageParameters(userConfig);
    return `${webUrl}/ta/${name}.home?@rtm=1${parameters}`;
  },

  /** Ticket, token and session id stand there as they are stored: the service doesn't decode them. */
  async getHomePageParameters(userConfig: UserConfig) {
    const signIn = await HomeUrlBuilder.getCompanyHomeUrlParams(userConfig);
    const sid = userConfig.session?.sid;
    if (!sid) return signIn;
    const isExternal = userConfig.is_mobile_authentication_external ?? false;
    return `${signIn}&sid=${sid}&is_mobile_authentication_external=${isExternal}`;
  },

  /** The ticket, else a token that a fingerprint or face releases, else nothing. */
  async getCompanyHomeUrlParams(userConfig: UserConfig) {
    if (userConfig.mobileToken) return `&MobileTicket=${userConfig.mobileToken}`;
    if (!(await areBiometricsOn())) return '';
    try {
      return await askForBiometricToken(userConfig);
    } catch (failure) {
      console.error('Touch id verification failed', failure);
      if (BiometricErrors.isFingerprintInvalidated(failure)) await explainInvalidation();
      return '';
    }
  },
};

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
  const token = await BiometricsService.verifyToken(
    BiometricsService.getMemoryKey(user?.userId ?? ''),
    localize(isFace ? 'offline.faceIdLogin' : 'offline.touchIdLogin'),
  );
  return `&TouchIdToken=${token}&BiometryType=${isFace ? 'face' : 'touch'}`;
}

function explainInvalidation() {
  return NativeAlertService.showAlert({
    title: localize('offline.loginFailed'),
    message: localize('offline.fingerprintsInvalidated'),
    buttonLabel: localize('offline.ok'),
  }).catch(console.error);
}
