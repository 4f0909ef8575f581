/*
 * Checks the order of recently used cost centers, as listeners and later readers get it.
 */
import { expect, test, vi } from 'vitest';
import { CostCenterMru } from './CostCenterMru';

test('what was chosen comes first, by its id or its record', async () => {
  const provider = new CostCenterMru([1, 2, 3].map((object_id) => ({ object_id })));
  const listener = vi.fn();
  provider.onConstCenterMruUpdated(listener);
  provider.addMruValue('3');
  provider.addMruValue({ object_id: 2 });
  provider.addMruValue(4);
  provider.offConstCenterMruUpdated(listener);
  provider.addMruValue(1);

  // The unknown 4 causes no call, and the 1 comes after the listener has left, so only getMru
  // shows it.
  const lists = [...listener.mock.calls.flat(), await provider.getMru()];
  const ids = lists.map((list: { object_id: number }[]) => list.map(({ object_id }) => object_id));
  expect(ids).toEqual([
    [3, 1, 2],
    [2, 3, 1],
    [1, 2, 3],
  ]);
});
