import type { ReactElement, ReactNode } from 'react';

/** The side of the page. */
export const WORKSPACE_MODE = { LEFT: 'left', RIGHT: 'right' } as const;
export type WorkspaceMode = (typeof WORKSPACE_MODE)[keyof typeof WORKSPACE_MODE];

export type WorkspaceItemId = string | number;

/** A titled part of a side box. */
export interface WorkspaceAcItem {
  id: WorkspaceItemId;
  icon: string;
  title: string;
  content?: ReactNode;
  isExpanded: boolean;
  /** Stays above the content. */
  stickyElem?: ReactElement;
  /** False for the only one of its side. */
  canCollapse: boolean;
}
