import {
  type KeyboardEvent,
  type MouseEvent,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { useLeaving } from '../../../core/react/hooks/useLeaving';
import { KEY_CODES } from '../../../core/UiConstants';
import type { PopoverContentHandle, PopoverContentProps } from '../panel/popoverContent';
import { finishAction } from './MenuList';
import { MenuView } from './MenuView';
import { focusMenuEdge, moveFocusInMenu } from './menuKeys';
import {
  buildMenuItemsByParentKey,
  goBackward,
  goForward,
  MENU_VIEW_INITIAL_STATE,
  type MenuItems,
  type MenuPosition,
} from './menuLevels';
import './MenuPopover.css';

/** How long a level of the menu takes to slide away, in ms. The style sheet has the same time. */
const SLIDE = 300;

interface MenuPopoverContentProps extends PopoverContentProps {
  menuItems: MenuItems;
  isCapitalizeItems?: boolean;
  /** The name of the menu's first level. Other levels are named after the item that leads to them. */
  ariaLabel?: string;
  ref?: Ref<PopoverContentHandle>;
}

/** A menu that shows one level at a time. */
export function MenuPopoverContent({
  menuItems,
  isCapitalizeItems = true,
  ariaLabel,
  close,
  isPopupView,
  ref,
}: MenuPopoverContentProps) {
  const levels = useMemo(() => buildMenuItemsByParentKey(menuItems), [menuItems]);
  const [position, setPosition] = useState<MenuPosition>(MENU_VIEW_INITIAL_STATE);
  // Shows the first level if the item that leads to the current one was removed from the menu.
  const { menuViewKey, slideDirection } = levels.has(position.menuViewKey)
    ? position
    : MENU_VIEW_INITIAL_STATE;
  const content = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);

  const leavingKey = useLeaving(menuViewKey, SLIDE, (leftKey) => {
    const entry = list.current?.querySelector<HTMLElement>(`[data-menu="${CSS.escape(leftKey)}"]`);
    if (entry) entry.focus();
    else focusMenuEdge(list.current);
  });
  const isSliding = leavingKey !== undefined;

  useImperativeHandle(ref, () => ({
    setInitialFocus: () => focusMenuEdge(list.current),
    focusContent: (event) => focusMenuEdge(list.current, event),
  }));
  /** Fixes the menu's size. Its first size is that of its content, so that it is laid out only once. */
  const fixSize = () => {
    if (!content.current || !list.current) return;
    const { style, offsetWidth } = content.current;
    style.height = `${list.current.offsetHeight}px`;
    // The menu never gets narrower, since it would jump when the user moves to a narrower level.
    style.minWidth = `${offsetWidth}px`;
  };
  useLayoutEffect(() => {
    if (content.current?.style.height) fixSize();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each level of the menu has its own list.
  useEffect(() => {
    const { current: level } = list;
    if (!level) return undefined;
    let before: { height: number; width: number } | undefined;
    // Entries can change their size after the menu has opened, for example once their code has loaded.
    const observer = new ResizeObserver(() => {
      const { current: menu } = content;
      if (!menu) return;
      if (before && !menu.style.height) {
        menu.style.minWidth = `${before.width}px`;
        menu.style.height = `${before.height}px`;
      }
      before = { height: level.offsetHeight, width: menu.offsetWidth };
      if (menu.style.height) menu.style.height = `${before.height}px`;
    });
    observer.observe(level);
    return () => observer.disconnect();
  }, [menuViewKey]);
  const hadFocus = useRef(false);
  useLayoutEffect(() => {
    // Whether the item that had the focus was removed from the menu.
    const isLost = hadFocus.current && document.activeElement === document.body;
    if (isLost && !isSliding) focusMenuEdge(list.current);
  });

  const slideTo = (event: MouseEvent | KeyboardEvent, next: MenuPosition) => {
    event.stopPropagation();
    if (isSliding) return;
    fixSize();
    setPosition(next);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const { LEFT_ARROW, RIGHT_ARROW, ESCAPE } = KEY_CODES;
    const isHorizontal = event.keyCode === LEFT_ARROW || event.keyCode === RIGHT_ARROW;
    if (isHorizontal || (isSliding && event.keyCode !== ESCAPE)) {
      event.stopPropagation();
      event.preventDefault();
    }
    if (isSliding) return;
    const key = event.target instanceof HTMLElement && event.target.dataset.menu;
    if (event.keyCode === LEFT_ARROW) slideTo(event, goBackward(position));
    else if (event.keyCode === RIGHT_ARROW && key) slideTo(event, goForward(position, key));
    else if (list.current) moveFocusInMenu(event, list.current, { isPopupView });
  };

  const shownKeys = isSliding ? [leavingKey, menuViewKey] : [menuViewKey];
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the menu levels in it.
    <div
      ref={content}
      className="menu-popover-content"
      onClick={(event) => finishAction(event, close)}
      onKeyDown={handleKeyDown}
      onFocus={() => {
        hadFocus.current = true;
      }}
    >
      {shownKeys.map((key) => {
        const level = levels.get(key);
        const isLeaving = key === leavingKey;
        const state = isLeaving ? 'exiting' : isSliding ? 'entering' : 'entered';
        const slide = slideDirection ? slideDirection.toLowerCase() : 'no-animation';
        return (
          level && (
            <MenuView
              key={key}
              ariaLabel={level.backButtonLabel ?? ariaLabel}
              menuItems={level.children}
              hasGoBackButton={level.hasBackButton}
              backButtonLabel={level.backButtonLabel}
              onGoForward={(event, nextKey) => slideTo(event, goForward(position, nextKey))}
              onGoBackward={(event) => slideTo(event, goBackward(position))}
              menuViewRef={isLeaving ? undefined : list}
              menuViewClassName={classNames(
                'slide-transition',
                { 'capitalize-items': isCapitalizeItems },
                `slide-transition-${state}-${slide}`,
              )}
            />
          )
        );
      })}
    </div>
  );
}
