import type {
  CostCenterNode,
  CostCenterTop,
} from '../../../../../services/costCenters/CostCenterService';
import { findNode, listBelow } from './treeNodes';

/** The selected nodes of a cost center tree. The state of all its checkboxes is derived from it. */
export interface TreeSelection {
  ids: ReadonlySet<number>;
  /** The level of the tree's node that was selected last. */
  level?: number;
}

/** Adds the level to a selection that lacks it, by finding the first selected node in the tree. */
export function findLevel(selection: TreeSelection, tree: CostCenterTop): TreeSelection {
  const [first] = selection.ids;
  if (selection.level !== undefined || first === undefined) return selection;
  return { ...selection, level: findNode(tree, first)?.level };
}

export interface TreeRules {
  /** How many nodes of the tree can be selected. Any number, if the limit is missing or not above 0. */
  limit?: number;
  /** Whether all selected nodes must have the same level, so no branch is selected with its children. */
  isSameLevelRequired?: boolean;
}

/** How a node of the tree is selected: with everything below it, with some of it, or alone. */
export type SelectionType = 'notSelected' | 'only' | 'custom' | 'all';

export function getSelectionType(
  { id, children }: CostCenterNode,
  { ids }: TreeSelection,
): SelectionType {
  if (!ids.has(id)) return 'notSelected';
  if (!children?.length) return 'only';
  const selectable = children.filter((child) => child.selectable);
  const chosen = selectable.filter((child) => ids.has(child.id));
  if (chosen.length === selectable.length) return 'all';
  return chosen.length ? 'custom' : 'only';
}

export const hasLimit = (limit?: number): limit is number =>
  limit !== undefined && Number.isFinite(limit) && limit > 0;

const getRoom = ({ size }: ReadonlySet<number>, limit?: number) =>
  hasLimit(limit) ? limit - size : Number.POSITIVE_INFINITY;

/** Whether the limit or the required level keeps the user from selecting this node. */
export function isLocked(
  { id, level }: CostCenterNode,
  selection: TreeSelection,
  { limit, isSameLevelRequired }: TreeRules,
) {
  if (selection.ids.has(id)) return false;
  const isOtherLevel = selection.level !== undefined && selection.level !== level;
  return (isSameLevelRequired && isOtherLevel) || getRoom(selection.ids, limit) <= 0;
}

/** Selects or deselects a node, with all selectable nodes below it if the rules allow that. */
export function toggleNode(node: CostCenterNode, selection: TreeSelection, rules: TreeRules) {
  if (!selection.ids.has(node.id)) return chooseNode(node, 'all', selection, rules);
  const ids = new Set(selection.ids);
  ids.delete(node.id);
  if (!rules.isSameLevelRequired) for (const { id } of listBelow(node)) ids.delete(id);
  return { ids, level: ids.size ? selection.level : undefined };
}

/** Selects a node alone, or with everything below it if `type` is "all" and the limit allows that. */
export function chooseNode(
  node: CostCenterNode,
  type: 'all' | 'only',
  selection: TreeSelection,
  rules: TreeRules,
): TreeSelection {
  if (isLocked(node, selection, rules)) return selection;
  const ids = new Set(selection.ids).add(node.id);
  const below = rules.isSameLevelRequired ? [] : listBelow(node);
  const wanted = type === 'all' ? below.filter(({ selectable }) => selectable) : [];
  const missing = wanted.filter(({ id }) => !ids.has(id));
  if (wanted.length && missing.length <= getRoom(ids, rules.limit)) {
    for (const { id } of missing) ids.add(id);
  } else {
    for (const { id } of below) ids.delete(id);
  }
  return { ids, level: node.level };
}
