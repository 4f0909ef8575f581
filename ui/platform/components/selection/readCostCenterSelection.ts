import { localize } from '@tovu/i18n';
import type { CostCenterRow, CostCenterSelection } from './costCenterPopupSlot';
import { type CostCenter, type CostCenterOption, isSameId } from './costCenters';
import './texts';

interface Field {
  label: string;
  /** The first entry of the select, whose name stands in for a missing one. */
  firstOption?: CostCenterOption;
}

/** The choice that was made in the popup, as an entry of the select. */
export function readCostCenterSelection(
  { selectedCCs, center }: CostCenterSelection,
  { label, firstOption }: Field,
): CostCenterOption {
  const costCenters = `${label} ${localize('core.costCenters')}`;
  if (isIdSet(selectedCCs)) {
    const object_id = [...selectedCCs].join(',');
    // Of branches that nobody has opened, the names aren't known.
    const known = isSameId(firstOption?.object_id, object_id) ? firstOption?.label : undefined;
    const label = center?.display_name ?? known ?? `${costCenters}(${selectedCCs.size})`;
    return { object_id, label };
  }
  if (!isRowList(selectedCCs)) return selectedCCs;
  if (selectedCCs.length > 1) {
    return {
      object_id: selectedCCs.map(({ value }) => value).join(','),
      label: `${costCenters} (${selectedCCs.length})`,
    };
  }
  const [row] = selectedCCs;
  return { object_id: row?.value, label: row?.name || firstOption?.label };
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

/** What is selected in the popup when it opens: rows in its list, ids in its tree. */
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
