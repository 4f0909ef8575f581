import type {
  CostCenterNode,
  CostCenterTop,
} from '../../../../../services/costCenters/CostCenterService';
import { findNode, listBelow } from './treeNodes';

/** What is chosen in a tree. All marks of its nodes come from here. */
export interface TreeSelection {
  ids: ReadonlySet<number>;
  /** The level of what was last chosen. */
  level?: number;
}

/** The selection with its level, which owners don't always know. */
export function findLevel(selection: TreeSelection, tree: CostCenterTop): TreeSelection {
  const [first] = selection.ids;
  if (selection.level !== undefined || first === undefined) return selection;
  return { ...selection, level: findNode(tree, first)?.level };
}

export interface TreeRules {
  /** How many can be chosen; without a number above 0 it is any number. */
  limit?: number;
  /** All that are chosen lie on one level, so no branch is chosen whole. */
  isSameLevelRequired?: boolean;
}

/** How a node is chosen: with all below it, with some of that, or alone. */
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

/** Whether a node can't be chosen now, though others can. */
export function isLocked(
  { id, level }: CostCenterNode,
  selection: TreeSelection,
  { limit, isSameLevelRequired }: TreeRules,
) {
  if (selection.ids.has(id)) return false;
  const isOtherLevel = selection.level !== undefined && selection.level !== level;
  return (isSameLevelRequired && isOtherLevel) || getRoom(selection.ids, limit) <= 0;
}

/** Chooses a node, or no longer, and what can be chosen below it. */
export function toggleNode(node: CostCenterNode, selection: TreeSelection, rules: TreeRules) {
  if (!selection.ids.has(node.id)) return chooseNode(node, 'all', selection, rules);
  const ids = new Set(selection.ids);
  ids.delete(node.id);
  if (!rules.isSameLevelRequired) for (const { id } of listBelow(node)) ids.delete(id);
  return { ids, level: ids.size ? selection.level : undefined };
}

/** Where there isn't room for all below the node, it is chosen alone. */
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
