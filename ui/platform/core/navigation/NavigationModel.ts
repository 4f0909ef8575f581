import { __UNSAFE__, User } from '@tovu/runtime';
import { SettableModel } from '../collections/SettableModel';
import { MenuIndex } from './MenuIndex';
import type { NavItem, NavigationTree, NavTab } from './navItems';

/** The home page's route. It opens the first page of the menu entry "dashboard". */
export const HOME_REF = 'home';
const DASHBOARD = 'dashboard';
const TODO = 'todo';

// The current route. The client's `Router` isn't used here, since `Router` imports this file.
const route = __UNSAFE__.router.state;

/** The main menu, with look-ups for its entries. */
export class NavigationModelClass extends SettableModel implements NavigationTree {
  favorites: NavItem[] = [];
  employee: NavItem[] = [];
  manager: NavItem[] = [];
  settings: NavItem[] = [];
  context: NavigationTree['context'] = {};
  counters: string[] = [];
  selected?: NavTab;
  private indexes = new Map<string, MenuIndex>();

  override set(values: Partial<NavigationTree>) {
    super.set(values);
    this.indexes = new Map();
  }

  /** Menu entries with this path, from the first tree with any: employee or favorites, manager, settings. */
  getNavItems(path: string, isInFavorites = false, isQueryIgnored = true): NavItem[] {
    const first = isInFavorites ? 'favorites' : 'employee';
    return this.search([first, 'manager', 'settings'], (tab) =>
      this.getIndex(tab).find(path, isQueryIgnored),
    );
  }

  getNavItemsByRef(ref: string): NavItem[] {
    return this.search(['employee', 'manager', 'settings'], (tab) =>
      this.getIndex(tab, false).find(ref),
    );
  }

  /** The page's menu entry and those above it. A page without one, such as "a/b/c", gets those of "a/b". */
  getNavStack(path: string, isInFavorites = false): NavItem[] {
    const stack: NavItem[] = [];
    let item = this.getNavItems(path, isInFavorites)[0];
    for (; item; item = item.parent) stack.push(item);
    const end = path.lastIndexOf('/');
    return stack.length || end < 0 ? stack : this.getNavStack(path.slice(0, end));
  }

  getLatestNavItem(path: string) {
    return this.getNavStack(path)[0];
  }

  hasThirdLevelNav(path: string) {
    return this.getNavStack(path).length >= 3;
  }

  getDefaultTab() {
    const dashboard = this.employee.find(({ locator }) => locator === DASHBOARD);
    return dashboard?.children[0]?.url ?? 'blank';
  }

  /** The message that the menu defines for the current page, shown above the page's content. */
  getGlobalMessage() {
    return this.getNavItems(route.ref)[0]?.global_message;
  }

  getFeatureTitle() {
    const top = this.getIsDashboard() ? undefined : this.getNavStack(route.ref).at(-1);
    return top ? top.label : (User.company?.head_message ?? '');
  }

  getIsDashboard() {
    return route.feature === DASHBOARD;
  }

  getEmployeeUrl() {
    return this.getEmployeeItem('employee')?.children[0]?.url;
  }

  employeeCanViewProfile() {
    return this.getEmployeeUrl() === 'employee/home';
  }

  getTodoLink() {
    return this.getEmployeeItem(TODO)?.children[0]?.navigate;
  }

  /** Whether the to-do link opens the only to-do page directly, and that page's address. */
  getTodoDirectNavigationAttrs() {
    const children = this.getEmployeeItem(TODO)?.children ?? [];
    return {
      isDirectNavigationEnabled: children.length === 1,
      directNavigationLink: children[0]?.url,
    };
  }

  getTodoListLink() {
    return this.getTodoPageLink('todo/todoList');
  }

  getPalloAlertsLink() {
    return this.getTodoPageLink('todo/palloAlerts');
  }

  getMailboxNotificationLink() {
    return this.getTodoPageLink('todo/mailbox');
  }

  getCheckListLink() {
    return this.getTodoPageLink('todo/checklists');
  }

  /** All menu entries in one list. Favorites are left out, since they repeat entries of the other tabs. */
  getPlainMenuItems() {
    return [...this.employee, ...this.manager, ...this.settings].flatMap(flatten);
  }

  getNavItemByExternalId(id: string) {
    return this.getPlainMenuItems().find(({ external_id }) => external_id === id);
  }

  private getEmployeeItem(url: string) {
    return this.employee.find((item) => item.url === url);
  }

  private getTodoPageLink(url: string) {
    return this.getEmployeeItem(TODO)?.children.find((child) => child.url === url)?.navigate;
  }

  private search(tabs: NavTab[], find: (tab: NavTab) => NavItem[]) {
    for (const tab of tabs) {
      const items = find(tab);
      if (items.length) return items;
    }
    return [];
  }

  private getIndex(tab: NavTab, isExpandedAware = true) {
    const key = `${tab} ${isExpandedAware}`;
    const index = this.indexes.get(key) ?? new MenuIndex(this[tab], isExpandedAware);
    this.indexes.set(key, index);
    return index;
  }
}

function flatten({ children, ...item }: NavItem): Omit<NavItem, 'children'>[] {
  return [item, ...children.flatMap(flatten)];
}

export const NavigationModel = new NavigationModelClass();

/** The menu entry with exactly this address, its query included. */
export function findNavItem({ path, fallbackPath }: { path: string; fallbackPath?: string }) {
  const find = (url: string) => NavigationModel.getNavItems(url, false, false)[0];
  return find(path) ?? (fallbackPath ? find(fallbackPath) : undefined);
}
