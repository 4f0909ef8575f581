/*
 * Checks the pay period profile in two ways: the pill's words and reset for given parameters, and
 * the editor in a browser when loading fails at first. The pill tests call the row directly, while
 * the editor test replaces the service with a spy.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { PayPeriodsService } from '../../../../services/reports/PayPeriodsService';
import { loadEditors } from '../../editors/editorChunks';
import { editSample } from '../../editSample';
import type { PillSource } from '../../SelectorRow';
import { payPeriodsRows } from './payPeriodsRows';
import { samples } from './payPeriodsSamples';

// The editors are loaded in chunks, so this one must be there before a test renders the selector.
beforeEach(() => loadEditors('calendar'));
// Restores the real service method, so the spy doesn't reach other tests.
afterEach(() => vi.restoreAllMocks());

const options = samples.PayPeriodProfile?.options ?? {};
const { pill } = payPeriodsRows.PayPeriodProfile;

// The cases cover the user's own profile, a numeric id, an id that isn't offered, and the default
// with and without an own profile.
test.each([
  [{ PayPeriodProfileId: '-3' }, options, 'My profile'],
  [{ PayPeriodProfileId: 2 }, options, 'Monthly'],
  [{ PayPeriodProfileId: '99' }, options, undefined],
  [{ ShowDefault: '1' }, options, 'My profile'],
  [{ ShowDefault: 'true' }, { ...options, has_default: false }, 'Every two weeks'],
])('the pill of a profile with %o', (parameters: PillSource['parameters'], given, value) => {
  const source = { name: 'Profile', label: 'Profile', options: given, parameters };
  // `toEqual` ignores undefined properties, so the case "99" expects a label without a name.
  expect(pill.getWords(source)).toEqual({ label: 'Pay period profile', value });
  const reset = parameters.ShowDefault ? undefined : { PayPeriodProfileId: '' };
  expect(pill.getReset(source)).toEqual(reset);
});

test('profiles that didn’t load can be asked for again; without a choice, the first counts', async () => {
  // The rejection is used up by the first call; the retry gets the resolved list set below.
  const load = vi.spyOn(PayPeriodsService, 'getPayPeriods').mockRejectedValueOnce({});
  load.mockResolvedValue([
    { id: 8, name: 'Weekly', active: true, is_user_profile: false },
    { id: 7, name: 'Monthly', active: true, is_user_profile: true },
  ]);
  const { last } = await editSample(samples, 'PayPeriodProfile', {});
  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  const profile = page.getByRole('combobox', { name: 'Profile' });
  await expect.element(profile).toHaveDisplayValue('My profile: Monthly');
  // The user's own profile is stored as "-3" and not as its id 7. It is chosen first, although the
  // service lists Weekly before it.
  expect(last()).toMatchObject({ PayPeriodProfileId: '-3', hasErrors: false });
  await userEvent.selectOptions(profile, 'Weekly');
  expect(last()).toMatchObject({ PayPeriodProfileId: '8' });
});
