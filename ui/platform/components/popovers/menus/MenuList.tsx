import {
  type HTMLAttributes,
  isValidElement,
  type MouseEvent,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { classNames, getActiveElement } from '../../../core/dom/domUtils';
import { getKey, listChildren } from '../../../core/react/listChildren';
import { BUTTON_VARIANT, type ButtonVariant } from '../../buttons/buttonConstants';
import type { ClosePopover } from '../panel/popoverContent';
import { toMenuEntry } from './menuActions';
import { isTextField } from './menuKeys';
import './MenuList.css';

interface MenuListProps extends HTMLAttributes<HTMLUListElement> {
  listRef?: RefObject<HTMLUListElement | null>;
  /** With "capitalize-items" among them, labels begin with a capital. */
  listClasses?: string;
  /** The class of every list item. */
  itemClasses?: string;
}

interface ItemProps {
  id?: string;
  /** A class for the list item around the action. */
  itemClass?: string;
  variant?: ButtonVariant;
}

/** The list that a menu is drawn as, with an item for each action. */
export function MenuList({
  listRef,
  listClasses,
  itemClasses,
  children,
  ...attributes
}: MenuListProps) {
  const ownRef = useRef<HTMLUListElement>(null);
  const list = listRef ?? ownRef;
  useLayoutEffect(() => {
    if (list.current) setMenuRoles(list.current);
  });
  useEffect(() => {
    if (!list.current) return undefined;
    // The code of an action may come after the menu has opened.
    const observer = new MutationObserver(() => list.current && setMenuRoles(list.current));
    observer.observe(list.current, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, [list]);
  return (
    <ul
      {...attributes}
      ref={list}
      className={classNames('actions-container', listClasses)}
      onMouseMove={focusPointedAction}
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the actions in it are buttons.
      role="menu"
      // A press beside the actions leaves the focus, and so the keys, in the menu.
      tabIndex={-1}
    >
      {listChildren(children).map((action, index) => {
        const { id, itemClass, variant } = isValidElement<ItemProps>(action) ? action.props : {};
        const isDestructive = variant?.startsWith(BUTTON_VARIANT.DESTRUCTIVE);
        return (
          <li
            key={id ?? getKey(action, index)}
            role="none"
            className={classNames(itemClasses, itemClass, { 'm-destructive': isDestructive })}
            onClick={ignoreGap}
          >
            {toMenuEntry(action)}
          </li>
        );
      })}
    </ul>
  );
}

/**
 * Actions are components of any kind, so what they draw learns here that it stands in a menu, and
 * whether it is the chosen one of those between two separators.
 */
function setMenuRoles(list: Element) {
  const isSelected = ({ classList }: Element) => classList.contains('selected');
  let group: Element[] = [];
  const finishGroup = () => {
    const isChoice = group.some(isSelected);
    for (const item of group) {
      item.setAttribute('role', isChoice ? 'menuitemradio' : 'menuitem');
      item.ariaChecked = isChoice ? String(isSelected(item)) : null;
    }
    group = [];
  };
  for (const part of list.querySelectorAll('li :is(button, a, [role=separator])')) {
    if (part.matches('[role=separator]')) finishGroup();
    // What leads to another level is no choice.
    else if (part.matches('.menu-item-forward, .menu-item-backward')) part.role = 'menuitem';
    else group.push(part);
  }
  finishGroup();
}

/** One entry stands out, for the mouse and for the keys. */
function focusPointedAction({ target, movementX, movementY, currentTarget }: MouseEvent) {
  // Scrolling moves the list under a mouse that rests.
  const isMoved = movementX !== 0 || movementY !== 0;
  const action = (target as Element).closest<HTMLElement>('li > :is(button, a)');
  if (!isMoved || !action || isTextField(getActiveElement())) return;
  if (currentTarget.contains(getActiveElement())) action.focus({ preventScroll: true });
}

/** A press beside an action neither acts nor closes. */
function ignoreGap(event: MouseEvent) {
  if (event.target !== event.currentTarget) return;
  event.stopPropagation();
  event.preventDefault();
}

/** Closes the popover after an action has run; one that is disabled hasn't. */
export function finishAction(event: MouseEvent, close?: ClosePopover) {
  const { target } = event;
  if (!(target instanceof Element) || !target.closest('[disabled]')) {
    close?.(true);
    return;
  }
  event.stopPropagation();
  event.preventDefault();
}
