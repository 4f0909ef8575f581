/*
 * Flattens the expanded part of a cost center tree into rows and shows them in a `TreeGrid`. The
 * open, loading and failed branches come from `branches` and the selection from the parent, so the
 * component keeps no state of its own: it reports a change and renders what comes back. Pressing a
 * row ends in `choose`, and picking from a branch's menu in `chooseType`, which may have to load
 * the branch first. The functions of `treeSelection` work out the new selection under the given
 * rules.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { Spinner } from '../../../../../components/display/Spinner';
import { TreeGrid, type TreeGridRow } from '../../../../../components/lookups/treeGrid/TreeGrid';
import { ErrorInlineAlert } from '../../../../../components/messages/InlineAlert';
import { explainFailure } from '../../../../../core/http/explainFailure';
import { formatNumber } from '../../../../../core/numbers/numberFormatUtils';
import { useEvent } from '../../../../../core/react/hooks/commonHooks';
import type {
  CostCenterNode,
  CostCenterTop,
} from '../../../../../services/costCenters/CostCenterService';
import { CostCenterTreeItem } from './CostCenterTreeItem';
import { isExpandable, isUnloaded } from './treeNodes';
import {
  chooseNode,
  findLevel,
  getSelectionType,
  hasLimit,
  isLocked,
  type TreeRules,
  type TreeSelection,
  toggleNode,
} from './treeSelection';
import type { TreeBranches } from './useCostCenterTree';
import './CostCenterTree.css';
import '../texts';

interface CostCenterTreeProps extends TreeRules {
  /** The tree to show. It may leave out some of the loaded nodes. */
  tree: CostCenterTop;
  branches: TreeBranches;
  selection: TreeSelection;
  /** Called with the whole selection. Without this callback, the user can select a single node only. */
  onSelectionChange?: (selection: TreeSelection) => void;
  onNodeSelect?: (node: CostCenterNode) => void;
  className?: string;
}

/** A tree of cost centers, in which the user can select one or several. */
export function CostCenterTree({
  tree,
  branches,
  selection: given,
  onSelectionChange,
  onNodeSelect,
  limit,
  isSameLevelRequired,
  className,
}: CostCenterTreeProps) {
  const { openIds, loadingIds, error } = branches;
  const isMultiSelect = Boolean(onSelectionChange);
  // The level is looked up in the tree, so it is worked out again when either the selection or the
  // tree changes, for example after a branch has loaded.
  const selection = useMemo(
    () => (isSameLevelRequired ? findLevel(given, tree) : given),
    [given, tree, isSameLevelRequired],
  );
  const rules = { limit, isSameLevelRequired };
  // Walking the tree and marking the selected rows are separate steps, so a change of the
  // selection doesn't walk the tree again.
  const allRows = useMemo(() => listTreeRows(tree, openIds), [tree, openIds]);
  const rows = useMemo(
    () =>
      allRows.map((row) => {
        const { selectable, level } = row.node;
        // `undefined` sets a row that can't be selected apart from one that merely isn't, which
        // gets `false`.
        return {
          ...row,
          isSelected: selectable ? selection.ids.has(row.id) : undefined,
          className: level === 1 && row.isExpandable ? 'm-branch' : undefined,
        };
      }),
    [allRows, selection],
  );

  // Both the grid and the controls inside a row call this, so the checks are made here and not
  // left to a disabled checkbox.
  const choose = (node: CostCenterNode) => {
    if (!node.selectable) return;
    // In single selection the node goes straight to `onNodeSelect`, and neither the limit nor the
    // level matters.
    if (!onSelectionChange) onNodeSelect?.(node);
    else if (!isLocked(node, selection, rules)) {
      onSelectionChange(toggleNode(node, selection, rules));
    }
  };
  /** Uses the latest selection, since the user may have selected other nodes while this one was loading. */
  const applyType = useEvent((node: CostCenterNode, type: 'all' | 'only') =>
    onSelectionChange?.(chooseNode(node, type, selection, rules)),
  );
  const chooseType = async (node: CostCenterNode, type: 'all' | 'only') => {
    // 'all' needs the nodes below the branch, so they are loaded first if they are missing. 'only'
    // concerns the node alone and never waits.
    const isMissing = type === 'all' && isUnloaded(node);
    const loaded = isMissing ? await branches.loadBranch(node) : node;
    // Passes on the loaded node, because `node` still lacks its children. If loading gives no
    // node, the selection stays as it was.
    if (loaded) applyType(loaded, type);
  };

  // Must stay below the hooks, since React needs the same hooks in each render.
  if (!tree.children?.length) return null;
  // With 3 selected nodes and a limit of 10, the heading shows `3/10`, and without a limit just
  // `3`.
  const count = formatNumber(selection.ids.size);
  // A branch taken with everything below it spans several levels, so rows get no selection type if
  // one level is required.
  return (
    <div className={className ? `c-tree-view ${className}` : 'c-tree-view'}>
      {isMultiSelect && (
        <p className="c-tree-view__heading" aria-live="polite">
          {localize('core.selectedCostCenters', [
            hasLimit(limit) ? `${count}/${formatNumber(limit)}` : count,
          ])}
        </p>
      )}
      {error !== undefined && (
        <ErrorInlineAlert>{explainFailure(error).join(' ')}</ErrorInlineAlert>
      )}
      <TreeGrid
        rows={rows}
        ariaLabel={localize('core.treeView')}
        isMultiSelect={isMultiSelect}
        onToggle={({ id }) => branches.toggle(id)}
        onChoose={({ node }) => choose(node)}
        renderRow={({ node, isExpandable, isOpen, isSelected }) => (
          <>
            <CostCenterTreeItem
              node={node}
              isMultiSelect={isMultiSelect}
              isExpandable={isExpandable}
              isOpen={isOpen}
              isSelected={isSelected}
              isDisabled={isMultiSelect && isLocked(node, selection, rules)}
              selectionType={
                isMultiSelect && !isSameLevelRequired && isExpandable
                  ? getSelectionType(node, selection)
                  : undefined
              }
              onToggle={() => branches.toggle(node.id)}
              onChoose={() => choose(node)}
              onTypeChoose={(type) => chooseType(node, type)}
            />
            {loadingIds.has(node.id) && <Spinner size={1} isSmallVerticalIndents />}
          </>
        )}
      />
    </div>
  );
}

interface TreeRow extends TreeGridRow {
  id: number;
  node: CostCenterNode;
}

/** Lists the visible rows of the tree: all nodes whose parents are expanded. */
function listTreeRows(tree: CostCenterTop, openIds: ReadonlySet<number>, depth = 0): TreeRow[] {
  // A node without loaded children counts as empty, so an open branch that is still loading adds
  // just its own row.
  const children = tree.children ?? [];
  return children.flatMap((node, index) => {
    const { id, name } = node;
    const isOpen = openIds.has(id);
    // `position` and `setSize` count siblings, not rows: the second of five children gets 2 and 5,
    // however many rows stand between it and the first.
    const row = {
      id,
      name,
      node,
      depth,
      isOpen,
      isExpandable: isExpandable(node),
      position: index + 1,
      setSize: children.length,
    };
    // If A is open with the child B, and C follows A, the rows are A, B and C with the depths 0, 1
    // and 0. A closed branch hides its nodes but leaves their ids in `openIds`, so those still
    // listed there show as open when it is expanded again.
    return isOpen ? [row, ...listTreeRows(node, openIds, depth + 1)] : [row];
  });
}
