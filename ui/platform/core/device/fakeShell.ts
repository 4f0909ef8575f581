import { onTestFinished } from 'vitest';
import { Device, type DeviceClass } from '../shell/Device';
import type { ShellBridge } from '../shell/ShellBridge';

const ANDROID = { hybrid: true, mobile: true, desktop: false, droid: true, ios: false };
const IPHONE = { ...ANDROID, droid: false, ios: true };

/** For tests: simulates the phone app with the given native functions until the test ends. */
export function fakeShell(
  platform: 'android' | 'ios',
  parts: Partial<ShellBridge> = {},
  version = '1.110',
) {
  const [appMajorVer, appMinorVer] = version.split('.').map(Number);
  const phone = platform === 'android' ? ANDROID : IPHONE;
  pretendDevice({ ...phone, appMajorVer, appMinorVer, appPatchVer: Number.NaN });
  const device = { platform: '', version: '', model: '', uuid: 'device-1' };
  window.shellBridge = { device, ...parts } as ShellBridge;
  onTestFinished(() => {
    window.shellBridge = undefined;
  });
}

/** For tests: changes the flags of the device that the page runs on until the test ends. */
export function pretendDevice(flags: Partial<DeviceClass>) {
  const original = { ...Device };
  Object.assign(Device, flags);
  onTestFinished(() => {
    Object.assign(Device, original);
  });
}

/** For tests, which run in a frame: the page is the whole window, as in an app, until the test ends. */
export function leaveFrame() {
  const own = Object.getOwnPropertyDescriptor(window, 'parent');
  Object.defineProperty(window, 'parent', { configurable: true, value: window });
  onTestFinished(() => {
    if (own) Object.defineProperty(window, 'parent', own);
  });
}
