/*
 * Renders pictures, buttons and groups in a browser and checks the text, classes and accessible
 * names that result. Later changes to a person arrive through events on the shared `personEvents`,
 * and the tests wait until the new state is rendered. Photos are inline SVG drawings or an empty
 * data address, so loading, failing and proportions can be tested without a server.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DarkBackgroundThemingComp } from '../theming/themeSurfaces';
import { personEvents } from './personEvents';
import { UserPicture, type UserPictureProps } from './UserPicture';
import { UserPictureButton } from './UserPictureButton';
import { UserPictureGroup, type UserPictureGroupProps } from './UserPictureGroup';
import { getAccountColor } from './useUserPictureColor';

/**
 * Set again before each test, because the toggles are shared state and one test below empties
 * them.
 */
const TOGGLES = ['ENABLE_VISUAL_REFRESH_STYLES', 'REPORTS_UI_MODERNIZATION_R105'];
beforeEach(() => User.set({ company: { toggles: TOGGLES } }));

/**
 * The width and height become the natural size of the image, from which the picture chooses its
 * fill class.
 */
const drawPhoto = (width: number, height: number) =>
  `data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' width='${width}' height='${height}'/>`;
/**
 * Higher than wide, so it gets the vertical fill.
 */
const TALL = drawPhoto(30, 40);

// Class names are compared as whole strings, so their order counts too. Initials keep the case of
// the name ("aN"), and a first letter made of two UTF-16 units stays whole. With a size,
// `m-rounded` is left out although `isRounded` is true by default. In the last row the id alone
// would give blue, but `colorModifier` wins.
test.each<[UserPictureProps, string, string]>([
  [{ first_name: 'amélie', last_name: 'Novák' }, 'aN', 'c-user-picture m-rounded'],
  [{ first_name: 'Amélie', abbr: 'ÁN', isRounded: false }, 'ÁN', 'c-user-picture'],
  [{ first_name: '𝒜da', size: 'small' }, '𝒜', 'c-user-picture m-has-size m-small'],
  [{}, '', 'c-user-picture no-photo icon-username m-rounded'],
  [{ size: 'small' }, '', 'c-user-picture m-has-size m-small m-no-photo icon-username'],
  [{ abbr: 'A', accountId: 12345 }, 'A', 'm-yellow c-user-picture m-rounded'],
  [{ abbr: 'A', accountId: 1, colorModifier: 'm-red' }, 'A', 'm-red c-user-picture m-rounded'],
])('%j shows "%s" as %s', async (props, initials, className) => {
  const { container } = await render(<UserPicture {...props} />);
  expect(container.textContent).toBe(initials);
  expect(container.firstElementChild?.className).toBe(className);
});

// The id is hashed as text, so 12345 and "12345" get the same colour. For "1" the hash is its
// character code 49, and 49 % 8 = 1 picks the second colour, blue; "7" has code 55, and 55 % 8 = 7
// picks the last. Eleven digits overflow 32 bits, which must still give a valid index.
test.each([
  ['1', 'm-blue'],
  ['7', 'm-orchid'],
  [12345, 'm-yellow'],
  ['99999999999', getAccountColor(99999999999)],
])('account %s has the colour %s', (accountId, color) => {
  expect(getAccountColor(accountId)).toBe(color);
});

test('there are no colours on dark surfaces and in the older look', async () => {
  const picture = <UserPicture abbr="A" colorModifier="m-red" />;
  const screen = await render(<DarkBackgroundThemingComp>{picture}</DarkBackgroundThemingComp>);
  expect(screen.container.querySelector('.m-red')).toBeNull();
  // The dark surface is gone in the next render, so there the missing `m-red` is due to the
  // toggles alone.
  User.set({ company: { toggles: [] } });
  await screen.rerender(picture);
  expect(screen.container.firstElementChild?.className).toBe(
    'm-visual-refresh-disabled c-user-picture m-report-modernization-105-disabled m-rounded',
  );
});

test('a picture follows the changes of its own account', async () => {
  const { container } = await render(
    <UserPicture accountId="12" first_name="Amélie" last_name="Novák" photo_href="data:," />,
  );
  const picture = container.firstElementChild as HTMLElement;
  // The photo can't be loaded, so the initials are shown.
  await vi.waitFor(() => expect(picture.textContent).toBe('AN'));

  // Takes any kind of id, because ids are compared as numbers and may arrive as text.
  const change = (accountId: unknown, photo_href: string | null) =>
    personEvents.publish('photoUpdated', { accountId, hrefData: { photo_href } });
  // An empty id must match no account, and 13 is another account. Both photos are published before
  // the name change, so if one were taken up, it would have replaced the initials that the next
  // wait looks for.
  change('', TALL);
  change(13, TALL);
  personEvents.publish('lastName', { accountId: 12, lastName: 'Żak' });
  await vi.waitFor(() => expect(picture.textContent).toBe('AŻ'));
  expect(picture.querySelector('img')).toBeNull();

  // "0012" and "12" are the same number, so this photo is taken up, and its 30 by 40 pixels make
  // it vertical.
  change('0012', TALL);
  await vi.waitFor(() => expect(picture).toHaveClass('m-portrait', 'm-fill-vertical'));
  // Without a photo the initials return, with the last name from the earlier event. The fill of
  // the old photo must not stay behind as a class.
  change(12, null);
  await vi.waitFor(() => expect(picture.textContent).toBe('AŻ'));
  expect(picture).not.toHaveClass('m-portrait');
});

