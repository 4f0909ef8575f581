/*
 * Follows one device from before its shell starts until it loses the network.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SHELL_READY_EVENT, type ShellBridge } from '../shell/ShellBridge';
import { DeviceConnectionStatusClass } from './DeviceConnectionStatus';

afterEach(() => {
  window.shellBridge = undefined;
});

test('the status is unknown until the shell has started, then follows the network', async () => {
  let isConnected = true;
  const device = new DeviceConnectionStatusClass();
  const handleChange = vi.fn();
  device.statusChange(handleChange);
  device.statusChange(handleChange);
  device.start();
  // Nothing listens yet, since the listeners are added once the shell is ready.
  window.dispatchEvent(new Event('online'));
  expect(await device.retrieveStatus()).toBe('unknown');

  const network = { isConnected: () => isConnected };
  window.shellBridge = { network } as Partial<ShellBridge> as ShellBridge;
  document.dispatchEvent(new Event(SHELL_READY_EVENT));
  await vi.waitFor(() => expect(device.currentStatus).toBe('online'));
  // The network is still there, so the status equals the stored one and no callback runs. The
  // first status was also set without a callback.
  window.dispatchEvent(new Event('online'));
  expect(handleChange).not.toHaveBeenCalled();

  isConnected = false;
  window.dispatchEvent(new Event('offline'));
  // Changes nothing any more. The two expected calls come from the first event, as the same
  // callback was registered twice.
  window.dispatchEvent(new Event('offline'));
  expect(handleChange.mock.calls).toEqual([
    ['offline', 'online'],
    ['offline', 'online'],
  ]);
  expect(await device.retrieveStatus()).toBe('offline');
});
