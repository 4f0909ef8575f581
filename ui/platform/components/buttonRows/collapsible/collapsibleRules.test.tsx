/*
 * Checks the rules of collapsible button rows without rendering them. The first tests feed made-up
 * widths to computeVisibilityMap and compare which items stay; the last one checks how nested
 * children are flattened into one list of items with keys, groups and weights.
 */
import { expect, test } from 'vitest';
import { FilterActionsPopover } from '../../popovers/menus/FilterActionsPopover';
import type { ItemWeight } from './collapsibleConstants';
import {
  CollapsibleIcon,
  CollapsibleItem,
  Group,
  GroupIcons,
  GroupLinks,
} from './collapsibleItems';
import { computeVisibilityMap } from './computeVisibilityMap';
import { normalizeCollapsibleChildren } from './normalizeCollapsibleChildren';

type RowItem = { key: string; width: number; weight?: ItemWeight; groupKey?: string };
const three: RowItem[] = ['a', 'b', 'c'].map((key) => ({ key, width: 100 }));
/**
 * On a desktop these rank, from least to most significant: first, plain, one, two, icon, link. On
 * a phone, "first" moves to the top.
 */
const weighted: RowItem[] = [
  { key: 'first', width: 50, weight: 'MOST_SIGNIFICANT_MOBILE_ONLY' },
  { key: 'two', width: 50, weight: 2 },
  { key: 'link', width: 50, weight: 'LINKS_DEFAULT' },
  { key: 'one', width: 50, weight: 1 },
  { key: 'icon', width: 50, weight: 'ICONS_DEFAULT' },
  { key: 'plain', width: 50 },
];
/**
 * The items around "a" have no group, so the group changes twice and the row needs two separators:
 * 300 + 2 * 10 = 320px.
 */
const grouped: RowItem[] = [
  { key: 'x', width: 100 },
  { key: 'a', width: 100, groupKey: 'A' },
  { key: 'y', width: 100 },
];

// A full row must be narrower than the width, so 300px of buttons fit in 301 but not in 300. Once
// something has to leave, the popover's 40px are taken off first: a width of 241 leaves 201,
// enough for two buttons of 100px or four of 50px.
test.each<[name: string, items: RowItem[], width: number, options: object, kept: string]>([
  ['a row without a width yet', three, Number.POSITIVE_INFINITY, {}, 'a b c'],
  ['all, since the popover needs no room', three, 301, {}, 'a b c'],
  ['an exact fit', three, 300, {}, 'b c'],
  ['entries that are always in the popover', three, 301, { hasCollapsedChildren: true }, 'b c'],
  ['the left one leaves first', three, 241, {}, 'b c'],
  ['the right one leaves first', three, 241, { isHideFromRight: true }, 'a b'],
  ['no room at all', three, 20, {}, ''],
  ['weights', weighted, 241, {}, 'two link one icon'],
  ['weights on a phone', weighted, 241, { isMobile: true }, 'first two link icon'],
  ['weights, hidden from the right', weighted, 141, { isHideFromRight: true }, 'first plain'],
  ['separators need room', grouped, 320, {}, 'a y'],
  ['separators that fit', grouped, 321, {}, 'x a y'],
])('what stays in the row: %s', (_, items, width, options, kept) => {
  const widths = new Map(items.map((item) => [item.key, item.width]));
  const measures = { width, widths, popoverWidth: 40, separatorWidth: 10 };
  const { visibilityMap, isAllVisible } = computeVisibilityMap(items, measures, options);
  // True in the map means that the item moves to the popover. The kept keys are listed in row
  // order, not in order of weight.
  const keptKeys = items.filter(({ key }) => !visibilityMap.get(key)).map(({ key }) => key);
  expect(keptKeys.join(' ')).toBe(kept);
  expect(isAllVisible).toBe(keptKeys.length === items.length);
});

// Without a measured width, an item gets no entry in the map, which counts as staying.
test('an item that takes no room always stays', () => {
  const measures = { width: 10, widths: new Map(), popoverWidth: 40, separatorWidth: 10 };
  expect(computeVisibilityMap([{ key: 'empty' }], measures).visibilityMap.size).toBe(0);
});

test('items and groups of items become one list', () => {
  const filter = (
    <FilterActionsPopover
      key="status"
      options={[{ value: 'open', name: 'Open' }]}
      selectedItem={{ value: 'open', name: 'Open' }}
      onFilterChange={() => {}}
    />
  );
  // The false entry has to vanish, as conditional children often leave one behind. Children
  // without a key are numbered within their group, as in "i-0".
  const children = [
    <b key="plain">Save</b>,
    false,
    <Group key="g" title="Approval">
      <b key="x">Approve</b>
      <CollapsibleItem key="y" weight={3}>
        Refuse
      </CollapsibleItem>
    </Group>,
    <GroupIcons key="i" titleCollapsed="Files" countCollapsed={2}>
      <b>Files</b>
      <CollapsibleIcon titleCollapsed="Notes" weight="MOST_SIGNIFICANT_MOBILE_ONLY" />
    </GroupIcons>,
    <GroupLinks key="l">
      <a href="/help">Help</a>
    </GroupLinks>,
    filter,
  ];
  const describe = (mode?: 'COLLAPSED_CHILDREN') =>
    normalizeCollapsibleChildren(
      children,
      (item, type) => [
        type,
        item.key,
        item.groupKey,
        item.weight,
        item.titleGroup ?? item.titleCollapsed,
      ],
      mode,
    );
  // An icon's own title wins over that of its group, but its own weight doesn't: "Notes" still
  // gets ICONS_DEFAULT.
  const common = [
    ['ITEM', 'plain', undefined, undefined, undefined],
    ['ITEM', 'g-x', 'g', undefined, 'Approval'],
    ['ITEM', 'g-y', 'g', 3, 'Approval'],
    ['ICON', 'i-0', 'i', 'ICONS_DEFAULT', 'Files'],
    ['ICON', 'i-1', 'i', 'ICONS_DEFAULT', 'Notes'],
    ['LINK', 'l-0', 'l', 'LINKS_DEFAULT', undefined],
  ];
  expect(describe()).toEqual([...common, ['ITEM', 'status', undefined, undefined, undefined]]);
  // In this mode the filter is replaced by one item per option, grouped under the filter's key.
  expect(describe('COLLAPSED_CHILDREN')).toEqual([
    ...common,
    ['ITEM', 'status-open', 'status', undefined, undefined],
  ]);
});
