import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { IconSpecification } from '../../buttons/iconButtonIconProps';
import { FilterActionsPopover } from '../../popovers/menus/FilterActionsPopover';
import {
  type CollapsibleItemType,
  type ItemWeight,
  type NORMALIZATION_MODE,
  WEIGHTS,
} from './collapsibleConstants';
import {
  type CollapsedIconProps,
  CollapsibleIcon,
  type CollapsibleIconProps,
  CollapsibleItem,
  CollapsibleLink,
  type CollapsibleLinkProps,
  Group,
  GroupIcons,
  GroupLinks,
} from './collapsibleItems';

/** An item of a button row, whichever component it was written as. */
export interface CollapsibleDescriptor extends CollapsedIconProps {
  type: CollapsibleItemType;
  key: string;
  /** The key of the group of buttons to which the item belongs. */
  groupKey?: string;
  titleGroup?: string;
  weight?: ItemWeight;
  iconCollapsed?: IconSpecification;
  children?: ReactNode;
}
type Part = Omit<CollapsibleDescriptor, 'key' | 'groupKey'>;
type Mode = keyof typeof NORMALIZATION_MODE;

/** Turns the items of a button row and its groups into one list, and maps it. */
export function normalizeCollapsibleChildren<Result>(
  children: ReactNode,
  map: (item: CollapsibleDescriptor, type: CollapsibleItemType) => Result,
  mode?: Mode,
): Result[] {
  return listChildren(children)
    .flatMap(({ child, key }) => {
      const members = readGroup(child, mode);
      if (!members) return { ...readItem(child), key };
      return members.map((member) => ({ ...member, key: `${key}-${member.key}`, groupKey: key }));
    })
    .map((item) => map(item, item.type));
}

/** The items of a group in a button row, or `undefined` if the child isn't a group. */
function readGroup(group: ReactNode, mode?: Mode): (Part & { key: string })[] | undefined {
  const read = (children: ReactNode, readMember: (member: ReactNode) => Part) =>
    listChildren(children).map(({ child, key }) => ({ ...readMember(child), key }));

  if (is(group, Group)) {
    const { title, children } = group.props;
    return read(children, (member) => ({ ...readGroupItem(member), titleGroup: title }));
  }
  if (is(group, GroupIcons)) {
    const { children, ...shared } = group.props;
    return read(children, (member) =>
      readIcon(is(member, CollapsibleIcon) ? member.props : { ...shared, children: member }),
    );
  }
  if (is(group, GroupLinks)) {
    return read(group.props.children, (member) =>
      readLink(is(member, CollapsibleLink) ? member.props : { children: member }),
    );
  }
  if (mode === 'COLLAPSED_CHILDREN' && is(group, FilterActionsPopover)) {
    return read(FilterActionsPopover.renderButtons(group.props), readItem);
  }
  return undefined;
}

function readItem(child: ReactNode): Part {
  if (is(child, CollapsibleIcon)) return readIcon(child.props);
  if (is(child, CollapsibleLink)) return readLink(child.props);
  if (is(child, CollapsibleItem)) return { ...child.props, type: 'ITEM' };
  return { type: 'ITEM', children: child };
}

/** Reads a child of a titled group in a button row. Unlike elsewhere, icons get the type "ITEM" there. */
function readGroupItem(child: ReactNode): Part {
  if (is(child, CollapsibleItem) || is(child, CollapsibleIcon)) {
    return { ...child.props, type: 'ITEM' };
  }
  return { type: 'ITEM', children: child };
}

const readIcon = (props: CollapsibleIconProps): Part => ({
  ...props,
  type: 'ICON',
  weight: typeof props.weight === 'number' ? props.weight : WEIGHTS.ICONS_DEFAULT,
});

const readLink = (props: CollapsibleLinkProps): Part => ({
  ...props,
  type: 'LINK',
  weight: typeof props.weight === 'number' ? props.weight : WEIGHTS.LINKS_DEFAULT,
});

/** The children with their keys, or their indexes if they have none. Empty children are left out. */
function listChildren(children: ReactNode) {
  const list: { child: ReactNode; key: string }[] = [];
  Children.forEach(children, (child, index) => {
    if (child === null || child === undefined || typeof child === 'boolean') return;
    list.push({ child, key: (isValidElement(child) && child.key) || String(index) });
  });
  return list;
}

function is<Props>(
  child: ReactNode,
  component: (props: Props) => ReactNode,
): child is ReactElement<Props> {
  return isValidElement(child) && child.type === component;
}
