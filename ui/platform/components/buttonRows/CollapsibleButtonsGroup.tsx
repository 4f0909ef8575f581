import type { ReactNode } from 'react';
import { ALIGNMENTS } from '../../core/dom/positionUtils';
import {
  CollapsibleButtonsGroupView,
  type CollapsibleButtonsGroupViewProps,
} from './CollapsibleButtonsGroupView';
import {
  CollapsibleIcon,
  CollapsibleItem,
  CollapsibleLink,
  Group,
  GroupIcons,
  GroupLinks,
} from './collapsible/collapsibleItems';
import {
  type CollapsibleDescriptor,
  normalizeCollapsibleChildren,
} from './collapsible/normalizeCollapsibleChildren';

interface CollapsibleButtonsGroupProps
  extends Omit<CollapsibleButtonsGroupViewProps, 'items' | 'collapsedItems'> {
  /** Buttons, icons and links, either directly or within `CollapsibleItem`, `Group` and the like. */
  children?: ReactNode;
  /** Items that are always in the popover at the end of the row, however much room there is. */
  collapsedChildren?: ReactNode;
}

const asItIs = (item: CollapsibleDescriptor) => item;

/** A row of buttons; those that don't fit move into a popover at its end. */
export const CollapsibleButtonsGroup = ({
  children,
  collapsedChildren,
  ...props
}: CollapsibleButtonsGroupProps) => (
  <CollapsibleButtonsGroupView
    {...props}
    items={normalizeCollapsibleChildren(children, asItIs)}
    collapsedItems={normalizeCollapsibleChildren(collapsedChildren, asItIs, 'COLLAPSED_CHILDREN')}
  />
);

CollapsibleButtonsGroup.ALIGNMENT = ALIGNMENTS;
CollapsibleButtonsGroup.CollapsibleItem = CollapsibleItem;
CollapsibleButtonsGroup.CollapsibleIcon = CollapsibleIcon;
CollapsibleButtonsGroup.CollapsibleLink = CollapsibleLink;
CollapsibleButtonsGroup.Group = Group;
CollapsibleButtonsGroup.GroupIcons = GroupIcons;
CollapsibleButtonsGroup.GroupLinks = GroupLinks;
