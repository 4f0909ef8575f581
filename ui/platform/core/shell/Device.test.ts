/*
 * Checks what is read from the user agent, the platform, the address and the shell, and how a
 * device marks the page. The tests pass in their own user agent, so many clients can be tried in
 * one browser. A device leaves the page's classes alone until it is started, and the hooks clear
 * the classes, the bridge and the address, which all devices share.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { DeviceClass } from './Device';
import { readEnv } from './env';
import { SHELL_READY_EVENT, type ShellBridge, whenShellReady } from './ShellBridge';

const DESKTOP_MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/17.0 Safari/605.1.15';
const ANDROID_SHELL =
  'Mozilla/5.0 (Linux; Android 9.1; Nord 5) Chrome/126.0 Mobile Safari/537.36 Hybrid/Android AppVersion/1.105 Brand/None';
const IPHONE_SHELL =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) Mobile/15E148 Hybrid/iOS AppVersion/1.105.8 Brand/Halden_9';

const device = (userAgent: string, platform = '') => new DeviceClass({ userAgent, platform });

/**
 * Reads both elements, so that the tests don't depend on which of them carries a class.
 */
const pageClasses = () => [...document.documentElement.classList, ...document.body.classList];

beforeEach(() => {
  document.documentElement.className = '';
  document.body.className = '';
});

afterEach(() => {
  window.shellBridge = undefined;
  history.replaceState(null, '', location.pathname);
});

test('the user agent and the platform tell what the client runs in', () => {
  // Here ios is true for a Mac as well, whereas the start-up record in the last test says false.
  // It takes mobile or iphone to recognize a phone.
  expect(device(DESKTOP_MAC, 'MacIntel')).toMatchObject({
    ios: true,
    safari: true,
    mobile: false,
    web: true,
    desktop: true,
    hybrid: false,
    appMajorVer: 'n/a',
    droidVer: 'n/a',
    brand: undefined,
  });
  // The user agent contains the word Safari, as Chrome's does, yet safari has to be false. The
  // brand None counts as no brand.
  expect(device(ANDROID_SHELL, 'Linux armv8l')).toMatchObject({
    droid: true,
    droidVer: 9.1,
    droidLow: false,
    droidPhone: true,
    droidTab: false,
    ios: false,
    chrome: true,
    safari: false,
    mobile: true,
    hybrid: true,
    brand: undefined,
  });
  expect(device(IPHONE_SHELL, 'iPhone')).toMatchObject({
    iphone: true,
    ios: true,
    mobile: true,
    hybrid: true,
    brand: 'halden_9',
    appMajorVer: 1,
    appMinorVer: 105,
    appPatchVer: 8,
  });
});

// Parts are compared as numbers from the left. Against 1.105, the version 0.200 passes because 1
// is more than 0, whatever follows, and 1.104.99 passes because 105 is more than 104. The Android
// shell names no third part, so it fails 1.105.8, which the iPhone shell meets exactly. Without a
// shell even 0.0 fails.
test.each([
  [
    ANDROID_SHELL,
    { '1.105': true, '1.105.8': false, '1.104.99': true, '2.0': false, '0.200': true },
  ],
  [IPHONE_SHELL, { '1.105': true, '1.105.8': true, '1.105.9': false, '1.106': false }],
  [DESKTOP_MAC, { '0.0': false, '1.0': false }],
])('a shell is new enough from the given version on: %s', (userAgent, versions) => {
  const shell = device(userAgent);
  const found = Object.keys(versions).map((version) => [
    version,
    shell.hasCompatibleVersion(version),
  ]);
  expect(Object.fromEntries(found)).toEqual(versions);
});

// An empty value gives 0, while a missing parameter gives undefined. The parameter may also stand
// in the hash, behind a second question mark, and its name has to match as a whole. A percent sign
// without two hexadecimal digits can't be decoded, so that value comes back as it was.
test.each([
  ['?deviceType=', 0],
  ['?a=1#view?deviceType=tablet&b=2', 'tablet'],
  ['?deviceType=50%25%20off', '50% off'],
  ['?deviceType=100%&b=2', '100%'],
  ['?myDeviceType=phone', undefined],
])('reads a parameter from anywhere in the address: %s', (query, value) => {
  history.replaceState(null, '', query);
  expect(device('').findURLParam('deviceType')).toBe(value);
  expect(device('').isForceMobileView()).toBe(value === 'tablet');
});

test('the address can say that another app shows the page', () => {
  expect(device('').zynMobileApp).toBe(false);
  // Either sign is enough by itself: the word in the user agent, or the parameter in the address.
  expect(device('x isMobileApp').zynMobileApp).toBe(true);
  history.replaceState(null, '', '?isMobileApp=true');
  expect(device('').zynMobileApp).toBe(true);
});

