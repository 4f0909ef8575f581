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
  /** The classes of the menu's list. With "capitalize-items", labels begin with a capital letter. */
  listClasses?: string;
  itemClasses?: string;
}

interface ItemProps {
  id?: string;
  /** A class for the list item around the menu's action. */
  itemClass?: string;
  variant?: ButtonVariant;
}

/** The list that a menu is rendered as, with an item for each action. */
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
    // Sets the ARIA roles again when actions change, since their code may load after the menu has opened.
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
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the actions in the menu are buttons.
      role="menu"
      // A click beside the actions leaves the focus in the menu, so that keys still work.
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
 * Sets the roles of the rendered actions, which can be components of any type. If one of the actions between
 * two separators is selected, they are options of a choice.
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
    // An action that leads to another level of the menu can't be selected, unlike the options around it.
    else if (part.matches('.menu-item-forward, .menu-item-backward')) part.role = 'menuitem';
    else group.push(part);
  }
  finishGroup();
}

/** Focuses the action under the mouse pointer, so that only one action is highlighted. */
function focusPointedAction({ target, movementX, movementY, currentTarget }: MouseEvent) {
  // Scrolling moves the list under an idle mouse pointer, which must not change the focus.
  const isMoved = movementX !== 0 || movementY !== 0;
  const action = (target as Element).closest<HTMLElement>('li > :is(button, a)');
  if (!isMoved || !action || isTextField(getActiveElement())) return;
  if (currentTarget.contains(getActiveElement())) action.focus({ preventScroll: true });
}

/** A click beside an action has no effect, and doesn't close the menu. */
function ignoreGap(event: MouseEvent) {
  if (event.target !== event.currentTarget) return;
  event.stopPropagation();
  event.preventDefault();
}

/** Closes the popover after a click on an action, unless the action is disabled. */
export function finishAction(event: MouseEvent, close?: ClosePopover) {
  const { target } = event;
  if (!(target instanceof Element) || !target.closest('[disabled]')) {
    close?.(true);
    return;
  }
  event.stopPropagation();
  event.preventDefault();
}
