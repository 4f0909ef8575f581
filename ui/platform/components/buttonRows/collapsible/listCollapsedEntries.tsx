/*
 * Turns the descriptors of a button row into the nodes of its popover. The two lists are merged in
 * a fixed order, each descriptor yields one or more entries, and a separator goes in where the
 * group changes. The first match decides how an entry looks: the item's own renderer, a split
 * button, a named icon, an icon with reset styles, or the content as it is.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Button } from '../../buttons/Button';
import { IconButton, type IconButtonProps } from '../../buttons/IconButton';
import { IconButtonCollapsible } from '../../buttons/IconButtonCollapsible';
import { ActionsPopoverSeparator } from '../../popovers/menus/ActionsPopoverSeparator';
import { SplitButton } from '../SplitButton';
import type { SplitButtonProps } from '../SplitButtonProps';
import type { CollapsibleDescriptor } from './normalizeCollapsibleChildren';

/** The entries of a button row's popover: items that don't fit, then those that never stand in the row. */
export function listCollapsedEntries(
  collapsed: readonly CollapsibleDescriptor[],
  always: readonly CollapsibleDescriptor[],
  { isItemsStylesReset = false }: { isItemsStylesReset?: boolean } = {},
): ReactNode[] {
  const isIcon = ({ type }: CollapsibleDescriptor) => type === 'ICON';
  // Each filter keeps the original order within its block. If `collapsed` holds a grouped link A,
  // an icon B and a plain item C, the result is C, B, A. Icons go to the second block even if they
  // have a `groupKey`.
  const items = [
    ...collapsed.filter((item) => !isIcon(item) && !item.groupKey),
    ...collapsed.filter(isIcon),
    ...collapsed.filter((item) => !isIcon(item) && item.groupKey),
    ...always,
  ];
  return items.flatMap((item, index) => {
    const previous = items[index - 1];
    // The first item has no predecessor and so gets no separator. Two items without a group both
    // have `undefined` as `groupKey` and stay together. Content that is a separator itself isn't
    // followed by a second one.
    const isNewGroup =
      previous && previous.groupKey !== item.groupKey && !isSeparator(previous.children);
    const entries = listEntries(item, isItemsStylesReset);
    if (!isNewGroup) return entries;
    return [
      <ActionsPopoverSeparator
        key={`separator-${item.key}`}
        text={item.titleGroup}
        elClass="m-group-title"
      />,
      ...entries,
    ];
  });
}

function isSeparator(content: ReactNode) {
  return isValidElement(content) && content.type === ActionsPopoverSeparator;
}

function listEntries(item: CollapsibleDescriptor, isStyleReset: boolean): ReactNode[] {
  const { key, children: content } = item;
  // A custom renderer comes before the other cases, and its result still gets the descriptor's
  // key.
  if (item.renderCollapsed) return [withKey(item.renderCollapsed(IconButtonCollapsible), key)];
  if (isSplitButton(content)) return listSplitButtonEntries(content, key);
  // Only an `IconButton` has props that tell what it does. Other icons are rendered as they are.
  const isIcon = item.type === 'ICON' && isValidElement(content) && content.type === IconButton;
  if (isIcon || item.titleCollapsed) return [toNamedIcon(item)];
  // `IconButton`s of type "ICON" have returned above, so this reaches those of other types that
  // have no `titleCollapsed`.
  if (
    isStyleReset &&
    isValidElement<{ itemClass?: string }>(content) &&
    content.type === IconButton
  )
    return [cloneElement(content, { key, itemClass: 'm-reset-styles' })];
  return [withKey(content, key)];
}

/** A menu entry with the icon and its name. It does the same as the icon in the button row. */
function toNamedIcon({ key, children: content, ...item }: CollapsibleDescriptor) {
  type ContentProps = Pick<
    IconButtonProps,
    'iconName' | 'onClick' | 'isDisabled' | 'ariaLabel' | 'aria-busy'
  > & { iconClasses?: string };
  // Content that isn't an element leaves these props empty. The descriptor's values come first:
  // `disabled: false` keeps the entry enabled even if the icon has `isDisabled`.
  const { iconName, iconClasses, onClick, isDisabled, ariaLabel, ...busy }: ContentProps =
    isValidElement<ContentProps>(content) ? content.props : {};
  return (
    <IconButtonCollapsible
      key={key}
      title={item.titleCollapsed ?? ariaLabel}
      count={item.countCollapsed}
      unread={item.unreadCollapsed}
      icon={item.iconCollapsed ?? iconName ?? iconClasses}
      disabled={item.disabled ?? isDisabled}
      aria-busy={busy['aria-busy']}
      onClick={onClick}
    />
  );
}

function isSplitButton(content: ReactNode): content is ReactElement<SplitButtonProps> {
  return isValidElement(content) && content.type === SplitButton;
}

/**
 * The main action, followed by the entries of its menu. These entries are left out while the main action is
 * disabled or running.
 */
function listSplitButtonEntries({ props }: ReactElement<SplitButtonProps>, key: string) {
  const { label, iconClasses, title, onClick, isDisabled, 'aria-busy': isBusy, children } = props;
  const mainAction = (
    <Button
      key={key}
      noPresetStyles
      label={label}
      iconClasses={iconClasses}
      title={title}
      onClick={onClick}
      disabled={isDisabled}
      aria-busy={isBusy}
      trackingId={`collapsible_button_${key}`}
    />
  );
  // The menu's entries stay a nested array. React then keeps their keys apart from those of
  // another split button's entries.
  return isDisabled || isBusy ? [mainAction] : [mainAction, Children.toArray(children)];
}

function withKey(content: ReactNode, key: string) {
  // Text and numbers can't carry a key, so they pass through unchanged.
  return isValidElement(content) ? cloneElement(content, { key }) : content;
}