test('starting marks the page, not making', () => {
  const made = device(IPHONE_SHELL, 'iPhone');
  expect(pageClasses()).toEqual([]);
  made.start();
  expect(pageClasses()).toEqual(expect.arrayContaining(['hybrid', 'brand', 'iphone', 'mobile']));
  expect(pageClasses()).toEqual(expect.arrayContaining(['landscape', 'angle-0']));
  expect(pageClasses()).not.toContain('web');
});

test('turning the phone changes the classes, another angle of the same side does not', () => {
  const size = { innerWidth: 390, innerHeight: 844, orientation: 0 };
  // Remembers the window's own properties, to put them back at the end. A browser may have no
  // orientation, and then there is nothing to restore but the replacement to delete.
  const own = Object.keys(size).map((key) => [key, Object.getOwnPropertyDescriptor(window, key)]);
  const readClasses = () =>
    [...document.body.classList].filter((name) => /^(angle|portrait|landscape)/.test(name));
  const turn = (innerWidth: number, innerHeight: number, orientation: number) => {
    Object.assign(size, { innerWidth, innerHeight, orientation });
    window.dispatchEvent(new Event('orientationchange'));
    return readClasses();
  };
  for (const key of Object.keys(size)) {
    // The getters read the size object, so a test can change what the window reports without any
    // event. They have to be configurable, or they couldn't be deleted later.
    Object.defineProperty(window, key, { configurable: true, get: () => Reflect.get(size, key) });
  }
  try {
    const phone = device(ANDROID_SHELL);
    phone.start();
    expect(turn(390, 844, 0)).toEqual(['portrait', 'angle-0']);
    expect(turn(844, 390, 90)).toEqual(['landscape', 'angle-90']);
    // Both sideways positions share one class, so turning from 90 to -90 changes nothing.
    expect(turn(844, 390, -90)).toEqual(['landscape', 'angle-90']);
    // The phone is turned back, but the window doesn't report its new size yet.
    turn(844, 390, 0);
    Object.assign(size, { innerWidth: 390, innerHeight: 844 });
    // The resize event that follows has to correct the classes and the width, which were taken
    // from the old size.
    window.dispatchEvent(new Event('resize'));
    expect(readClasses()).toEqual(['portrait', 'angle-0']);
    expect(phone.width).toBe(390);
  } finally {
    // Done even after a failure, since the window outlives the test and would keep reporting the
    // made-up size.
    for (const [key, descriptor] of own) {
      Reflect.deleteProperty(window, String(key));
      if (descriptor) Object.defineProperty(window, String(key), descriptor as PropertyDescriptor);
    }
  }
});

test("the shell's record arrives with its start-up event, early or late", async () => {
  const iphone = device(IPHONE_SHELL, 'iPhone');
  iphone.start();
  const waiting = whenShellReady();
  // The bridge isn't there yet, so this event must neither fill in the model nor settle the
  // waiting promise. The second event does both.
  document.dispatchEvent(new Event(SHELL_READY_EVENT));
  expect(iphone.model).toBeUndefined();

  const info = { model: 'iPhone15,3', platform: 'iOS', version: '17.5', uuid: '1' };
  const shell = { device: info } as ShellBridge;
  window.shellBridge = shell;
  document.dispatchEvent(new Event(SHELL_READY_EVENT));
  expect(await waiting).toBe(shell);
  // Asked only after the event, and still answered, although no further event comes.
  expect(await whenShellReady()).toBe(shell);
  // The model is put in lower case, and its numbers are split at the comma into 15 and 3.
  expect(iphone).toMatchObject({
    model: 'iphone15,3',
    deviceInfo: info,
    iphoneModelMajorVersion: 15,
    iphoneModelMinorVersion: 3,
  });
});

// The engine version depends on the shell's version: 1.105 gives 6 and 1.60 gives 5. Only the
// listed properties are compared, and for the Mac mobile is undefined, not false.
test.each([
  [ANDROID_SHELL, { platform: 'android', hybrid: true, droid: true, ios: false }],
  [IPHONE_SHELL, { platform: 'ios', hybrid: true, ios: true, engineVersion: 6 }],
  ['iPhone Hybrid/iOS AppVersion/1.60', { platform: 'ios', engineVersion: 5 }],
  [DESKTOP_MAC, { platform: 'browser', hybrid: false, ios: false, mobile: undefined }],
])('the start-up record of %s', (userAgent, record) => {
  expect(readEnv(userAgent)).toMatchObject(record);
});
