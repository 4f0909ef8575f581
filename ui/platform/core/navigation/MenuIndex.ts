import type { NavItem } from './navItems';

/** Finds the entries of a menu by their address, in the order in which the menu shows them. */
export class MenuIndex {
  private readonly byUrl = new Map<string, NavItem[]>();
  private readonly byPath = new Map<string, NavItem[]>();
  /** The always expanded entry at the menu's top level, if any. Every search returns only this entry. */
  private readonly only?: NavItem;

  /**
   * With `isExpandedAware`, an entry that is always expanded hides its children and the entries after it; at
   * the top of the tree it becomes the result of every search.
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
