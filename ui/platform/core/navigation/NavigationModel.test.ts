/*
 * Checks the look-ups of the main menu on small trees built by hand. `page` makes raw records, and
 * `makeMenu` runs them through `NavigationTransform.navigation` into a new model, so preparation
 * and look-up are tested together. `findNavItem` reads the shared `NavigationModel` instead, and
 * titles and messages also depend on the shared route and on `User`. These three are therefore
 * reset after each test.
 */
import { __UNSAFE__, User } from '@tovu/runtime';
import { afterEach, expect, test } from 'vitest';
import { findNavItem, NavigationModel, NavigationModelClass } from './NavigationModel';
import { NavigationTransform } from './NavigationTransform';
import type { MenuRecord, MenuTrees } from './navItems';

/**
 * The model reads this same object, so assigning to it changes the page that `getFeatureTitle` and
 * `getGlobalMessage` answer for.
 */
const route = __UNSAFE__.router.state;

afterEach(() => {
  Object.assign(route, { ref: '', feature: '' });
  User.set({ company: undefined });
  NavigationModel.set(NavigationTransform.navigation({}));
});

function makeMenu(trees: Partial<MenuTrees>) {
  const menu = new NavigationModelClass();
  menu.set(NavigationTransform.navigation(trees));
  return menu;
}

/**
 * The label is the address in capitals, so an expected label such as "B?X=1" shows which entry was
 * found. `more` comes last and can replace the other values.
 */
function page(url: string, children: MenuRecord[] = [], more: Partial<MenuRecord> = {}) {
  return { url, label: url.toUpperCase(), visible: true, children, ...more };
}

const labels = (items: { label?: string }[]) => items.map(({ label }) => label);

test('the first tree with a match answers: employee, manager, settings', () => {
  const menu = makeMenu({
    favorites: [page('fav')],
    employee: [page('a', [page('b?x=1'), page('b?x=2')])],
    manager: [page('b'), page('c')],
    settings: [page('c'), page('d')],
  });
  // With queries ignored, both employee pages match "b", so the search stops there and doesn't
  // reach the manager's "b".
  expect(labels(menu.getNavItems('b'))).toEqual(['B?X=1', 'B?X=2']);
  // With queries compared, "b?x=1" and "b?x=2" don't match "b", so the manager's entry answers.
  expect(labels(menu.getNavItems('b', false, false))).toEqual(['B']);
  // The manager and settings trees both have "c"; the earlier tree, with id 2, wins.
  expect(menu.getNavItems('c')[0]?.tabId).toBe(2);
  expect(menu.getNavItems('d')[0]?.tabId).toBe(3);
  // Favorites are searched only on request, and then instead of the employee tree: "fav" isn't
  // found without the flag, nor "a" with it.
  expect([menu.getNavItems('fav'), menu.getNavItems('a', true)]).toEqual([[], []]);
  // The look-ups above have already built indexes. `set` has to drop them, or "d" would still be
  // found in the old settings tree.
  menu.set(NavigationTransform.navigation({ employee: [page('d')] }));
  expect(menu.getNavItems('d')[0]?.tabId).toBe(1);
});

test('an entry that is always expanded hides what comes after it', () => {
  const expanded = { always_expanded: true, defaultURL: 'x' };
  const below = makeMenu({
    employee: [
      page('top', [page('a'), page('only', [page('a')], expanded), page('a')]),
      page('next', [page('a')]),
    ],
    settings: [page('only')],
  });
  // Below the top level, an expanded entry hides its own pages and its later siblings, but not the
  // next section. Of the four entries "a", the first one in "top" and the one in "next" remain.
  expect(below.getNavItems('a').map(({ parent }) => parent?.url)).toEqual(['top', 'next']);
  // The expanded entry isn't found by its own address either, so the settings tree answers with
  // its "only".
  expect(below.getNavItems('only')[0]?.tabId).toBe(3);
  // A search by ref takes no notice of expanded entries and finds all four.
  expect(below.getNavItemsByRef('a')).toHaveLength(4);

  // At the top level an expanded entry answers for every path tried here, even for "a", which
  // stands before it, and for an unknown one. It comes back without its children, while the search
  // by ref still finds its page "b".
  const onTop = makeMenu({ employee: [page('a'), page('only', [page('b')], expanded)] });
  for (const path of ['a', 'b', 'unknown']) {
    expect(onTop.getNavItems(path)).toMatchObject([{ url: 'only', children: [] }]);
  }
  expect(labels(onTop.getNavItemsByRef('b'))).toEqual(['B']);
});

