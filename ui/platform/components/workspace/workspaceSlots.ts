import type { ReactElement, ReactNode } from 'react';
import type { WorkspaceItemId } from './workspaceItems';

interface SubSectionProps {
  /** Differs from all others, also from those on the other side. */
  id: WorkspaceItemId;
  title: string;
  icon: string;
  isExpanded?: boolean;
  /** Stays above the content. */
  stickyElem?: ReactElement;
  onToggle?: (change: { item: { id: WorkspaceItemId }; isExpanded: boolean }) => void;
  children?: ReactNode;
}

export interface SidePanelProps {
  /** The owner wants the column in place of the icons; narrow windows have no room for it. */
  isExpanded?: boolean;
  onToggle?: () => void;
  /** `SubSection` elements. */
  children?: ReactNode;
}

/** These draw nothing: the layout reads what they are given. */
export const LeftPanelSubSection = (_: SubSectionProps): ReactNode => null;
export const RightPanelSubSection = (_: SubSectionProps): ReactNode => null;

export const LeftPanel = Object.assign((_: SidePanelProps): ReactNode => null, {
  displayName: 'LeftPanel',
  SubSection: LeftPanelSubSection,
});
export const RightPanel = Object.assign((_: SidePanelProps): ReactNode => null, {
  displayName: 'RightPanel',
  SubSection: RightPanelSubSection,
});
