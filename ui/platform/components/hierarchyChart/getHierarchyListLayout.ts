import type { CSSProperties } from 'react';
import { Device } from '../../core/shell/Device';
import type { HierarchyNode } from './HierarchyNode';

export interface HierarchyColumns {
  /** The most columns for nodes without children in a hierarchy chart. Phones have their own limit. */
  maxColumnCount?: number;
  /** Whether nodes with the same parent are always in a single column on phones. */
  isSingleColumnOnMobile?: boolean;
}

interface ListLayout {
  style: CSSProperties;
  classes: string[];
}

const ROWS = 3;
const MOST_COLUMNS = 100;

/** The layout for the list of a node's children. `level` is the level of the children. */
export function getHierarchyListLayout(
  level: number,
  children: readonly HierarchyNode[],
  isGroupLeafNodes: boolean,
  depth: number,
  { maxColumnCount = MOST_COLUMNS, isSingleColumnOnMobile = false }: HierarchyColumns,
): ListLayout {
  const isLeafGroup =
    isGroupLeafNodes && (level === depth || !children.some((child) => child.children?.length));
  const classes = isLeafGroup ? ['c-hierarchy-chart__terminal-node'] : [];

  if (Device.mobile) {
    const isSingle = children.length <= 1;
    if (isSingle) classes.push('m-col-1');
    else if (!isSingleColumnOnMobile) classes.push('m-col-2');
    return { style: isSingle || isSingleColumnOnMobile ? { columnCount: 1 } : {}, classes };
  }

  const count = isLeafGroup ? Math.min(Math.ceil(children.length / ROWS), maxColumnCount) : 0;
  if (count <= 0) return { style: {}, classes };
  return { style: { columnCount: count }, classes: [...classes, `m-col-${count}`] };
}
