import { BiometricSettingsService } from './BiometricSettingsService';
import type { BiometricsConfiguration } from './BiometricsConfiguration';
import { BiometricsService } from './BiometricsService';

export const BiometricSignatureConfigService = {
  /** The phone's biometric set-up, disabled unless it may be used for signing. Never rejects. */
  async getBiometricSignatureConfig(): Promise<BiometricsConfiguration> {
    try {
      const settings = await BiometricSettingsService.getBiometricWidgetSettings();
      const stored =
        settings.isSignatureAvailable && (await BiometricsService.getStoredConfiguration());
      return stored || { enabled: false };
    } catch (error) {
      console.error(error);
      return { enabled: false };
    }
  },
};
