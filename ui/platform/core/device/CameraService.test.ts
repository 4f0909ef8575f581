/*
 * Checks the camera service against a fake phone shell: how permission states and the user's
 * answers become one result, and how a photo becomes a file. Each test installs its own shell
 * before it calls the service.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { ShellPermissions } from '../shell/ShellBridge';
import { CameraService } from './CameraService';
import { fakeShell } from './fakeShell';

afterEach(() => {
  vi.restoreAllMocks();
});

// The answer "unasked" means that the user must not be asked; `undefined` makes the request fail,
// which the service logs and reports as `undefined`.
test.each([
  ['granted', 'unasked', 'GRANTED'],
  ['notRequested', 'granted', 'GRANTED'],
  ['deniedOnce', 'deniedOnce', 'DENIED_ONCE'],
  ['notRequested', 'deniedAlways', 'DENIED_ALWAYS'],
  ['deniedAlways', 'unasked', 'DENIED_ALWAYS'],
  ['notRequested', undefined, undefined],
])('a permission that is %s and answered with %s is %s', async (status, answer, permission) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const request = vi.fn(() => (answer ? Promise.resolve(answer) : Promise.reject('broken')));
  const permissions = { getStatus: async () => status, request };
  fakeShell('android', { permissions: permissions as unknown as ShellPermissions });
  expect(await CameraService.getPermissions()).toBe(permission);
  expect(request).toHaveBeenCalledTimes(answer === 'unasked' ? 0 : 1);
});

test('a photo becomes a file that is named after its time', async () => {
  // The "é" is the single byte E9 here; decoding the photo as UTF-8 text would spoil such bytes.
  const takePicture = vi.fn(async () => `data:image/jpeg;base64,${btoa('\xFF\xD8é')}`);
  fakeShell('ios', { camera: { takePicture, cleanUp: async () => 'OK' } });
  const file = await CameraService.getPicture();
  expect(file.name).toBe(`${file.lastModified}.jpg`);
  expect(Date.now() - file.lastModified).toBeLessThan(1000);
  expect([...new Uint8Array(await file.arrayBuffer())]).toEqual([0xff, 0xd8, 0xe9]);

  // The shell's error code must arrive unwrapped, since callers compare it with `CAMERA_ERRORS`.
  takePicture.mockRejectedValue(20);
  await expect(CameraService.getPicture()).rejects.toBe(20);
});
