/*
 * Reads what the signed-in user may do with biometrics, and creates or updates the service's
 * record of this phone. Reading goes through the profile first and asks for the detailed settings
 * only if the profile lists biometrics. Both writing methods pass the answer through one function
 * that turns it into the form used on the device.
 */
import { BaseService } from '../../http/BaseService';
import type { RequestOptions } from '../../http/requestTypes';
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
const BODY_ALONE = { fullResponse: false };

/** Requests the company's biometric settings, and the service's record of this phone. */
class BiometricSettingsServiceClass extends BaseService {
  async getSettings(options?: RequestOptions) {
    const path = '/ui/my-profile/widgets/biometrics/settings';
    // An empty answer counts as no permitted types, so both flags become false.
    const types = await this.get<string[]>(path, undefined, undefined, options);
    return {
      authentication: types?.includes(BIOMETRIC_TYPES.AUTHENTICATION) ?? false,
      signature: types?.includes(BIOMETRIC_TYPES.SIGNATURE) ?? false,
    };
  }

  /** What the user may use biometrics for: nothing if the profile has no biometrics, or can't be loaded. */
  async getBiometricWidgetSettings() {
    // A failure of either request is logged and ends in the refusal below, so callers can't tell
    // it from a profile without biometrics.
    try {
      const options = { isBackground: true };
      const profile = await this.get<Profile>('/ui/my-profile', undefined, undefined, options);
      if (profile?.widgets?.some(({ widget_id }) => widget_id === 'biometrics')) {
        const { authentication, signature } = await this.getSettings(options);
        return { isAuthenticationAvailable: authentication, isSignatureAvailable: signature };
      }
    } catch (error) {
      console.error(error);
    }
    return { isAuthenticationAvailable: false, isSignatureAvailable: false };
  }

  async createConfiguration({ isEnabled, deviceId }: { isEnabled: boolean; deviceId?: string }) {
    const body = { enabled: isEnabled, device_id: deviceId };
    return toConfiguration(await this.post(CONFIGURATIONS, body, undefined, BODY_ALONE));
  }

  async updateConfiguration({ id, isEnabled }: { id: number | string; isEnabled: boolean }) {
    const path = `${CONFIGURATIONS}/${encodeURIComponent(id)}`;
    const change = { enabled: isEnabled };
    const answer = await this.put<ServerConfiguration | null>(path, change, undefined, BODY_ALONE);
    // The service may answer without a body. The id and the requested state then stand in for the
    // record, and `supportedTypes` is undefined.
    return toConfiguration(answer ?? { id, ...change });
  }
}

/**
 * Renames `supported_types` and passes the other fields on as they are. Creating a record needs an
 * answer, because only the service can tell the new id.
 */
function toConfiguration(answer: ServerConfiguration | null): BiometricsConfiguration {
  if (!answer) throw new Error('The service has not told its record of this phone.');
  const { supported_types, ...configuration } = answer;
  return { ...configuration, supportedTypes: supported_types };
}

export const BiometricSettingsService = new BiometricSettingsServiceClass();
