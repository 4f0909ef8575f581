import { BaseService } from '../../http/BaseService';
import { BIOMETRIC_TYPES, type BiometricsConfiguration } from './BiometricsConfiguration';

interface ServerConfiguration {
  id: number | string;
  enabled: boolean;
  supported_types?: string[];
}

interface Profile {
  widgets?: { widget_id: string }[];
}

const CONFIGURATIONS = '/ui/biometrics/config';

/** What the company allows, and the service's record of this phone. */
class BiometricSettingsServiceClass extends BaseService {
  async getSettings() {
    const types = await this.get<string[]>('/ui/my-profile/widgets/biometrics/settings');
    return {
      authentication: types?.includes(BIOMETRIC_TYPES.AUTHENTICATION) ?? false,
      signature: types?.includes(BIOMETRIC_TYPES.SIGNATURE) ?? false,
    };
  }

  /** Nothing is available to users without the widget, nor after a failure. */
  async getBiometricWidgetSettings() {
    try {
      const options = { isReturnErrors: true };
      const profile = await this.get<Profile>('/ui/my-profile', undefined, undefined, options);
      if (profile?.widgets?.some(({ widget_id }) => widget_id === 'biometrics')) {
        const { authentication, signature } = await this.getSettings();
        return { isAuthenticationAvailable: authentication, isSignatureAvailable: signature };
      }
    } catch (error) {
      console.error(error);
    }
    return { isAuthenticationAvailable: false, isSignatureAvailable: false };
  }

  async createConfiguration({ isEnabled, deviceId }: { isEnabled: boolean; deviceId?: string }) {
    const body = { enabled: isEnabled, device_id: deviceId };
    return toConfiguration(await this.post<ServerConfiguration>(CONFIGURATIONS, body));
  }

  async updateConfiguration({ id, isEnabled }: { id: number | string; isEnabled: boolean }) {
    const path = `${CONFIGURATIONS}/${encodeURIComponent(id)}`;
    return toConfiguration(await this.put<ServerConfiguration>(path, { enabled: isEnabled }));
  }
}

function toConfiguration({
  supported_types,
  ...configuration
}: ServerConfiguration): BiometricsConfiguration {
  return { ...configuration, supportedTypes: supported_types };
}

export const BiometricSettingsService = new BiometricSettingsServiceClass();
