import { useEffect, useState } from 'react';
import { newestOnly } from '../../../../../core/async/newestOnly';
import { CostCenterService } from '../../../../../services/costCenters/CostCenterService';
import { EXPLAINED_IN_PLACE } from '../../../../../services/DataService';
import { COST_CENTER_LIMIT_TYPE, LimitCostCenter } from './LimitCostCenter';
import type { LimitData } from './LimitCostCenterListControl';

type Id = string | number;

interface CostCenterListSelectProps {
  /** The number of the cost center tree whose saved lists are offered. */
  index: Id;
  /** The name of the cost center tree. */
  displayName?: string;
  listId?: Id | null;
  permissions?: { canView?: boolean; canAdd?: boolean; canEdit?: boolean };
  /** Called when the user may have created, changed or deleted a saved list of cost centers. */
  onListsChange?: () => void;
  /** Called without `listId` when no saved list of cost centers is selected any longer. */
  onChange: (choice: { index: Id; listId?: Id }) => void;
}

/** Selects one of the saved lists of a cost center tree. */
export function CostCenterListSelect({
  index,
  displayName,
  listId,
  permissions,
  onListsChange,
  onChange,
}: CostCenterListSelectProps) {
  const [list, setList] = useState<LimitData>({});
  const [newest] = useState(newestOnly);
  const isKnown = String(list.id ?? '') === String(listId ?? '');
  useEffect(() => {
    if (isKnown || !listId) return undefined;
    newest(CostCenterService.getCostCenterListById(listId, EXPLAINED_IN_PLACE)).then(
      (found) => {
        if (!found) return;
        const { id, name } = found.answer;
        setList({ id, name, display_name: name });
      },
      (error) => {
        console.error(error);
        setList(toUnnamed(listId, String(listId)));
      },
    );
    return newest.cancel;
  }, [isKnown, listId, newest]);

  const unknown = listId ? toUnnamed(listId, '…') : undefined;
  return (
    <LimitCostCenter
      {...permissions}
      onListsChange={onListsChange}
      type={COST_CENTER_LIMIT_TYPE.LIST}
      isTypeSelectorHidden
      ccIndex={index}
      ccLabel={displayName}
      ccData={isKnown ? list : unknown}
      onChange={({ ccData }) => {
        setList(ccData);
        onChange({ index, listId: ccData.id });
      }}
    />
  );
}

/** A list whose own name isn't loaded: `name` is "…" at first, and the list's id after an error. */
const toUnnamed = (id: Id, name: string): LimitData => ({ id, name, display_name: name });
