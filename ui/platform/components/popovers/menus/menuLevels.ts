import type { ComponentType } from 'react';

/** An entry of a menu; with children it leads to a level of its own. */
export interface MenuItem {
  /** The component that renders the menu's item, if the item has no `children`. */
  // biome-ignore lint/suspicious/noExplicitAny: each component has its own props.
  component?: ComponentType<any>;
  props: {
    /** The key of the menu's item, unique in the menu. Only needed for an item with `children`. */
    key?: string;
    label?: string;
    subLabel?: string;
    disabled?: boolean;
    trackingId?: string;
    [name: string]: unknown;
  };
  children?: readonly MenuItem[];
}

/** The items of a menu. A function is only called while the menu is open. */
export type MenuItems = readonly MenuItem[] | (() => readonly MenuItem[]);

interface MenuLevel {
  hasBackButton: boolean;
  backButtonLabel?: string;
  children: readonly MenuItem[];
}

export const SLIDE_DIRECTION = { RIGHT: 'RIGHT', LEFT: 'LEFT' } as const;
type SlideDirection = keyof typeof SLIDE_DIRECTION;

/** The key of a menu's first level. */
const TOP = '';

/** The level of a menu that is currently shown, and how the user got there. */
export interface MenuPosition {
  menuViewKey: string;
  /** The keys of all levels of the menu, from the first to the current one. */
  historyStack: readonly string[];
  slideDirection: SlideDirection | '';
}

export const MENU_VIEW_INITIAL_STATE: MenuPosition = {
  menuViewKey: TOP,
  historyStack: [TOP],
  slideDirection: '',
};

/** All levels of a menu, by the keys of the entries that lead to them. */
export function buildMenuItemsByParentKey(menuItems: MenuItems) {
  const top = typeof menuItems === 'function' ? menuItems() : menuItems;
  const levels = new Map<string, MenuLevel>([[TOP, { hasBackButton: false, children: top }]]);
  const addLevels = (items: readonly MenuItem[]) => {
    for (const { props, children } of items) {
      if (!children?.length) continue;
      levels.set(String(props.key), {
        hasBackButton: true,
        backButtonLabel: props.label,
        children,
      });
      addLevels(children);
    }
  };
  addLevels(top);
  return levels;
}

export function goForward({ historyStack }: MenuPosition, key: string): MenuPosition {
  return {
    menuViewKey: key,
    historyStack: [...historyStack, key],
    slideDirection: SLIDE_DIRECTION.LEFT,
  };
}

export function goBackward(view: MenuPosition): MenuPosition {
  const historyStack = view.historyStack.slice(0, -1);
  const menuViewKey = historyStack.at(-1);
  if (menuViewKey === undefined) return view;
  return { menuViewKey, historyStack, slideDirection: SLIDE_DIRECTION.RIGHT };
}
