/*
 * Checks which plugin of a fake phone shell is told the prompt's language, for several platforms,
 * shell versions and user languages. Both fake plugins report to one mock, so its list of calls
 * shows the plugin, the language and that nothing else was set.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import type { Biometrics } from '../shell/ShellBridge';
import { fakeShell } from './fakeShell';
import { HybridLocaleService } from './HybridLocaleService';

afterEach(() => {
  vi.restoreAllMocks();
  User.set({ locale: { id: 'en-US' } });
});

// An empty list means that neither plugin may be called. 'fil-PH' is cut to 'fil', which then
// becomes 'tl'.
test.each([
  ['android', '1.92', 'de-DE', [['biometrics', 'de']]],
  ['android', '1.91', 'fil-PH', [['fingerprint', 'tl']]],
  ['android', '1.60', 'de-DE', []],
  ['ios', '1.110', 'de-DE', []],
] as const)('the prompt of %s %s for a user of %s', async (platform, version, id, expected) => {
  vi.spyOn(console, 'debug').mockReturnValue();
  User.set({ locale: { id } });
  const setLocale = vi.fn(async (_plugin: string, _language: string) => 'OK');
  const biometrics = { setLocale: (language: string) => setLocale('biometrics', language) };
  const fingerprint = { setLocale: (language: string) => setLocale('fingerprint', language) };
  fakeShell(platform, { biometrics: biometrics as Biometrics, fingerprint }, version);
  await HybridLocaleService.updateHybridLocale();
  expect(setLocale.mock.calls).toEqual(expected);
});
