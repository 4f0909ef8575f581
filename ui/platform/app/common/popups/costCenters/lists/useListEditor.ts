import { useRef, useState } from 'react';
import type { BasicReportContext } from '../../../../../components/lookupsReportBased/common/reportContract';
import { useEffectOnce, useEvent } from '../../../../../core/react/hooks/commonHooks';
import {
  CostCenterListService,
  LIST_ACTION,
  LIST_TYPE,
  type ListAction,
  type ListType,
} from '../../../../../services/costCenters/CostCenterListService';
import { CostCenterService } from '../../../../../services/costCenters/CostCenterService';
import { confirmChange } from './confirmChange';

export interface EditedList {
  listId: string | number;
  listName: string;
  /** The number of the cost center tree that the list belongs to. */
  ccIndex: string | number;
}

/** A selected cost center. Rows that come from a report also contain its name. */
export interface ListRow {
  value: string | number;
  name?: string;
}

const DEFAULT_LIMIT = 300;
/** The selections of the editor's two tabs: cost centers to add, and cost centers to remove. */
const NOTHING_TICKED: Record<ListType, readonly ListRow[]> = { AVAILABLE: [], SELECTED: [] };

/** Edits a saved list of cost centers. A new name is saved with the next `change`, or with `save`. */
export function useListEditor({ listId, listName, ccIndex }: EditedList) {
  const [name, setName] = useState(listName);
  const [savedName, setSavedName] = useState(listName);
  const [activeTab, setActiveTab] = useState<ListType>(LIST_TYPE.AVAILABLE);
  const [ticked, setTicked] = useState(NOTHING_TICKED);
  const [isSaving, setIsSaving] = useState(false);
  const [members, setMembers] = useState<ReadonlySet<number>>(new Set());
  const [limit, setLimit] = useState(DEFAULT_LIMIT);
  const rows = ticked[activeTab];
  const setRows = (next: readonly ListRow[]) => setTicked((now) => ({ ...now, [activeTab]: next }));
  const report = useRef<BasicReportContext>(null);
  const isTabChosen = useRef(false);

  const readMembers = useEvent(async () => {
    isTabChosen.current = false;
    try {
      const { ids, costCenterSelectionLimit } = await loadMembers(listId);
      setMembers(ids);
      if (costCenterSelectionLimit) setLimit(costCenterSelectionLimit);
      if (ids.size && !isTabChosen.current) setActiveTab(LIST_TYPE.SELECTED);
    } catch (error) {
      console.error(error);
    }
  });
  useEffectOnce(() => {
    readMembers();
  });

  /** Saves the list's name, and adds or removes cost centers. Rejects after the user has seen the error. */
  const send = async (ids: readonly ListRow['value'][], action?: ListAction) => {
    const update = { name, treeIndex: ccIndex, ids, action };
    const saving = CostCenterListService.updateList(listId, update, { canShowOfflineModal: false });
    await confirmChange(saving, () => isDone(listId, update));
    // Stores the list's name as it was sent, since the user may have typed more during the request.
    setSavedName(name);
  };

  return {
    name,
    setName,
    activeTab,
    rows,
    setRows,
    isSaving,
    members,
    limit,
    report,
    isRenamed: name !== savedName,
    /** Saves the list's name, and adds the given cost centers to the list. */
    save: (added: readonly ListRow[]) =>
      send(
        added.map(({ value }) => value),
        added.length ? LIST_ACTION.ADD : undefined,
      ),
    chooseTab(tab: ListType) {
      isTabChosen.current = true;
      setActiveTab(tab);
    },
    /** Adds the selected cost centers to the list, or removes them from it. */
    async change(action: ListAction) {
      if (!name.trim() || isSaving) return;
      setIsSaving(true);
      const ids = rows.map(({ value }) => value);
      try {
        await send(ids, action);
        // Updates the list's cost centers here, in case the request that reads them again fails.
        setMembers((now) => {
          const changed = ids.map(Number);
          const others = [...now].filter((id) => !changed.includes(id));
          return new Set(action === LIST_ACTION.ADD ? [...others, ...changed] : others);
        });
        setTicked((now) => ({
          ...now,
          [activeTab]: now[activeTab].filter((row) => !rows.includes(row)),
        }));
        await Promise.all([readMembers(), report.current?.refreshReport()]);
      } catch (error) {
        console.error(error);
      }
      setIsSaving(false);
    },
  };
}

async function loadMembers(listId: EditedList['listId']) {
  const query = { type: LIST_TYPE.SELECTED };
  const { items = [], ...answer } = await CostCenterListService.getCostCenters(listId, query);
  const ids = items.map(({ id, value, costCenterId }) => Number(id ?? value ?? costCenterId));
  return { ...answer, ids: new Set(ids) };
}

type Update = Parameters<typeof CostCenterListService.updateList>[1];

async function isDone(listId: EditedList['listId'], { name, ids, action }: Update) {
  const [list, members] = await Promise.all([
    CostCenterService.getCostCenterListById(listId),
    loadMembers(listId),
  ]);
  const isAdded = action === LIST_ACTION.ADD;
  return (
    list.name?.trim() === name.trim() && ids.every((id) => members.ids.has(Number(id)) === isAdded)
  );
}

export { LIST_ACTION, LIST_TYPE };
