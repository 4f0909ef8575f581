import type { ReactNode } from 'react';
import type { IconButtonCollapsible } from '../../buttons/IconButtonCollapsible';
import type { IconSpecification } from '../../buttons/iconButtonIconProps';
import { type ItemWeight, WEIGHTS } from './collapsibleConstants';

/** Renders an item of a button row in the menu for items that don't fit the row. */
type RenderCollapsed = (Button: typeof IconButtonCollapsible) => ReactNode;

interface Children {
  children?: ReactNode;
}

interface CollapsibleItemProps extends Children {
  weight?: ItemWeight;
  renderCollapsed?: RenderCollapsed;
}

/** What the menu of a button row shows for an icon, which has no text of its own. */
export interface CollapsedIconProps {
  titleCollapsed?: string;
  countCollapsed?: number;
  unreadCollapsed?: boolean;
  renderCollapsed?: RenderCollapsed;
  disabled?: boolean;
}

export interface CollapsibleIconProps extends Children, CollapsedIconProps {
  weight?: ItemWeight;
  iconCollapsed?: IconSpecification;
}

export interface CollapsibleLinkProps extends Children {
  weight?: ItemWeight;
}

export const CollapsibleItem = ({ children }: CollapsibleItemProps) => children;
CollapsibleItem.displayName = 'CollapsibleButtonsGroup.CollapsibleItem';
CollapsibleItem.BUTTONS_SPECIFIC_WEIGHTS = {
  MOST_SIGNIFICANT_MOBILE_ONLY: WEIGHTS.MOST_SIGNIFICANT_MOBILE_ONLY,
};

export const CollapsibleIcon = ({ children }: CollapsibleIconProps) => children;
CollapsibleIcon.displayName = 'CollapsibleButtonsGroup.CollapsibleIcon';

export const CollapsibleLink = ({ children }: CollapsibleLinkProps) => children;
CollapsibleLink.displayName = 'CollapsibleButtonsGroup.CollapsibleLink';

/** Items of a button row that belong together. Renders nothing itself: the row reads the props. */
export const Group = (_props: Children & { title?: string }) => null;
Group.displayName = 'CollapsibleButtonsGroup.Group';

export const GroupIcons = (_props: Children & CollapsedIconProps) => null;
GroupIcons.displayName = 'CollapsibleButtonsGroup.CollapsedGroupIcons';
GroupIcons.Icon = CollapsibleIcon;

export const GroupLinks = (_props: Children) => null;
GroupLinks.displayName = 'CollapsibleButtonsGroup.CollapsedGroupLinks';
GroupLinks.Link = CollapsibleLink;
