import { isObject } from '../../runtime/objects/objectUtils';

/** A menu entry as the service sends it. */
export interface MenuRecord {
  /** A route, which may carry a query. */
  url: string;
  label?: string;
  children?: MenuRecord[];
  visible?: boolean;
  /** False keeps the entry out of the phone app. */
  hybrid?: boolean;
  /** Other pages may ask about the entry's path in `context`. */
  context?: boolean;
  counter?: { type: string };
  global_message?: string;
  external_id?: string;
  /** By which help for the page is found. */
  search_id?: string;
  /** Together with `defaultURL`: the only entry that counts among those beside it. */
  always_expanded?: boolean;
  /** The page that an entry with children opens. */
  defaultURL?: string;
  hide_nav_bar?: boolean;
}

/**
 * The entries of a menu or a section. One that leads nowhere is left out, so that it takes no other along; a
 * section only lacks its own address.
 */
export function readEntries<Entry extends { url: string }>(entries: unknown): Entry[] {
  if (!Array.isArray(entries)) return [];
  const isEntry = (entry: unknown): entry is Entry =>
    isObject(entry) && (typeof entry.url === 'string' || Array.isArray(entry.children));
  return entries
    .filter(isEntry)
    .map((entry) => (typeof entry.url === 'string' ? entry : { ...entry, url: '' }));
}

export interface NavItem extends MenuRecord {
  children: NavItem[];
  locator: string;
  hasChildren: boolean;
  hasVisibleChildren: boolean;
  className: string;
  /** The attribute by which classic markup opens the entry. */
  navigate: string;
  parent?: NavItem;
  tabId: number;
}

export const NAV_TAB_IDS = { favorites: 0, employee: 1, manager: 2, settings: 3 } as const;
/** In the order of their ids. */
export const NAV_TABS = ['favorites', 'employee', 'manager', 'settings'] as const;
export type NavTab = (typeof NAV_TABS)[number];

export type MenuTrees<Item = MenuRecord> = Record<NavTab, Item[]>;

export interface NavigationTree extends MenuTrees<NavItem> {
  /** By path. */
  context: Record<string, true>;
  /** The kinds of all counters. */
  counters: string[];
  /** The tab to show; none in an empty menu. */
  selected?: NavTab;
}

export const MENU_PATH = '/ui/navigation';
export const MENU_CHOICE_PATH = '/ui/navigation/tabs/HOME_HAMBURGER_MENU';

/** What the person has last chosen in the menu. */
export interface DefaultTab {
  /** One of `NAV_TAB_IDS`. */
  selected?: number;
  pinned?: boolean;
}
