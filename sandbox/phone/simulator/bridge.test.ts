/*
 * Checks the simulated shell in a real browser, by calling the bridge and pressing the buttons of
 * the dialogs that it opens. The tests share one bridge, which works because its functions read
 * the settings when they are called. Each test therefore sets the phone up with changeSettings
 * first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createBridge } from './bridge';
import { changeSettings, getSettings } from './settings';
import { store } from './store';

const shell = createBridge();

beforeEach(() => {
  sessionStorage.clear();
  localStorage.clear();
});

afterEach(() => {
  vi.useRealTimers();
});

const press = (name: string) => page.getByRole('button', { name }).click();

test('the store keeps texts apart from what the page itself keeps', async () => {
  localStorage.setItem('userConfig', 'of the page');
  await shell.secureStore.set('userConfig', '{}');
  expect(await shell.secureStore.get('userConfig')).toBe('{}');
  // Clearing the phone's store must leave the page's own entry of the same name alone.
  store.clear();
  await expect(shell.secureStore.get('userConfig')).rejects.toContain('userConfig');
  expect(localStorage.getItem('userConfig')).toBe('of the page');
});

test('an alert settles when it is dismissed, and the next one waits for that', async () => {
  // Neither alert is awaited here, as it settles only once its button is pressed.
  const first = shell.alert({ title: 'First', message: 'One', buttonLabel: 'OK' });
  const second = shell.alert({ title: 'Second', message: 'Two', buttonLabel: 'Close' });
  await expect.element(page.getByRole('dialog', { name: 'First' })).toBeVisible();
  await expect.element(page.getByRole('dialog', { name: 'Second' })).not.toBeInTheDocument();
  await press('OK');
  await first;
  await press('Close');
  await second;
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('a secret is released to the enrolled user only', async () => {
  const { biometrics } = shell;
  await biometrics.save('7', 'secret', true);
  // Starts the check, presses the button and only then waits. The catch turns a rejection into a
  // result, so that secrets and errors can be compared alike.
  const verify = async (button: string) => {
    const verified = biometrics.verify('7', 'Log in', 'Use a password').catch((error) => error);
    await press(button);
    return verified;
  };
  expect(await verify('Look at the phone')).toBe('secret');
  expect(await verify('Cancel')).toBe('Cancelled');
  expect(await verify('Use a password')).toMatchObject({ code: -3 });

  // A fingerprint sensor also changes the label of the dialog's main button.
  changeSettings({ biometrics: 'fingerprint', biometricsOutcome: 'changed' });
  expect(await verify('Touch the sensor')).toBe('KeyPermanentlyInvalidatedException');
  expect(await biometrics.has('7')).toBe(false);
});

test('a link waits for its listener and reaches it once', () => {
  const link = { event: 'navigate-deep-link', url: '/ta/in-app/acme/home' } as const;
  changeSettings({ link });
  const signIn = vi.fn();
  const navigate = vi.fn();
  shell.links.subscribe('oauth-deep-link', signIn);
  shell.links.subscribe('navigate-deep-link', navigate);
  // An unrelated change makes the listeners look again, but the link was removed when it was
  // delivered, so the count stays at one.
  changeSettings({ isConnected: false });
  expect(navigate).toHaveBeenCalledExactlyOnceWith(link);
  // Setting an equal link again counts as a new event, which brings the total to two.
  changeSettings({ link });
  expect(navigate).toHaveBeenCalledTimes(2);
  expect(signIn).not.toHaveBeenCalled();
});

test('a refused permission is asked for again on Android only', async () => {
  const refuse = async () => {
    const answer = shell.permissions.request('location');
    await press('Don’t allow');
    return answer;
  };
  const permissions = { ...getSettings().permissions, location: 'notRequested' } as const;
  changeSettings({ permissions, platform: 'ios' });
  expect(await refuse()).toBe('deniedAlways');
  // No button is pressed here: if a dialog did open, this would wait until the test timed out.
  expect(await shell.permissions.request('location')).toBe('deniedAlways');

  changeSettings({ permissions, platform: 'android' });
  // Android goes from "notRequested" to "deniedOnce" and, after a second refusal, to
  // "deniedAlways".
  expect(await refuse()).toBe('deniedOnce');
  expect(await refuse()).toBe('deniedAlways');
});

test.each([
  ['a fix', {}, { coords: expect.objectContaining({ accuracy: 12 }) }],
  ['a time-out', { position: null }, { code: 3 }],
  [
    'a refusal',
    { permissions: { ...getSettings().permissions, location: 'deniedAlways' as const } },
    { code: 1 },
  ],
])('asking for the position brings %s', async (_name, settings, answer) => {
  // Must come before the request, whose interval and time-out would otherwise run on the real
  // clock.
  vi.useFakeTimers();
  changeSettings(settings);
  const found = new Promise((resolve) => {
    shell.geolocation.getCurrentPosition(resolve, resolve, { timeout: 2000 });
  });
  // Passes both the first reading at 500 ms and the time-out at 2000 ms. Without a position, the
  // readings report nothing, so the time-out settles the promise.
  vi.advanceTimersByTime(5000);
  expect(await found).toMatchObject(answer);
  // A settled request must leave neither its interval nor its time-out behind.
  expect(vi.getTimerCount()).toBe(0);
});
