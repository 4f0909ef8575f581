import { localize } from '@tovu/i18n';
import type { CostCenterRow, CostCenterSelection } from './costCenterPopupSlot';
import { type CostCenter, type CostCenterId, type CostCenterOption, isSameId } from './costCenters';
import './texts';

interface Field {
  label: string;
  /** The first option of the cost-center select, which is the selected cost center if there is one. */
  firstOption?: CostCenterOption;
}

/** Converts the selection in the popup to an option of the select. */
export function readCostCenterSelection(
  { selectedCCs, center }: CostCenterSelection,
  { label, firstOption }: Field,
): CostCenterOption {
  const costCenters = `${label} ${localize('core.costCenters')}`;
  // Finds the name of a previously selected cost center, which the service may return without one.
  const findName = (id?: CostCenterId) =>
    isSameId(firstOption?.object_id, id) ? firstOption?.label : undefined;
  if (isIdSet(selectedCCs)) {
    const object_id = [...selectedCCs].join(',');
    const name = center?.display_name ?? findName(object_id);
    return { object_id, label: name ?? `${costCenters}(${selectedCCs.size})` };
  }
  if (!isRowList(selectedCCs)) return selectedCCs;
  const [row, ...others] = selectedCCs;
  const name = others.length ? undefined : row?.name || findName(row?.value);
  return {
    object_id: others.length ? selectedCCs.map(({ value }) => value).join(',') : row?.value,
    label: name ?? `${costCenters} (${selectedCCs.length})`,
  };
}

export function isIdSet(
  selected: CostCenterSelection['selectedCCs'],
): selected is ReadonlySet<number> {
  return selected instanceof Set;
}

function isRowList(
  selected: CostCenterSelection['selectedCCs'],
): selected is readonly CostCenterRow[] {
  return Array.isArray(selected);
}

/** The initial selection in the popup: rows of its list, and ids of its tree. */
export function listSelected(value: CostCenter | null | undefined, isSubtreeSelection?: boolean) {
  const id = value?.id;
  if (id === null || id === undefined || id === '') {
    return { selectedCCRows: [], selectedItems: new Set<number>() };
  }
  const isList = typeof id === 'string' && Number.isNaN(Number(id));
  const ids = isList ? id.split(',') : [id];
  return {
    selectedCCRows: ids.map((part) => ({ value: part })),
    selectedItems: new Set(isSubtreeSelection ? ids.map(Number) : []),
  };
}
