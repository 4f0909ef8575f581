import type { ReactNode } from 'react';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import type { DeclaredActions } from '../pageActions';

/** The page's actions. `PageLayout` reads them and renders them where there is room. */
export const PageLayoutHeaderActions = (_props: DeclaredActions) => null;
PageLayoutHeaderActions.HeaderIcon = CollapsibleButtonsGroup.CollapsibleIcon;
PageLayoutHeaderActions.HeaderItem = CollapsibleButtonsGroup.CollapsibleItem;
PageLayoutHeaderActions.HeaderLink = CollapsibleButtonsGroup.CollapsibleLink;

/** The icons among the buttons in the header of an older page. */
export function PageLayoutActionsIcons({ children }: { children: ReactNode }) {
  console.error('deprecated component usage for icons definition');
  return children;
}

/** Content of a page's header that stands above all else in the header. */
export const PageLayoutSuperHeader = ({ children }: { children?: ReactNode }) => (
  <div className="l-page-layout-super-header">{children}</div>
);
