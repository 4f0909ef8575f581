/*
 * Tests the biometric services, the error checks and the detection of face phones against a fake
 * shell and a fake service. The set-up is kept in the device's storage and the user is shared by
 * all tests, so both are reset after each one. Tests that change the platform or the shell do so
 * before the calls that depend on it.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../http/fakeService';
import type { Biometrics } from '../../shell/ShellBridge';
import { StorageService } from '../../storage/StorageService';
import { fakeShell, pretendDevice } from '../fakeShell';
import { BiometricErrors } from './BiometricErrors';
import { BiometricSettingsService } from './BiometricSettingsService';
import { BiometricSignatureConfigService } from './BiometricSignatureConfigService';
import {
  BiometricsService,
  BiometricsServiceClass,
  CONFIGURATION_UPDATE,
} from './BiometricsService';
import { isFaceIdDevice, readBiometryType } from './biometricUtils';

beforeEach(() => {
  User.set({ account_id: 7 });
  vi.spyOn(console, 'warn').mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  User.set({ account_id: null });
});

const fakePlugin = (plugin: Partial<Biometrics>) => ({ biometrics: plugin as Biometrics });
const TOO_OLD = { ErrorCode: 'invalid_app_version' };

// Each row gives the shell version, the plugin's answer and the expected outcome. Fingerprints are
// accepted from 1.57 on, while a face is still refused in 1.58 and accepted in 1.60. The plugin's
// own error must come through unchanged.
test.each([
  ['1.56', async () => 'touch', TOO_OLD],
  ['1.57', async () => 'touch', 'touch'],
  ['1.58', async () => 'face', TOO_OLD],
  ['1.60', async () => 'face', 'face'],
  ['1.60', () => Promise.reject({ code: -7 }), { code: -7 }],
])('shell %s, case %#', async (version, getType, outcome) => {
  const plugin = { getType: vi.fn<Biometrics['getType']>(getType) };
  fakeShell('android', fakePlugin(plugin), version);
  const method = BiometricsService.getSupportedBiometryMethod();
  // Turns a rejection into a value, so that one comparison serves both the rows that succeed and
  // those that fail.
  expect(await method.catch((failure) => failure)).toEqual(outcome);
  // Shell 1.56 is refused before the plugin is asked. In 1.58 the plugin must be asked first,
  // since the refusal depends on its answer being 'face'.
  expect(plugin.getType).toHaveBeenCalledTimes(version === '1.56' ? 0 : 1);
});

test('changed fingerprints turn biometrics off and keep the rest of the set-up', async () => {
  // A separate instance keeps this test's subscriber away from the shared service.
  const service = new BiometricsServiceClass();
  const handleUpdate = vi.fn();
  service.subscribe(CONFIGURATION_UPDATE, handleUpdate);
  await service.setStoredConfiguration({ id: 3, enabled: true, supportedTypes: ['SIGNATURE'] });
  const verify = vi.fn().mockRejectedValueOnce('Cancelled');
  fakeShell('android', fakePlugin({ verify }));
  await expect(service.verifyToken('7', 'Log in')).rejects.toBe('Cancelled');
  // Cancelling the prompt must not disable anything. The account was not part of what was stored:
  // it comes from the user, whose number 7 is kept as the text '7'.
  expect(await service.getStoredConfiguration()).toMatchObject({ enabled: true, accountId: '7' });

  verify.mockRejectedValueOnce('KeyPermanentlyInvalidatedException');
  await expect(service.verifyToken('7', 'Log in')).rejects.toContain('Invalidated');
  const disabled = { id: 3, enabled: false, disabledByTechIssues: true, accountId: '7' };
  // The error still reaches the caller, but by then subscribers have been told and the stored
  // record has changed. Its id has to survive.
  expect(handleUpdate).toHaveBeenLastCalledWith(expect.objectContaining(disabled));
  expect(await service.getStoredConfiguration()).toMatchObject(disabled);

  await service.removeStoredConfiguration();
  // Removal is announced without an argument, which is how subscribers can tell it from a changed
  // record.
  expect(handleUpdate).toHaveBeenLastCalledWith();
  expect(await service.getStoredConfiguration()).toBeUndefined();
});

test('a stored secret comes back only to a finger or a face', async () => {
  const save = vi.fn(async () => {});
  fakeShell('android', fakePlugin({ save }));
  await BiometricsService.saveToken('7', 'secret');
  // Without the last argument, the phone would give it to anybody who holds it.
  expect(save).toHaveBeenCalledExactlyOnceWith('7', 'secret', true);
});

test('every shape of an error is understood, each on its platform', () => {
  // Runs every check on one failure and returns the names of those that match, in the order in
  // which `BiometricErrors` declares them. An unexpected extra match therefore fails the test too.
  const classify = (failure: unknown) =>
    Object.entries(BiometricErrors)
      .filter(([, isSo]) => isSo(failure))
      .map(([name]) => name);
  pretendDevice({ droid: true, ios: false });
  const missing = ['isNoFingerprintsEnrolled'];
  expect(classify('Touch ID not available')).toEqual(missing);
  // The same code must be recognised as text inside JSON and, in the next line, as a number in a
  // record.
  expect(classify('{"ErrorCode":"-7"}')).toEqual(missing);
  expect(classify({ code: -7 })).toEqual(missing);
  expect(classify('Cancelled')).toEqual(['isVerificationCancelled']);
  // Code -2 means a cancelled prompt on iOS only, so on Android nothing may match.
  expect(classify({ code: -2 })).toEqual([]);
  expect(classify({ code: -5 })).toEqual(['isSecretKeyMissing']);
  expect(classify(TOO_OLD)).toEqual(['isIncompatibleAppVersionError']);
  // Values without a readable code must match nothing, and no check may throw on them.
  expect([undefined, null, 7, '', 'x'].flatMap(classify)).toEqual([]);

  pretendDevice({ droid: false, ios: true, iphoneModelMajorVersion: 15 });
  expect(classify({ ErrorCode: '-2' })).toEqual(['isVerificationCancelled']);
  // On a face phone, -7 matches two checks, because the one for faces builds on the one for
  // fingerprints.
  expect(classify({ code: -7 })).toEqual([...missing, 'isNoFaceIdEnrolled']);
  expect(classify({ code: -8 })).toEqual(['isFaceIdLocked', 'isLockedWithErrorAttemtsExceeded']);
});

test("a phone's own word counts more than its model", async () => {
  // The first answer is 'touch' and later ones are empty. Before any answer the model decides, and
  // model 14 counts as a face phone; once 'touch' has been read, that answer wins.
  const getType = vi.fn().mockResolvedValueOnce('touch').mockResolvedValue('');
  fakeShell('ios', fakePlugin({ getType }));
  pretendDevice({ model: 'iphone14,6', iphoneModelMajorVersion: 14 });
  expect(isFaceIdDevice()).toBe(true);
  await readBiometryType();
  expect(isFaceIdDevice()).toBe(false);
  await readBiometryType();
});

test('the service’s record of the phone comes with its answer, or is what was asked for', async () => {
  const record = { id: 3, enabled: true, supported_types: ['SIGNATURE'] };
  const stored = { id: 3, enabled: true, supportedTypes: ['SIGNATURE'] };
  fakeService(() => Response.json(record, { status: 201 }));
  const create = () => BiometricSettingsService.createConfiguration({ isEnabled: true });
  expect(await create()).toEqual(stored);
  // With no body in the answer, an update can fall back on the id and state it was given. Creating
  // has no id to fall back on, so the same answer must make it reject.
  fakeService(() => new Response(null, { status: 204 }));
  const change = { id: 3, isEnabled: false };
  expect(await BiometricSettingsService.updateConfiguration(change)).toMatchObject({
    id: 3,
    enabled: false,
  });
  await expect(create()).rejects.toThrow();
});

test.each([
  ['offered', ['biometrics'], ['SIGNATURE'], true],
  ['not for signing', ['biometrics'], ['AUTHENTICATION'], false],
  ['not in the profile', ['personal'], ['SIGNATURE'], false],
  ['not answered', undefined, ['SIGNATURE'], false],
])('signing with biometrics: %s', async (_name, widgets, types, enabled) => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The stored record is enabled in every row, so a disabled result can come only from the profile
  // or the settings.
  await StorageService.setAsync('biometrics_configuration', { id: 3, enabled: true });
  fakeService(({ url }) => {
    // This path has to be tested first, because the answers below serve any other address,
    // including the profile's.
    if (url.includes('/ui/my-profile/widgets/biometrics/settings')) return Response.json(types);
    // The profile can't be loaded, though the user is signed in.
    if (!widgets) return Response.json({}, { status: 401 });
    return Response.json({ widgets: widgets.map((widget_id) => ({ widget_id })) });
  });
  const config = await BiometricSignatureConfigService.getBiometricSignatureConfig();
  expect(config.enabled).toBe(enabled);
});
