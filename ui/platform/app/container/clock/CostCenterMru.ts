import type {
  CostCenterId,
  CostCenterMruProvider,
  CostCenterOption,
} from '../../../components/costCenters/costCenters';
import { Listeners } from '../../../core/collections/Listeners';

type Options = readonly CostCenterOption[];

/** The cost centers that the user last chose for one prompt, the newest first. */
export class CostCenterMru implements CostCenterMruProvider {
  private readonly listeners = new Listeners<[Options]>();

  constructor(private list: Options) {}

  async getMru() {
    return this.list;
  }

  onConstCenterMruUpdated(listener: (list: Options) => void) {
    this.listeners.add(listener);
  }

  offConstCenterMruUpdated(listener: (list: Options) => void) {
    this.listeners.remove(listener);
  }

  /** Takes a cost center or its id; one that isn't in the list changes nothing. */
  addMruValue(choice: CostCenterId | CostCenterOption) {
    const id = Number(typeof choice === 'object' ? choice.object_id : choice);
    const chosen = this.list.find(({ object_id }) => Number(object_id) === id);
    if (!chosen) return;
    this.list = [chosen, ...this.list.filter((other) => other !== chosen)];
    this.listeners.call(this.list);
  }
}
