import { localize } from '@tovu/i18n';
import type { CostCenterRow, CostCenterSelection } from './costCenterPopupSlot';
import { type CostCenter, type CostCenterId, type CostCenterOption, isSameId } from './costCenters';
import './texts';

interface Field {
  label: string;
  /** The first entry of the select, which is the current choice if there is one. */
  firstOption?: CostCenterOption;
}

/** The choice that was made in the popup, as an entry of the select. */
export function readCostCenterSelection(
  { selectedCCs, center }: CostCenterSelection,
  { label, firstOption }: Field,
): CostCenterOption {
  const costCenters = `${label} ${localize('core.costCenters')}`;
  // What was chosen before may come without its name.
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
