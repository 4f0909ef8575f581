/*
 * Turns the service's raw trees into the linked entries that `NavigationModel` searches. A
 * recursive pass over each tree derives the fields for rendering, links each entry to its parent,
 * and collects context addresses and counter types for all trees together. Only then is the first
 * tab chosen, since that depends on which trees have entries. The records themselves become the
 * entries, so a caller that still needs the raw ones has to copy them first.
 */
import { User } from '@tovu/runtime';
import { Device } from '../shell/Device';
import { getEnv } from '../shell/env';
import {
  type DefaultTab,
  type MenuRecord,
  type MenuTrees,
  NAV_TAB_IDS,
  NAV_TABS,
  type NavItem,
  type NavigationTree,
  readEntries,
} from './navItems';

/** Prepares the service's menu for rendering and look-ups. */
export const NavigationTransform = {
  /** Prepares the menu's trees, in place, and chooses the tab that the menu shows first. */
  navigation(trees: Partial<MenuTrees>, saved: DefaultTab = {}): NavigationTree {
    const context: NavigationTree['context'] = {};
    const counters: string[] = [];

    const prepare = (record: MenuRecord, tabId: number, parent?: NavItem): NavItem => {
      // Read before `Object.assign` below empties `record.children`.
      const children = readEntries<MenuRecord>(record.children);
      if (record.context) context[getPath(record.url)] = true;
      if (record.counter?.type) counters.push(record.counter.type);
      const item: NavItem = Object.assign(record, describe(record, children), {
        parent,
        tabId,
        children: [],
      });
      // Children come last: they need the finished parent, and `describe` has to see their
      // `visible` as the service sent it, before their own preparation overwrites it.
      item.children = children.map((child) => prepare(child, tabId, item));
      return item;
    };
    const prepareTab = (tab: keyof MenuTrees) =>
      readEntries<MenuRecord>(trees[tab]).map((record) => prepare(record, NAV_TAB_IDS[tab]));

    // The order of these calls is also the order of the counters.
    const tree = Object.assign(trees, {
      favorites: prepareTab('favorites'),
      employee: prepareTab('employee'),
      manager: prepareTab('manager'),
      settings: prepareTab('settings'),
      context,
      counters,
    });
    return Object.assign(tree, { selected: chooseTab(tree, saved) });
  },
};

/** An address without its query. An address that begins with its query stays as it is. */
function getPath(url: string) {
  // "time/sheet?view=week" becomes "time/sheet". "?all" has its question mark at 0 and is kept, as
  // cutting it would leave an empty key.
  const end = url.indexOf('?');
  return end > 0 ? url.slice(0, end) : url;
}

function describe(record: MenuRecord, children: MenuRecord[]) {
  const locator = record.url.replaceAll('/', '-');
  const hasVisibleChildren = children.some((child) => child.visible);
  return {
    locator,
    visible: isVisible(record, children),
    hasChildren: children.length > 0,
    hasVisibleChildren,
    className: hasVisibleChildren ? 'submenu next' : '',
    navigate: hasVisibleChildren ? `data-menu=${locator}` : `data-view=${record.url}`,
  };
}

/**
 * In the phone shell, `hybrid: false` hides any entry. A section otherwise shows if one of its
 * pages is both visible and marked `hybrid`, whatever its own `visible` says. An entry without
 * children keeps its own flag, even where `hybrid` is missing.
 */
function isVisible({ visible, hybrid }: MenuRecord, children: MenuRecord[]) {
  if (!Device.hybrid) return visible;
  if (hybrid === false) return false;
  return children.length ? children.some((child) => child.visible && child.hybrid) : visible;
}

/**
 * Without a saved choice, -1 matches no tab, and the first tab with entries is taken. The result
 * is undefined if all are empty, except in a remote session, which gets the settings regardless.
 */
function chooseTab(trees: MenuTrees, { selected = -1 }: DefaultTab) {
  if (User.session?.remote) return 'settings';
  const saved = NAV_TABS[selected];
  const isOffered = saved !== 'settings' || !getEnv().hybrid;
  if (saved && isOffered && trees[saved].length) return saved;
  return NAV_TABS.find((tab) => trees[tab].length);
}
