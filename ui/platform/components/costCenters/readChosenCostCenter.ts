import type { CostCenterSelection } from '../selection/costCenterPopupSlot';
import type { CostCenter } from '../selection/costCenters';
import { readCostCenterSelection } from '../selection/readCostCenterSelection';

/** The one that was chosen in the popup. Rows of its list have their ids as texts. */
export function readChosenCostCenter(selection: CostCenterSelection): CostCenter {
  const { object_id, label } = readCostCenterSelection(selection, { label: '' });
  return { id: Number(object_id), display_name: label };
}
