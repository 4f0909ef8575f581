import type { NavItem } from './navItems';

/** Finds the entries of a menu by their address, in the order in which the menu shows them. */
export class MenuIndex {
  private readonly byUrl = new Map<string, NavItem[]>();
  private readonly byPath = new Map<string, NavItem[]>();
  /** A top-level menu entry with `always_expanded`, if any. All searches by address find only this entry. */
  private readonly only?: NavItem;

  /**
   * With `isExpandedAware`, the service can hide menu entries from searches: an entry with `always_expanded`
   * and a `defaultURL` hides itself, its children and the entries after it in its list. At the menu's top
   * level, it is the result of every search instead.
   */
  constructor(items: readonly NavItem[], isExpandedAware = true) {
    const walk = (list: readonly NavItem[]) => {
      for (const item of list) {
        if (isExpandedAware && item.always_expanded && item.defaultURL) return item;
        add(this.byUrl, item.url, item);
        add(this.byPath, item.url.split('?', 1)[0] ?? '', item);
        walk(item.children);
      }
      return undefined;
    };
    const expanded = walk(items);
    if (expanded) this.only = { ...expanded, children: [] };
  }

  /** With `isQueryIgnored`, `path` has no query, and the queries of the entries' addresses don't count. */
  find(path: string, isQueryIgnored = true): NavItem[] {
    if (this.only) return [this.only];
    return (isQueryIgnored ? this.byPath : this.byUrl).get(path) ?? [];
  }
}

function add(index: Map<string, NavItem[]>, key: string, item: NavItem) {
  const items = index.get(key);
  if (items) items.push(item);
  else index.set(key, [item]);
}
