/*
 * Checks how raw menu records become entries: their derived fields, their visibility on the
 * desktop and in the phone shell, and the tab shown first. `NavigationTransform.navigation`
 * changes its input in place, so tests that use the same records again pass it a clone. One test
 * also puts incomplete records through the model's look-ups. The device, the environment and the
 * session are shared, and are put back after each test.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { emptyEachPart } from '../../runtime/objects/emptyEachPart';
import { Device } from '../shell/Device';
import { readEnv } from '../shell/env';
import { NavigationModelClass } from './NavigationModel';
import { NavigationTransform } from './NavigationTransform';
import type { MenuRecord } from './navItems';

/**
 * Kept from before the tests, so that `afterEach` can restore it.
 */
const { hybrid } = Device;

afterEach(() => {
  vi.unstubAllGlobals();
  Object.assign(Device, { hybrid });
  User.set({ session: { remote: false } });
});

/**
 * Both values are needed: `Device.hybrid` decides which entries are visible, and the environment
 * decides whether a saved settings tab is offered.
 */
function runInPhoneShell() {
  Object.assign(Device, { hybrid: true });
  vi.stubGlobal('env', readEnv('hybrid/ios'));
}

test('entries get what menus draw them by, and know the one above', () => {
  const { employee, context, counters } = NavigationTransform.navigation({
    employee: [
      {
        url: 'time/sheet?view=week',
        context: true,
        counter: { type: 'TIME' },
        children: [
          { url: 'time/off', visible: true, counter: { type: 'OFF' } },
          { url: 'time/old', visible: false },
        ],
      },
    ],
    settings: [{ url: '?all', context: true, counter: { type: 'ALL' } }],
  });
  const [top] = employee;
  // One of the two children is visible. That is enough for the submenu class and for a link that
  // opens the menu instead of a page.
  expect(top).toMatchObject({
    locator: 'time-sheet?view=week',
    className: 'submenu next',
    tabId: 1,
    hasChildren: true,
    hasVisibleChildren: true,
    navigate: 'data-menu=time-sheet?view=week',
  });
  expect(top?.children[0]).toMatchObject({ navigate: 'data-view=time/off', className: '' });
  // `toBe` demands the same object: a copy of the parent would miss later changes to it.
  expect(top?.children[0]?.parent).toBe(top);
  // Context addresses lose their query, but "?all" has nothing before its query and stays whole.
  // Counters stand in menu order, a parent before its children, through all trees.
  expect([context, counters]).toEqual([
    { 'time/sheet': true, '?all': true },
    ['TIME', 'OFF', 'ALL'],
  ]);
});

// Each row has a title, a record, and whether the entry is visible on the desktop and in the phone
// shell. The last two rows show that in the phone shell a section goes by its pages, not by its
// own flag.
test.each<[string, Omit<MenuRecord, 'url'>, boolean, boolean]>([
  ['a page', { visible: true, hybrid: true }, true, true],
  ['a page for the desktop', { visible: true, hybrid: false }, true, false],
  ['a hidden page', { visible: false }, false, false],
  [
    'a section whose pages are all for the desktop',
    { visible: true, children: [{ url: 'a', visible: true, hybrid: false }] },
    true,
    false,
  ],
  [
    'a hidden section with a page for the phone',
    { visible: false, children: [{ url: 'a', visible: true, hybrid: true }] },
    false,
    true,
  ],
])('%s', (_, record, isOnDesktop, isInPhoneShell) => {
  // The first run overwrites `visible` in the record, so without a clone the second run would
  // start from the first one's result.
  const isVisible = () =>
    NavigationTransform.navigation({ employee: [{ url: 'x', ...structuredClone(record) }] })
      .employee[0]?.visible;
  expect(isVisible()).toBe(isOnDesktop);
  runInPhoneShell();
  expect(isVisible()).toBe(isInPhoneShell);
});

const section = (name: string) => ({
  url: name,
  label: name,
  visible: true,
  defaultURL: `${name}/a`,
  counter: { type: name },
  children: [
    { url: `${name}/a`, label: 'A', visible: true },
    { url: `${name}/b`, label: 'B', visible: true },
  ],
});

// Each case puts a varied form of the section "odd" before an intact "dashboard", which must come
// through with its default page and its stack.
test.each(emptyEachPart([section('odd')]))(
  'an entry without $path takes no other away',
  ({ record }) => {
    const employee = structuredClone([...record, section('dashboard')]);
    // Counted before `navigation` runs, since that replaces the children in place. It is 1 if at
    // least one page still has an address.
    const pagesLeft = employee[0]?.children?.some((page) => page?.url) ? 1 : 0;
    const model = new NavigationModelClass();
    model.set(NavigationTransform.navigation({ employee }));
    expect(model.getDefaultTab()).toBe('dashboard/a');
    expect(model.getNavStack('dashboard/b').map(({ label }) => label)).toEqual(['B', 'dashboard']);
    // Matches pages such as "odd/a", but not the section "odd" itself.
    const pages = model.getPlainMenuItems().filter(({ url }) => /^odd\/./.test(url));
    expect(pages.length).toBeGreaterThanOrEqual(pagesLeft);
  },
);

test('the saved tab is shown as long as there is something in it', () => {
  const page = [{ url: 'a' }];
  // `selected` is a position in `NAV_TABS`. There is no tab at 9, so the first tab with entries is
  // chosen.
  const choose = (selected: number, trees = { employee: page, manager: page, settings: page }) =>
    NavigationTransform.navigation(structuredClone(trees), { selected }).selected;
  expect([choose(2), choose(3), choose(0), choose(9)]).toEqual([
    'manager',
    'settings',
    'employee',
    'employee',
  ]);
  // With every tree empty there is no tab to choose.
  expect(NavigationTransform.navigation({}).selected).toBeUndefined();
  runInPhoneShell();
  // The phone shell doesn't offer the saved settings tab, so the choice falls to the first tab
  // with entries.
  expect(choose(3)).toBe('employee');
  User.set({ session: { remote: true } });
  // A remote session always gets the settings, whatever was saved, and even though the phone shell
  // is still active here.
  expect(choose(1)).toBe('settings');
});
