import { User } from '@tovu/runtime';
import { Observer } from '../../collections/Observer';
import { Device } from '../../shell/Device';
import { SHELL_VERSIONS } from '../../shell/ShellBridge';
import { StorageService } from '../../storage/StorageService';
import { DEVICE_KEYS } from '../../user/UserConfig';
import { BiometricErrors, INVALID_APP_VERSION } from './BiometricErrors';
import type { BiometricsConfiguration } from './BiometricsConfiguration';
import { BiometricsPlugin } from './BiometricsPlugin';
import { isFaceIdDevice, readBiometryType } from './biometricUtils';

/** An event with the phone's new biometric configuration, or without one after its removal. */
export const CONFIGURATION_UPDATE = 'CONFIGURATION_UPDATE';

const KEY = DEVICE_KEYS.BIOMETRICS_CONFIGURATION;

interface VerifyOptions {
  fallbackButtonLabel?: string;
}

/** Signing in and signing documents with a fingerprint or face. Rejects with the phone shell's errors. */
export class BiometricsServiceClass extends Observer {
  constructor() {
    super({ events: [CONFIGURATION_UPDATE] });
  }

  start() {
    readBiometryType();
  }

  /** Returns "face", or another text for a fingerprint sensor. */
  async getSupportedBiometryMethod() {
    const isFaceIdKnown = Device.hasCompatibleVersion(SHELL_VERSIONS.faceId);
    if (!Device.hasCompatibleVersion(SHELL_VERSIONS.biometrics)) throw INVALID_APP_VERSION;
    const type = await BiometricsPlugin.getBiometryType().catch((failure) => {
      const isTooOld = !isFaceIdKnown && BiometricErrors.isNoFaceIdEnrolled(failure);
      throw isTooOld ? INVALID_APP_VERSION : failure;
    });
    if (this.isFaceIdType(type) && !isFaceIdKnown) {
      const version = `${Device.appMajorVer}.${Device.appMinorVer}`;
      console.warn(`Face ID is not supported for the app version ${version}`);
      throw INVALID_APP_VERSION;
    }
    return type;
  }

  isFaceIdSupported() {
    return isFaceIdDevice();
  }

  isFaceIdType(type: string) {
    return type === 'face';
  }

  /** The key under which the phone stores a user's secret. */
  getMemoryKey(id: string | number) {
    return String(id);
  }

  hasToken(key: string) {
    return BiometricsPlugin.has(key);
  }

  saveToken(key: string, secret: string) {
    return BiometricsPlugin.save(key, secret, true);
  }

  deleteToken(key: string) {
    return BiometricsPlugin.delete(key);
  }

  getDeviceId() {
    return BiometricsPlugin.getDeviceId();
  }

  /** Asks for the fingerprint or face, and resolves with the secret stored under the key. */
  async verifyToken(key: string, message: string, options: VerifyOptions = {}) {
    try {
      return await BiometricsPlugin.verify(key, message, options.fallbackButtonLabel);
    } catch (failure) {
      if (BiometricErrors.isFingerprintInvalidated(failure)) await this.disable(options);
      throw failure;
    }
  }

  getStoredConfiguration() {
    return StorageService.getAsync<BiometricsConfiguration>(KEY);
  }

  async setStoredConfiguration(configuration: BiometricsConfiguration) {
    const accountId = String(User.account_id ?? User.userId);
    const stored = { ...configuration, accountId };
    await StorageService.setAsync(KEY, stored);
    this.publish(CONFIGURATION_UPDATE, stored);
  }

  async removeStoredConfiguration() {
    await StorageService.removeAsync(KEY);
    this.publish(CONFIGURATION_UPDATE);
  }

  /** Turns biometrics off, since the phone has deleted the secret that a fingerprint or face releases. */
  private async disable(options: VerifyOptions) {
    try {
      const stored = await this.getStoredConfiguration();
      const disabled = { enabled: false, disabledByTechIssues: true };
      await this.setStoredConfiguration({ ...stored, ...options, ...disabled });
    } catch (error) {
      console.error('The biometric set-up could not be turned off', error);
    }
  }
}

export const BiometricsService = new BiometricsServiceClass();