// Both accounts have the same names in their props, so a reset that looked at the props alone
// would miss the change of person.
test('the next account in a picture gets nothing of the one before', async () => {
  const picture = (accountId: number) => (
    <UserPicture accountId={accountId} first_name="Amélie" last_name="Novák" />
  );
  const screen = await render(picture(1));
  personEvents.publish('lastName', { accountId: 1, lastName: 'Żak' });
  await vi.waitFor(() => expect(screen.container.textContent).toBe('AŻ'));
  personEvents.publish('photoUpdated', { accountId: 1, hrefData: { photo_href: TALL } });
  await vi.waitFor(() => expect(screen.container.querySelector('img')).not.toBeNull());
  await screen.rerender(picture(2));
  // Checked without waiting: the state is reset during the render itself, so the old photo isn't
  // shown even for a moment.
  expect(screen.container.querySelector('img')).toBeNull();
  expect(screen.container.textContent).toBe('AN');
});

test('a press on a picture goes to its owner only', async () => {
  const onClick = vi.fn();
  const onOuterClick = vi.fn();
  const { container } = await render(
    // biome-ignore lint/a11y/noStaticElementInteractions: only counts the clicks that bubble.
    // biome-ignore lint/a11y/useKeyWithClickEvents: only counts the clicks that bubble.
    <div onClick={onOuterClick}>
      <UserPictureButton abbr="A" ariaLabel="Profile" isLink onClick={onClick} isEditable />
      <UserPictureButton abbr="B" isA11yDisabled isEditable size="xx-large" />
    </div>,
  );
  const address = location.href;
  await page.getByRole('link', { name: 'Profile' }).click();
  // Without arguments, this also checks that a link passes no event on.
  expect(onClick).toHaveBeenCalledExactlyOnceWith();
  expect(onOuterClick).not.toHaveBeenCalled();
  // If the browser followed the link's `#`, it would be added to the address.
  expect(location.href).toBe(address);
  // Both pictures are editable, but the largest size has no edit icon.
  expect(container.querySelectorAll('.icon-edit')).toHaveLength(1);
  // The first picture is a link, and the second is hidden from the accessibility tree, so neither
  // is found as a button.
  expect(page.getByRole('button').elements()).toHaveLength(0);
});

test('the initials that a button shows belong to its name, but not to its title', async () => {
  const mount = (photo_href: string) => (
    <UserPictureButton
      accountId={12}
      first_name="Amélie"
      last_name="Novák"
      photo_href={photo_href}
      ariaLabel="Profile"
    />
  );
  const screen = await render(mount(''));
  const button = screen.getByRole('button');
  await expect.element(button).toHaveAttribute('aria-label', 'Profile AN');
  await expect.element(button).toHaveAttribute('title', 'Profile');
  personEvents.publish('lastName', { accountId: 12, lastName: 'Żak' });
  await expect.element(button).toHaveAttribute('aria-label', 'Profile AŻ');
  // The initials leave the name as soon as there is a photo address, before the image has loaded.
  await screen.rerender(mount(TALL));
  await expect.element(button).toHaveAttribute('aria-label', 'Profile');
});

/**
 * The `abbr` is the person's position, so the group's text tells which pictures are shown. The
 * second person has an empty full name and must be announced by the first name. From the fourth on
 * there is no name at all.
 */
const listUsers = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    accountId: index + 1,
    abbr: `${index + 1}`,
    full_name: ['Amélie Novák', '', 'Bram Ødegård'][index],
    first_name: index === 1 ? 'Íris' : undefined,
  }));
const Individual = { type: 'individual' } as const;

// The counter takes one of the places: five people in four places give three pictures and "+2".
// For 150 people in three places, 148 are hidden, which is shown as "99+" after "12". Spoken
// numbers count everybody, so the label says "5 users". The closing full stop appears only with a
// prefix and when nobody is hidden.
test.each<[number, Partial<UserPictureGroupProps>, string, string | null]>([
  [4, {}, '1234', null],
  [5, {}, '123+2', null],
  [150, { maxItemsShown: 3 }, '1299+', null],
  [5, { interactiveVariant: 'button' }, '123+2', '5 users'],
  [
    2,
    { announcementConfig: { type: 'group', prefixText: 'Shared with' } },
    '12',
    'Shared with 2 users',
  ],
  [2, { announcementConfig: Individual }, '12', 'Users: Amélie Novák, Íris'],
  [
    3,
    { announcementConfig: { ...Individual, prefixText: 'With' } },
    '123',
    'With Amélie Novák, Íris, Bram Ødegård.',
  ],
  [
    3,
    { announcementConfig: Individual, maxItemsShown: 2 },
    '1+2',
    'Users: Amélie Novák and 2 more',
  ],
])('of %i users with %j "%s" are shown, and read as %j', async (count, props, shown, label) => {
  const { container } = await render(<UserPictureGroup users={listUsers(count)} {...props} />);
  const group = container.firstElementChild;
  expect(group?.textContent).toBe(shown);
  expect(group?.getAttribute('aria-label')).toBe(label);
  // A group has either a label or `aria-hidden`, never both.
  expect(group?.getAttribute('aria-hidden')).toBe(label ? null : 'true');
});
