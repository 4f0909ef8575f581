import type {
  NfcTagEvent,
  PushMessage,
  ShellPermission,
} from '../../../ui/platform/core/shell/ShellBridge';
import { reportPhoneChange } from './changes';

export type DeepLinkEvent = 'oauth-deep-link' | 'navigate-deep-link';

/** The state of the simulated phone. It lasts as long as the browser tab. */
export interface ShellSettings {
  /** These two take effect with the next page. */
  platform: 'android' | 'ios';
  language: string;
  isConnected: boolean;
  /** Without one the phone finds no position. */
  position: { latitude: number; longitude: number; accuracy: number } | null;
  /** The device's own location setting, which only Android lets an app ask for. */
  isLocationAccurate: boolean;
  permissions: Record<'location' | 'camera' | 'notifications', ShellPermission>;
  biometrics: 'fingerprint' | 'face' | 'none';
  /** What comes of a touch or a look; "changed" means that the enrolled ones were replaced. */
  biometricsOutcome: 'recognized' | 'refused' | 'changed';
  hasNfc: boolean;
  /** What the integrity check reports. */
  risk: string;
  /** What waits for the page to take it. */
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

/** The same object until something changes. */
export function getSettings(): ShellSettings {
  const text = sessionStorage.getItem(KEY) ?? '{}';
  if (text !== cached.text) cached = { text, settings: { ...DEFAULTS, ...JSON.parse(text) } };
  return cached.settings;
}

/** There is none either where the browser itself has lost it. */
export const hasNetwork = (): boolean =>
  getSettings().isConnected && Reflect.get(Navigator.prototype, 'onLine', navigator);

export function changeSettings(changes: Partial<ShellSettings>) {
  sessionStorage.setItem(KEY, JSON.stringify({ ...getSettings(), ...changes }));
  reportPhoneChange();
}
