import type { ReactNode } from 'react';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import type { DeclaredActions } from '../pageActions';

/** What can be done on the page. The frame reads it and draws it where there is room. */
export const PageLayoutHeaderActions = (_props: DeclaredActions) => null;
PageLayoutHeaderActions.HeaderIcon = CollapsibleButtonsGroup.CollapsibleIcon;
PageLayoutHeaderActions.HeaderItem = CollapsibleButtonsGroup.CollapsibleItem;
PageLayoutHeaderActions.HeaderLink = CollapsibleButtonsGroup.CollapsibleLink;

/** The icons among an older header's buttons. */
export function PageLayoutActionsIcons({ children }: { children: ReactNode }) {
  console.error('deprecated component usage for icons definition');
  return children;
}

/** Stands above all else in the header. */
export const PageLayoutSuperHeader = ({ children }: { children?: ReactNode }) => (
  <div className="l-page-layout-super-header">{children}</div>
);
