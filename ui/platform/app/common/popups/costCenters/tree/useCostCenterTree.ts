import { useState } from 'react';
import { useEvent } from '../../../../../core/react/hooks/commonHooks';
import type { CostCenterProvider } from '../../../../../services/costCenters/CostCenterProvider';
import type {
  CostCenterNode,
  CostCenterTop,
} from '../../../../../services/costCenters/CostCenterService';
import { addBranch, findNode, isUnloaded, listBelow, readBranch } from './treeNodes';

type Ids = ReadonlySet<number>;
const NONE: Ids = new Set();

/** Loads a cost center tree branch by branch, and holds which branches are expanded. */
export function useCostCenterTree(provider: CostCenterProvider) {
  const [tree, setTree] = useState<CostCenterTop>();
  const [isLoading, setIsLoading] = useState(false);
  const [openIds, setOpenIds] = useState(NONE);
  const [loadingIds, setLoadingIds] = useState(NONE);
  /** Requests for branches that are still running, so that no branch is requested twice. */
  const [coming] = useState(() => new Map<number, Promise<CostCenterNode | undefined>>());
  /** Why the latest request for the tree or for a branch has failed. */
  const [error, setError] = useState<unknown>();

  const request = (parentId?: number) => {
    setError(undefined);
    // `getCostCenterTree` reads these keys when it builds its request.
    provider.setProviderKey('lazyLoad', parentId === undefined);
    provider.setProviderKey('parentId', parentId ?? -1);
    return provider.getCostCenterTree();
  };

  /** Loads the tree, unless it is loaded or loading already. */
  const load = useEvent(async () => {
    if (tree || isLoading) return;
    setIsLoading(true);
    try {
      setTree(await request());
    } catch (failure) {
      setError(failure);
    }
    setIsLoading(false);
  });

  const fetchBranch = async (node: CostCenterNode) => {
    setLoadingIds((ids) => new Set(ids).add(node.id));
    try {
      const branch = readBranch(await request(node.id), node.id);
      setTree((now) => now && addBranch(now, node.id, branch));
      if (branch.length) setOpenIds((ids) => new Set(ids).add(node.id));
      return { ...node, children: branch };
    } catch (failure) {
      setError(failure);
      return undefined;
    } finally {
      coming.delete(node.id);
      setLoadingIds((ids) => new Set([...ids].filter((id) => id !== node.id)));
    }
  };

  /** Loads and expands a branch. Resolves with the node and its children, or `undefined` on failure. */
  const loadBranch = useEvent((node: CostCenterNode) => {
    const branch = coming.get(node.id) ?? fetchBranch(node);
    coming.set(node.id, branch);
    return branch;
  });

  const toggle = useEvent((id: number) => {
    const node = tree && findNode(tree, id);
    if (!node) return;
    if (isUnloaded(node)) {
      loadBranch(node);
      return;
    }
    const next = new Set(openIds);
    if (next.delete(id)) for (const below of listBelow(node)) next.delete(below.id);
    else next.add(id);
    setOpenIds(next);
  });

  return { tree, isLoading, error, openIds, loadingIds, load, loadBranch, toggle };
}

export type TreeBranches = ReturnType<typeof useCostCenterTree>;
