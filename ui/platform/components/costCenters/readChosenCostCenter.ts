import type { CostCenterSelection } from './costCenterPopupSlot';
import type { CostCenter } from './costCenters';
import { readCostCenterSelection } from './readCostCenterSelection';

/** The one that was chosen in the popup. Rows of its list have their ids as texts. */
export function readChosenCostCenter(selection: CostCenterSelection): CostCenter {
  const { object_id, label } = readCostCenterSelection(selection, { label: '' });
  return { id: Number(object_id), display_name: label };
}
