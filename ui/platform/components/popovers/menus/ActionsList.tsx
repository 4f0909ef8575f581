import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import type { PopoverContentHandle, PopoverContentProps } from '../panel/popoverContent';
import { finishAction, MenuList } from './MenuList';
import { focusMenuEdge, moveFocusInMenu } from './menuKeys';
import '../texts';

export interface ActionsListProps extends PopoverContentProps {
  /** Buttons, links and separators, as a rule. */
  children?: ReactNode;
  /** What the actions belong to. */
  ariaLabel?: string;
  listClasses?: string;
  /** The class of every list item. */
  itemClasses?: string;
  isArrowKeyEnabled?: boolean;
  ref?: Ref<PopoverContentHandle>;
}

/** A menu of actions; choosing one closes the popover that it is in. */
export function ActionsList({
  children,
  ariaLabel = '',
  listClasses,
  itemClasses,
  isArrowKeyEnabled = true,
  close,
  isPopupView,
  ref,
}: ActionsListProps) {
  const list = useRef<HTMLUListElement>(null);
  useImperativeHandle(ref, () => ({
    setInitialFocus: () => focusMenuEdge(list.current),
    focusContent: (event) => focusMenuEdge(list.current, event),
  }));

  return (
    <MenuList
      listRef={list}
      listClasses={listClasses}
      itemClasses={itemClasses}
      aria-label={`${ariaLabel} ${localize('core.submenu')}`.trim()}
      onClick={(event) => finishAction(event, close)}
      onKeyDown={(event) =>
        moveFocusInMenu(event, event.currentTarget, { isArrowKeyEnabled, isPopupView })
      }
    >
      {children}
    </MenuList>
  );
}
