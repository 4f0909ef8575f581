import type { ReactElement, ReactNode } from 'react';
import type { WorkspaceItemId } from './workspaceItems';

interface SubSectionProps {
  /** The section's id, unique among the sections on both sides of the page. */
  id: WorkspaceItemId;
  title: string;
  icon: string;
  isExpanded?: boolean;
  /** An element that stays visible above the section's content while the content scrolls. */
  stickyElem?: ReactElement;
  onToggle?: (change: { item: { id: WorkspaceItemId }; isExpanded: boolean }) => void;
  children?: ReactNode;
}

export interface SidePanelProps {
  /** Whether the side column is expanded. Narrow windows always show the icons of its sections. */
  isExpanded?: boolean;
  onToggle?: () => void;
  /** The side column's sections, as `SubSection` elements. */
  children?: ReactNode;
}

/** Declares a section of a side column. The layout reads the props, and renders the section. */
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
