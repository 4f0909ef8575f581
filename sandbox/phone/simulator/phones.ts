/*
 * Describes one simulated phone per platform: `simulateWebView` shows its user agent and platform
 * to the page, and `storeBiometrics` passes on its device's `uuid`.
 */
import type { ShellDevice } from '../../../ui/platform/core/shell/ShellBridge';

interface Phone {
  userAgent: string;
  /** The value of `navigator.platform` in the phone's web view. */
  platform: string;
  device: ShellDevice;
}

const APP = 'AppVersion/1.110.2 Brand/None';

/**
 * The keys are the values of the `platform` setting, which index this record directly.
 * `device.platform` is spelled differently: 'iOS' under `ios`.
 */
export const PHONES: Record<'android' | 'ios', Phone> = {
  android: {
    userAgent: `Mozilla/5.0 (Linux; Android 15; Fjord 7) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/138.0 Mobile Safari/537.36 Hybrid/Android ${APP}`,
    platform: 'Linux armv8l',
    device: { model: 'Fjord 7', platform: 'Android', version: '15', uuid: 'sandbox-android' },
  },
  ios: {
    userAgent: `Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148 Hybrid/iOS ${APP}`,
    platform: 'iPhone',
    device: { model: 'iPhone16,1', platform: 'iOS', version: '18.5', uuid: 'sandbox-ios' },
  },
};
