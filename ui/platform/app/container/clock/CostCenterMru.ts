import type {
  CostCenterId,
  CostCenterMruProvider,
  CostCenterOption,
} from '../../../components/costCenters/costCenters';
import { Listeners } from '../../../core/collections/Listeners';

type Options = readonly CostCenterOption[];

/** The cost centers that the user has recently selected in one field, latest first. */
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

  /** Moves a cost center to the start of the recently used ones. Does nothing if it isn't among them. */
  addMruValue(choice: CostCenterId | CostCenterOption) {
    const id = Number(typeof choice === 'object' ? choice.object_id : choice);
    const chosen = this.list.find(({ object_id }) => Number(object_id) === id);
    if (!chosen) return;
    this.list = [chosen, ...this.list.filter((other) => other !== chosen)];
    this.listeners.call(this.list);
  }
}
