import type { ReactElement, ReactNode } from 'react';

/** The side of the page where a column of sections stands. */
export const WORKSPACE_MODE = { LEFT: 'left', RIGHT: 'right' } as const;
export type WorkspaceMode = (typeof WORKSPACE_MODE)[keyof typeof WORKSPACE_MODE];

export type WorkspaceItemId = string | number;

/** An item of a side column: a section with a title and an icon. */
export interface WorkspaceAcItem {
  id: WorkspaceItemId;
  icon: string;
  title: string;
  content?: ReactNode;
  isExpanded: boolean;
  /** An element that stays visible above the item's content while the content scrolls. */
  stickyElem?: ReactElement;
  /** `false` for the only item on its side of the page. */
  canCollapse: boolean;
}
