import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import type { PopoverContentHandle, PopoverContentProps } from '../panel/popoverContent';
import { finishAction, MenuList } from './MenuList';
import { focusMenuEdge, moveFocusInMenu } from './menuKeys';
import '../texts';

export interface ActionsListProps extends PopoverContentProps {
  /** The menu's actions: buttons, links and separators, as a rule. */
  children?: ReactNode;
  /** The accessible name of the menu, which says what the actions belong to. */
  ariaLabel?: string;
  listClasses?: string;
  itemClasses?: string;
  isArrowKeyEnabled?: boolean;
  /** Renders a form above the menu. The form handles the keyboard itself, and receives the focus first. */
  renderHead?: (close: () => void) => ReactNode;
  ref?: Ref<PopoverContentHandle>;
}

/** A menu of actions. Clicking one closes the popover that contains the menu. */
export function ActionsList({
  children,
  ariaLabel = '',
  listClasses,
  itemClasses,
  isArrowKeyEnabled = true,
  close,
  isPopupView,
  renderHead,
  ref,
}: ActionsListProps) {
  const list = useRef<HTMLUListElement>(null);
  useImperativeHandle(ref, () => ({
    setInitialFocus: () => {
      if (!renderHead) focusMenuEdge(list.current);
    },
    focusContent: (event) => focusMenuEdge(list.current, event),
  }));

  const menu = (
    <MenuList
      listRef={list}
      listClasses={listClasses}
      itemClasses={itemClasses}
      aria-label={`${ariaLabel} ${localize('core.submenu')}`.trim()}
      onClick={(event) => finishAction(event, close)}
      onKeyDown={(event) =>
        moveFocusInMenu(event, event.currentTarget, {
          isArrowKeyEnabled,
          isPopupView: isPopupView || Boolean(renderHead),
        })
      }
    >
      {children}
    </MenuList>
  );
  if (!renderHead) return menu;
  return (
    <>
      <div className="c-actions-head">{renderHead(() => close?.(true))}</div>
      {menu}
    </>
  );
}
