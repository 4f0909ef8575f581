/*
 * Keeps a list of cost centers in memory, merges it with the service's list at each load and
 * passes it to listeners after each added value.
 */
import {
  type CostCenterMruProvider,
  type CostCenterOption,
  isSameId,
} from '../../../ui/platform/components/costCenters/costCenters';
import { Listeners } from '../../../ui/platform/core/collections/Listeners';
import type { CostCenter } from './costCenters';
import { readList } from './siteService';

/** The cost centers that the user has recently worked on or selected, the latest first. */
export function createRecentCostCenters(): CostCenterMruProvider {
  const listeners = new Listeners<[readonly CostCenterOption[]]>();
  let list: readonly CostCenterOption[] = [];
  const addFirst = (choice: CostCenterOption) => {
    // Drops the entry with the same id first, so choosing B in [A, B] gives [B, A].
    list = [choice, ...list.filter(({ object_id }) => !isSameId(object_id, choice.object_id))];
  };
  return {
    async getMru() {
      const { cost_centers } = await readList<{ cost_centers: CostCenter[] }>(
        '/ui/time/recent-cost-centers',
        { cost_centers: [{ id: 0, display_name: '' }] },
      );
      // Taken after the await, so a choice made during the request is kept. Reversed, since
      // addFirst puts each in front: [B, A] is added as A, then B.
      const chosen = list.toReversed();
      list = cost_centers.map(({ id, display_name }) => ({ object_id: id, label: display_name }));
      chosen.forEach(addFirst);
      return list;
    },
    onConstCenterMruUpdated: (listener) => void listeners.add(listener),
    offConstCenterMruUpdated: (listener) => listeners.remove(listener),
    addMruValue(choice) {
      addFirst(choice);
      listeners.call(list);
    },
  };
}
