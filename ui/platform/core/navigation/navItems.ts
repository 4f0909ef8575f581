import { isObject } from '../../runtime/objects/objectUtils';

/** A menu entry as the service sends it. */
export interface MenuRecord {
  /** The route that the menu entry opens. It may carry a query. */
  url: string;
  label?: string;
  children?: MenuRecord[];
  visible?: boolean;
  /** False keeps the menu entry out of the phone app. */
  hybrid?: boolean;
  /** Adds the menu entry's path to the menu's `context`, on which only code of other teams may rely. */
  context?: boolean;
  counter?: { type: string };
  global_message?: string;
  external_id?: string;
  /** The id by which the help for the menu entry's page is found. */
  search_id?: string;
  /** Makes searches by address stop at this menu entry, if it has a `defaultURL`. Has no other effect. */
  always_expanded?: boolean;
  /** The page that a menu entry with children opens. */
  defaultURL?: string;
  hide_nav_bar?: boolean;
}

/**
 * The valid entries of a menu or a section. Entries that lead nowhere are left out, so that a single bad
 * entry doesn't break the menu; a section may lack an address of its own.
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
  /** The attribute by which markup of classic pages opens the menu entry. */
  navigate: string;
  parent?: NavItem;
  tabId: number;
}

export const NAV_TAB_IDS = { favorites: 0, employee: 1, manager: 2, settings: 3 } as const;
/** The menu's tabs in the order of their ids. */
export const NAV_TABS = ['favorites', 'employee', 'manager', 'settings'] as const;
export type NavTab = (typeof NAV_TABS)[number];

export type MenuTrees<Item = MenuRecord> = Record<NavTab, Item[]>;

export interface NavigationTree extends MenuTrees<NavItem> {
  /** The paths of the menu entries with the flag `context`, on which only code of other teams may rely. */
  context: Record<string, true>;
  /** The types of the counters that belong to menu entries. */
  counters: string[];
  /** The tab that the menu shows first; `undefined` in an empty menu. */
  selected?: NavTab;
}

export const MENU_PATH = '/ui/navigation';
export const MENU_CHOICE_PATH = '/ui/navigation/tabs/HOME_HAMBURGER_MENU';

/** The main menu's tab that the user has last opened, and whether the user has pinned the menu. */
export interface DefaultTab {
  /** The id of the menu's selected tab, from `NAV_TAB_IDS`. */
  selected?: number;
  pinned?: boolean;
}
