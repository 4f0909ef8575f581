/*
 * Reads preferences that hold a boolean, a string or nothing, then switches the boolean one with a
 * faked reply from the service. The steps build on each other: the switch starts from the state
 * that the first reads confirm.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { AppShell } from './AppShell';
import { NewLookService } from './NewLookService';

afterEach(() => vi.restoreAllMocks());

const feature = Object.assign(document.createElement('div'), { id: '_feature' });
document.body.append(feature);

test('a screen is drawn anew in its other design', async () => {
  User.set({
    account_id: 7,
    preferences: [
      { name: 'NEW', value: true },
      { name: 'SIZE', value: 'L' },
    ],
  });
  // Destructured methods lose their `this`, so `call` passes it again. `look` is assigned below,
  // but before the first call.
  const readState = (name: string) => {
    const { getIsNewLookOn: isOn, getIsNewLookOff: isOff, getIsNewLookEnabled: isThere } = look;
    return [isOn, isOff, isThere].map((ask) => ask.call(look, { name }));
  };
  const look = new NewLookService();
  // 'L' is neither `true` nor `false`, so SIZE can't be switched, just like the absent NONE.
  expect(['NEW', 'SIZE', 'NONE'].map(readState)).toEqual([
    [true, false, true],
    [false, false, false],
    [false, false, false],
  ]);
  // Without a mock implementation, the spy still runs the real `reload`, which the switch depends
  // on.
  const reload = vi.spyOn(AppShell, 'reload');
  fakeService(() => Response.json({ isSaved: true }));
  expect(await look.toggleNewLook({ name: '' })).toBeUndefined();
  expect(reload).not.toHaveBeenCalled();
  expect(await look.toggleNewLook({ name: 'NEW' })).toEqual({ isSaved: true });
  expect(readState('NEW')).toEqual([false, true, true]);
  fakeService(() => Response.json({}, { status: 400 }));
  await expect(look.toggleNewLook({ name: 'NEW' })).rejects.toMatchObject({ status: 400 });
});
