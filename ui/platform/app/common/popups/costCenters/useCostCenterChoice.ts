import { useMemo, useState } from 'react';
import type { CostCenterRow } from '../../../../components/costCenters/costCenterPopupSlot';
import type { CostCenterTop } from '../../../../services/costCenters/CostCenterService';
import { listBelow } from './tree/treeNodes';
import type { TreeSelection } from './tree/treeSelection';

interface GivenChoice {
  rows: readonly CostCenterRow[];
  ids: ReadonlySet<number>;
  level?: number;
  /** The type of cost center ids in the popup's list. The popup's tree always uses numbers. */
  rowKeyType: 'number' | 'string';
}

/** Holds the selected cost centers, as rows for the popup's list and as ids for its tree. */
export function useCostCenterChoice({ rows, ids, level: givenLevel, rowKeyType }: GivenChoice) {
  /** Converts cost center ids to rows. Names come from the rows that are known already, or from the tree. */
  const listRows = (
    wanted: ReadonlySet<number>,
    known: readonly CostCenterRow[],
    tree?: CostCenterTop,
  ) => {
    const kept = known.filter(({ value }) => wanted.has(Number(value)));
    const keptIds = new Set(kept.map(({ value }) => Number(value)));
    const names = new Map(tree && listBelow(tree).map((node) => [node.id, node.display_name]));
    const added = [...wanted].filter((id) => !keptIds.has(id));
    return [
      ...kept,
      ...added.map((id) => ({
        value: rowKeyType === 'number' ? id : String(id),
        name: names.get(id),
      })),
    ];
  };

  const [given] = useState(() => listRows(new Set([...toIds(rows), ...ids]), rows));
  const [chosen, setChosen] = useState<readonly CostCenterRow[]>(given);
  const [level, setLevel] = useState(givenLevel);
  const selection: TreeSelection = useMemo(() => ({ ids: toIds(chosen), level }), [chosen, level]);

  return {
    chosen,
    selection,
    isChanged: chosen.length > 0 && isOther(selection.ids, toIds(given)),
    /** Sets the rows selected in the list. Rows on its other pages lack names, which are added here. */
    setRows(next: readonly CostCenterRow[]) {
      const names = new Map(chosen.map(({ value, name }) => [Number(value), name]));
      setChosen(next.map((row) => ({ ...row, name: row.name || names.get(Number(row.value)) })));
      setLevel(undefined);
    },
    setSelection(next: TreeSelection, tree?: CostCenterTop) {
      setChosen((now) => listRows(next.ids, now, tree));
      setLevel(next.level);
    },
  };
}

const toIds = (rows: readonly CostCenterRow[]) => new Set(rows.map(({ value }) => Number(value)));

const isOther = (ids: ReadonlySet<number>, before: ReadonlySet<number>) =>
  ids.size !== before.size || [...ids].some((id) => !before.has(id));
