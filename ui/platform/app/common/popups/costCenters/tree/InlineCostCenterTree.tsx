import { useMemo, useState } from 'react';
import { useEffectOnce } from '../../../../../core/react/hooks/commonHooks';
import { CostCenterProvider } from '../../../../../services/costCenters/CostCenterProvider';
import type { CostCenterNode } from '../../../../../services/costCenters/CostCenterService';
import { TreeTab } from './TreeTab';
import { useCostCenterTree } from './useCostCenterTree';

/** A selected cost center, in the format of table rows. */
export interface TreeRowChoice {
  value: string | number;
}

interface InlineCostCenterTreeProps {
  ccIndex: string | number;
  selectedRows: readonly TreeRowChoice[];
  onSelectedRowChange: (rows: TreeRowChoice[]) => void;
  /** The cost centers in the edited list. The tree shows neither them nor the cost centers below them. */
  selectedCostCenterIds?: ReadonlySet<number>;
  selectionLimit?: number;
}

const NONE: ReadonlySet<number> = new Set();

/** A tree for editing a saved list. It leaves out the list's cost centers and everything below them. */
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

/** Leaves out the nodes that the edited list contains. Branches without other nodes can't be expanded. */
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
