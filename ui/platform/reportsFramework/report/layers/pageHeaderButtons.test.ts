/*
 * Checks how a page's buttons are sorted into three lists, which of them the screen's metadata
 * lets through, how many stay outside the menu and which definitions are refused.
 */
import { expect, test } from 'vitest';
import { ScreenMetadata } from '../../../services/screenMetadata/ScreenMetadata';
import { buildPageHeaderButtons, limitButtons, type PageHeaderButton } from './pageHeaderButtons';

/**
 * Static and not an icon by default, so each test names only what differs.
 */
const button = (id: string, more: Partial<PageHeaderButton> = {}): PageHeaderButton => ({
  id,
  component: () => null,
  isStatic: true,
  isIcon: false,
  ...more,
});
/**
 * The order follows the returned object: buttons, icon buttons, collapsed buttons.
 */
const listIds = (lists: ReturnType<typeof buildPageHeaderButtons>) =>
  Object.values(lists).map((list: PageHeaderButton[]) => list.map(({ id }) => id).join());

test('buttons stand where they belong, as far as the screen allows them', () => {
  // The screen knows only 'approve', so `hidden` is left out, while `yes` finds that control
  // through its `metaId`. `menu` is an icon as well, but being collapsed decides, so it lands in
  // the menu.
  const screenData = new ScreenMetadata([{ id: 'approve', visible: true }]);
  const lists = buildPageHeaderButtons({
    screenData,
    buttons: [
      button('help'),
      button('menu', { isIcon: true, isCollapsed: true }),
      button('star', { isIcon: true }),
      button('hidden', { isStatic: false }),
      button('yes', { isStatic: false, metaId: 'approve' }),
    ],
  });
  expect(listIds(lists)).toEqual(['help,yes', 'star', 'menu']);
  expect(lists.buttons[1]?.metadata).toEqual({ id: 'approve', visible: true });
});

test('of many buttons the last three stay outside the menu', () => {
  // Five buttons are two more than the limit of three, so a and b move to the menu, ahead of z,
  // which was already there.
  const buttons = ['a', 'b', 'c', 'd', 'e'].map((id) => button(id));
  const all = buildPageHeaderButtons({ buttons: [...buttons, button('z', { isCollapsed: true })] });
  expect(listIds(limitButtons(all))).toEqual(['c,d,e', '', 'a,b,z']);
});

// Each row breaks a single rule. The last one passes the check of the definitions and fails later,
// because a button that isn't static needs the screen's metadata.
test.each<[Partial<PageHeaderButton>[], string]>([
  [[{}], '"id" is missed'],
  [[button('a'), button('a')], '"id" duplicated'],
  [[button('a', { component: undefined })], '"component" is missed'],
  [[button('a', { isIcon: undefined })], '"isIcon" is missed'],
  [[button('a', { isStatic: false })], 'screenData'],
])('buttons %j are refused', (buttons, reason) => {
  expect(() => buildPageHeaderButtons({ buttons: buttons as PageHeaderButton[] })).toThrow(reason);
});
