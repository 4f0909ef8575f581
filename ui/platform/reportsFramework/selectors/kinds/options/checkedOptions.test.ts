/*
 * Checks how `settleItems` removes ticks from locked items, and that its result is stable.
 */
import { expect, test } from 'vitest';
import { settleItems } from './checkedOptions';

const a = { id: 'A' };
const b = { id: 'B' };
const c = { id: 'C' };

// Each row ends with the ids that stay ticked and those that are locked. In the chain, C locks B,
// B loses its tick, and so A is free again, though it was never ticked.
test.each([
  ['one that is on locks another', [a, { ...b, blockedBy: 'A' }], { A: '1', B: '1' }, 'A', 'B'],
  ['what lies above hears of it, too', [{ ...a, blockedBy: 'B' }, b], { A: '1', B: '1' }, 'B', 'A'],
  ['no value is off', [{ ...a, unblockedBy: 'B' }, b], { A: '1' }, '', 'A'],
  [
    'a lock goes with the tick that made it',
    [{ ...a, blockedBy: 'B' }, { ...b, blockedBy: 'C' }, c],
    { B: '1', C: '1' },
    'C',
    'B',
  ],
  [
    'of two that lock each other the lower stays',
    [
      { ...a, blockedBy: 'B' },
      { ...b, blockedBy: 'A' },
    ],
    { A: '1', B: '1' },
    'B',
    'A',
  ],
  [
    'ids that nothing has lock nothing',
    [{ ...a, blockedBy: 'X', unblockedBy: 'Y' }],
    { A: '1' },
    'A',
    '',
  ],
])('%s', (_, items, stored, ticked, locked) => {
  const { parameters, isLocked, hasLostTick } = settleItems(items, stored);
  const list = (ids: typeof items) => ids.map(({ id }) => id).join('');
  expect(list(items.filter(({ id }) => parameters[id] === '1'))).toBe(ticked);
  expect(list(items.filter(isLocked))).toBe(locked);
  // Ids have one letter, so the length of `ticked` is the number of ticks left.
  expect(hasLostTick).toBe(
    Object.values(stored).filter((value) => value === '1').length > ticked.length,
  );
  // Settling twice must change nothing, or the editor would keep reporting.
  expect(settleItems(items, parameters)).toMatchObject({ parameters, hasLostTick: false });
});
