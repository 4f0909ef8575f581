import { useEffect, useState } from 'react';
import { newestOnly } from '../../../../../core/async/newestOnly';
import { CostCenterService } from '../../../../../services/costCenters/CostCenterService';
import { EXPLAINED_IN_PLACE } from '../../../../../services/DataService';
import { COST_CENTER_LIMIT_TYPE, LimitCostCenter } from './LimitCostCenter';
import type { LimitData } from './LimitCostCenterListControl';

type Id = string | number;

interface CostCenterListSelectProps {
  /** The number of the tree. */
  index: Id;
  /** The tree's name. */
  displayName?: string;
  listId?: Id | null;
  permissions?: { canView?: boolean; canAdd?: boolean; canEdit?: boolean };
  /** Somebody may have made, changed or deleted a list. */
  onListsChange?: () => void;
  /** Without a list, nothing is chosen any more. */
  onChange: (choice: { index: Id; listId?: Id }) => void;
}

/** One of the saved lists of a tree. */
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

/** An empty field would say that nothing is chosen. */
const toUnnamed = (id: Id, name: string): LimitData => ({ id, name, display_name: name });
