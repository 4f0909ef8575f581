import type {
  NfcTagEvent,
  PushMessage,
  ShellPermission,
} from '../../../ui/platform/core/shell/ShellBridge';
import { reportPhoneChange } from './changes';

export type DeepLinkEvent = 'oauth-deep-link' | 'navigate-deep-link';

/** The state of the simulated phone. It lasts as long as the browser tab. */
export interface ShellSettings {
  /** `platform` and `language` take effect when the next page loads. */
  platform: 'android' | 'ios';
  language: string;
  isConnected: boolean;
  /** `null` if the phone can't determine its position. */
  position: { latitude: number; longitude: number; accuracy: number } | null;
  /** Whether precise location is on. Only Android lets an app ask the user to turn it on. */
  isLocationAccurate: boolean;
  permissions: Record<'location' | 'camera' | 'notifications', ShellPermission>;
  biometrics: 'fingerprint' | 'face' | 'none';
  /** The result of a fingerprint or face check. "changed" means that the user has enrolled new ones. */
  biometricsOutcome: 'recognized' | 'refused' | 'changed';
  hasNfc: boolean;
  /** The risk that the app finds on the phone, such as a rooted system, or an empty text. */
  risk: string;
  /** Events that wait until a page listens for them. */
  link?: { event: DeepLinkEvent; url: string };
  tag?: NfcTagEvent;
  message?: PushMessage;
}

const DEFAULTS: ShellSettings = {
  platform: 'ios',
  language: 'en-US',
  isConnected: true,
  position: { latitude: 52.37403, longitude: 4.88969, accuracy: 12 },
  isLocationAccurate: true,
  permissions: { location: 'granted', camera: 'granted', notifications: 'granted' },
  biometrics: 'face',
  biometricsOutcome: 'recognized',
  hasNfc: true,
  risk: '',
};

const KEY = 'sandbox:shell';
let cached = { text: '', settings: DEFAULTS };

/** Returns the same object until a setting changes. */
export function getSettings(): ShellSettings {
  const text = sessionStorage.getItem(KEY) ?? '{}';
  if (text !== cached.text) cached = { text, settings: { ...DEFAULTS, ...JSON.parse(text) } };
  return cached.settings;
}

/** Whether the phone has a network: both the simulator's switch and the browser itself must be online. */
export const hasNetwork = (): boolean =>
  getSettings().isConnected && Reflect.get(Navigator.prototype, 'onLine', navigator);

export function changeSettings(changes: Partial<ShellSettings>) {
  sessionStorage.setItem(KEY, JSON.stringify({ ...getSettings(), ...changes }));
  reportPhoneChange();
}