test('a page without an entry has the stack of the page above it', () => {
  const menu = makeMenu({ employee: [page('a', [page('a/b', [page('a/b/c')])])] });
  expect(labels(menu.getNavStack('a/b/c'))).toEqual(['A/B/C', 'A/B', 'A']);
  // Nothing matches "a/b/new/edit" or "a/b/new", so the path is shortened twice, to "a/b", whose
  // stack is returned.
  expect(labels(menu.getNavStack('a/b/new/edit'))).toEqual(['A/B', 'A']);
  expect(menu.getLatestNavItem('a/b/new')?.url).toBe('a/b');
  expect([menu.hasThirdLevelNav('a/b/c'), menu.hasThirdLevelNav('a/b')]).toEqual([true, false]);
  // A path without a slash can't be shortened further, which ends the search with an empty stack.
  expect(menu.getNavStack('unknown')).toEqual([]);
});

test('a menu that is not there yet has an answer to everything', () => {
  // `set` is never called here, so the answers come from the empty trees that the fields start
  // with.
  const menu = new NavigationModelClass();
  expect([menu.getDefaultTab(), menu.getFeatureTitle(), menu.getTodoLink()]).toEqual([
    'blank',
    '',
    undefined,
  ]);
  // `toEqual` ignores properties that are undefined, so the missing `directNavigationLink` needs
  // no mention.
  expect(menu.getTodoDirectNavigationAttrs()).toEqual({ isDirectNavigationEnabled: false });
  expect(menu.employeeCanViewProfile()).toBe(false);
});

test('the links and titles that other parts ask for', () => {
  User.set({ company: { head_message: 'Welcome' } });
  const menu = makeMenu({
    favorites: [page('fav', [], { external_id: 'x1' })],
    employee: [
      page('dashboard', [page('dashboard/home')]),
      page('employee', [page('employee/home')]),
      page('todo', [page('todo/todoList'), page('todo/mailbox')]),
    ],
    manager: [page('team', [page('team/people', [], { external_id: 'x1', global_message: 'M' })])],
  });
  expect(menu.getDefaultTab()).toBe('dashboard/home');
  expect(menu.employeeCanViewProfile()).toBe(true);
  expect([menu.getTodoLink(), menu.getTodoListLink()]).toEqual(
    Array(2).fill('data-view=todo/todoList'),
  );
  expect([menu.getMailboxNotificationLink(), menu.getCheckListLink()]).toEqual([
    'data-view=todo/mailbox',
    undefined,
  ]);
  // The favorite has the same external id, but favorites aren't in the plain list, so the
  // manager's page is found.
  expect(menu.getNavItemByExternalId('x1')).toMatchObject({ url: 'team/people' });
  expect(menu.getPlainMenuItems()[0]).not.toHaveProperty('children');

  // The title comes from the top of the page's stack, "team", but the message from the page's own
  // entry.
  Object.assign(route, { ref: 'team/people', feature: 'team' });
  expect([menu.getFeatureTitle(), menu.getGlobalMessage()]).toEqual(['TEAM', 'M']);
  // The ref is still "team/people"; the feature alone switches the title to the company's message.
  Object.assign(route, { feature: 'dashboard' });
  expect(menu.getFeatureTitle()).toBe('Welcome');
});

test('an entry is found by its whole address alone', () => {
  NavigationModel.set(NavigationTransform.navigation({ employee: [page('a?x=1'), page('b')] }));
  expect(findNavItem({ path: 'a?x=1' })?.url).toBe('a?x=1');
  expect(findNavItem({ path: 'a' })).toBeUndefined();
  // The fallback is tried only after the first address has found nothing.
  expect(findNavItem({ path: 'a', fallbackPath: 'b' })?.url).toBe('b');
});

test('no answer of the service takes the methods of the menu', () => {
  // `JSON.parse` makes "__proto__" an ordinary own property, which an object literal wouldn't.
  // Assigned to the model like other values, it would replace the model's prototype, and
  // `getNavItems` would be gone.
  const menu = makeMenu(JSON.parse('{ "employee": [{ "url": "a" }], "__proto__": {} }'));
  expect(menu.getNavItems('a')).toHaveLength(1);
});
