import { useMemo, useState } from 'react';
import { useEffectOnce } from '../../../../../core/react/hooks/commonHooks';
import { CostCenterProvider } from '../../../../../services/costCenters/CostCenterProvider';
import type { CostCenterNode } from '../../../../../services/costCenters/CostCenterService';
import { TreeTab } from './TreeTab';
import { useCostCenterTree } from './useCostCenterTree';

/** A chosen cost center, as lists of rows have it. */
export interface TreeRowChoice {
  value: string | number;
}

interface InlineCostCenterTreeProps {
  ccIndex: string | number;
  selectedRows: readonly TreeRowChoice[];
  onSelectedRowChange: (rows: TreeRowChoice[]) => void;
  /** These are left out, with all below them. */
  selectedCostCenterIds?: ReadonlySet<number>;
  selectionLimit?: number;
}

const NONE: ReadonlySet<number> = new Set();

/** A tree for a saved list: every cost center can be chosen but those that the list holds. */
export const InlineCostCenterTree = (props: InlineCostCenterTreeProps) => (
  <LoadedTree key={props.ccIndex} {...props} />
);

function LoadedTree({
  ccIndex,
  selectedRows,
  onSelectedRowChange,
  selectedCostCenterIds = NONE,
  selectionLimit,
}: InlineCostCenterTreeProps) {
  const [provider] = useState(() => new CostCenterProvider({ costCenterIndex: ccIndex }));
  const branches = useCostCenterTree(provider);
  useEffectOnce(() => {
    branches.load();
  });

  const { tree } = branches;
  const offered = useMemo(
    () => tree && { ...tree, children: offer(tree.children, selectedCostCenterIds) },
    [tree, selectedCostCenterIds],
  );
  const loadBranch = async (node: CostCenterNode) => {
    const loaded = await branches.loadBranch(node);
    return loaded && offer([loaded], selectedCostCenterIds)?.[0];
  };
  const selection = useMemo(
    () => ({ ids: new Set(selectedRows.map(({ value }) => Number(value))) }),
    [selectedRows],
  );
  return (
    <TreeTab
      className="c-inline-cost-center-tree"
      branches={{ ...branches, tree: offered, loadBranch }}
      selection={selection}
      limit={selectionLimit}
      onSelectionChange={({ ids }) =>
        onSelectedRowChange([...ids].map((id) => ({ value: id, id, costCenterId: id })))
      }
    />
  );
}

/** The nodes as the list editor has them. A branch that the list holds whole has nothing to open. */
const offer = (
  nodes: CostCenterNode['children'],
  held: ReadonlySet<number>,
): CostCenterNode[] | undefined =>
  nodes
    ?.filter(({ id }) => id !== undefined && !held.has(id))
    .map((node) => {
      const children = offer(node.children, held);
      const isHeld = Boolean(node.children?.length) && !children?.length;
      return { ...node, selectable: true, children, hasChildren: node.hasChildren && !isHeld };
    });
