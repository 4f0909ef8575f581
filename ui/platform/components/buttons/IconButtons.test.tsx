/*
 * Renders the icon buttons in a real browser and checks their classes, names, attributes and
 * clicks. Services such as `BackButtonService` and `FullscreenService` are spied on, and their
 * events are published by hand, so that the tests control what the buttons are told. The user's
 * toggles are set before each test, as the look depends on them.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FULL_SCREEN_EVENTS, FullscreenService } from '../../core/dom/FullscreenService';
import { BackButtonService } from '../../core/navigators/BackButtonService';
import { CompactIconButtonsOn, CompactOn } from '../density/Density';
import { AIButton } from './AIButton';
import { ArrowButton } from './ArrowButton';
import { BackButton } from './BackButton';
import { Button } from './Button';
import { CloseIconButton } from './CloseIconButton';
import { ExpandButton } from './ExpandButton';
import { FullScreenButton } from './FullScreenButton';
import { IconButton, type IconButtonProps } from './IconButton';
import { IconButtonCollapsible } from './IconButtonCollapsible';
import { iconButtonIconProps } from './iconButtonIconProps';

// The class lists below are compared exactly, so they hold for this toggle and may differ without
// it.
beforeEach(() => User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } }));

// `classes` are expected in addition to "c-icon-button", and `compactClasses` in addition to both
// in compact surroundings. The last row also shows that a modifier set to false, "m-large",
// doesn't appear.
test.each<[name: string, props: IconButtonProps, classes: string, compactClasses: string]>([
  ['an icon', { iconName: 'icon-edit' }, 'm-only-icons m-one-icon', 'm-compact m-small-icon'],
  ['a label', { children: 'save' }, '', 'm-compact m-small-icon'],
  [
    'two icons and a label',
    { iconName: 'icon-edit', rightIcon: 'icon-field-dpd', children: 'save' },
    '',
    'm-compact m-small-icon',
  ],
  ['a box', { children: 'save', modifiers: 'm-box' }, 'm-box', 'm-compact-size m-small-icon'],
  [
    'a menu button',
    { children: 'save', modifiers: { 'm-dropdown-control': true, 'm-large': false } },
    'm-dropdown-control',
    'm-compact',
  ],
])('the classes of %s', async (_, props, classes, compactClasses) => {
  await render(
    <>
      <IconButton {...props} />
      <CompactOn>
        <CompactIconButtonsOn>
          <IconButton {...props} buttonClasses="last" />
        </CompactIconButtonsOn>
      </CompactOn>
    </>,
  );
  // The elements come in document order: first the button in normal surroundings, then the compact
  // one.
  const [normal, compact] = page
    .getByRole('button')
    .elements()
    .map((button) => button.className.split(' '));
  // For an empty `classes` the text ends with a space. Without `trim`, splitting it would add an
  // empty name to the expected list.
  const names = `c-icon-button ${classes}`.trim().split(' ');
  expect(normal?.toSorted()).toEqual(names.toSorted());
  // `buttonClasses` must follow the modifiers. This is checked separately, because the comparison
  // below sorts the names and so ignores their order.
  expect(compact?.at(-1)).toBe('last');
  expect(compact?.toSorted()).toEqual([...names, ...compactClasses.split(' '), 'last'].toSorted());
});

test('labels begin with a capital, and attributes reach the button', async () => {
  const buttonRef = vi.fn();
  // `title` is given twice on purpose: `attrs` is spread after the other attributes, so "Send"
  // must win over "Send it".
  await render(
    <IconButton
      name="send"
      title="Send it"
      attrs={{ title: 'Send', lang: 'en' }}
      buttonRef={buttonRef}
    >
      send now
    </IconButton>,
  );
  const button = page.getByRole('button', { name: 'Send now' });
  await expect.element(button).toHaveAttribute('data-test', 'IconButton--send');
  await expect.element(button).toHaveAttribute('title', 'Send');
  expect(buttonRef).toHaveBeenCalledWith(button.element());
  // Spaces are removed from an icon name, even those inside it. Modifiers without an icon name
  // give undefined, so that `IconButton` renders no `<i>` element.
  expect(iconButtonIconProps(' icon edit ')?.className).toBe('c-icon-button__icon iconedit');
  expect(iconButtonIconProps({ modifiers: 'm-small' })).toBeUndefined();
});

test('an expanding button is named once, and keeps the press to itself', async () => {
  // The same spy serves both buttons, which is why the last call is checked after each click.
  const onToggle = vi.fn();
  const onRowClick = vi.fn();
  const screen = await render(
    // biome-ignore lint/a11y/useKeyWithClickEvents: stands for a table row that opens on a click.
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a table row that opens on a click.
    <div onClick={onRowClick}>
      <ExpandButton onToggle={onToggle} />
      <ExpandButton isExpanded onToggle={onToggle} expandedLabel="Less" collapsedLabel="More" />
    </div>,
  );
  const expand = screen.getByRole('button', { name: 'Expand' });
  await expect.element(expand).toHaveAttribute('title', 'Expand');
  await expand.click();
  // The button reports the state it wants, not the one it has. Nobody stores the value here, so
  // the button itself stays collapsed.
  expect(onToggle).toHaveBeenLastCalledWith(true);

  const less = screen.getByRole('button', { name: 'Less' });
  // The visible label "Less" already names the button, so neither the title nor `aria-label` may
  // repeat it.
  await expect.element(less).not.toHaveAttribute('title');
  await expect.element(less).not.toHaveAttribute('aria-label');
  await expect.element(less).toHaveAttribute('aria-expanded', 'true');
  await less.click();
  expect(onToggle).toHaveBeenLastCalledWith(false);
  expect(onRowClick).not.toHaveBeenCalled();
});

test('in a menu an icon says its name and count, and a push button stays what it was', async () => {
  const onClick = vi.fn();
  const link = <a href="/help">Help</a>;
  // `toBe` compares identity: the link must come back as the same element, not as a copy.
  expect(IconButtonCollapsible.convert(link)).toBe(link);
  await render(
    <>
      <IconButtonCollapsible title="Files" count={0} />
      <IconButtonCollapsible title="Comments" count={3} unread />
      {IconButtonCollapsible.convert(
        <Button label="print" iconClasses="icon-print" onClick={onClick} />,
      )}
      {IconButtonCollapsible.convert(<Button label="Lock" iconClasses="icon-lock" disabled />)}
    </>,
  );
  // The anchored pattern rules out "Files (0)", which a plain string would accept, since it also
  // matches a part of the text.
  await expect.element(page.getByRole('button', { name: 'Files' })).toHaveTextContent(/^Files$/);
  await expect.element(page.getByRole('button', { name: 'Comments (3)' })).toHaveClass('m-marked');
  // The converted label is a fragment, so `IconButton` doesn't capitalize "print". The query still
  // finds it, because names given as strings match regardless of case.
  await page.getByRole('button', { name: 'Print' }).click();
  expect(onClick).toHaveBeenCalledOnce();
  await expect.element(page.getByRole('button', { name: 'Lock' })).toBeDisabled();
});

test('the back button follows the way back, and leaves no fallback behind', async () => {
  // Replaces the getter, so that there is no way back at the first render. Together with
  // `isShowDisabled={false}`, the button is then left out.
  const isEnabled = vi
    .spyOn(BackButtonService, 'isBackButtonEnabled', 'get')
    .mockReturnValue(false);
  // Keeps the click from navigating. The two fallback spies below have no replacement and still
  // call the real methods.
  const goBack = vi.spyOn(BackButtonService, 'goBack').mockReturnValue();
  const clearFallback = vi.spyOn(BackButtonService, 'clearFallback');
  const registerFallback = vi.spyOn(BackButtonService, 'registerFallback');
  const screen = await render(<BackButton isShowDisabled={false} fallback="timesheets" />);
  expect(screen.getByRole('button').elements()).toEqual([]);
  expect(registerFallback).toHaveBeenCalledWith('timesheets');

  // The getter still returns false, so the button can appear only through the value of this event.
  BackButtonService.publish('BACK_BUTTON_STATE_CHANGE', true);
  const button = screen.getByRole('button', { name: 'Back' });
  await expect.element(button).toHaveTextContent('Back to list');
  await button.click();
  expect(goBack).toHaveBeenCalledWith();
  // Unmounted by hand, because the fallback must be cleared at that moment, and just once in the
  // whole test.
  await screen.unmount();
  expect(clearFallback).toHaveBeenCalledOnce();
  isEnabled.mockRestore();
});

test('the full-screen button shows what it will do, where the browser can do it', async () => {
  // `FullScreenButton` asks once when it is mounted and keeps the answer. The first button
  // therefore gets false and renders nothing, and the second gets true.
  vi.spyOn(FullscreenService, 'isEnabled').mockReturnValueOnce(false).mockReturnValue(true);
  // The button has to catch this refusal. Otherwise it would be an unhandled rejection, which
  // makes the test run fail.
  vi.spyOn(FullscreenService, 'toggle').mockRejectedValue(new Error('refused'));
  const screen = await render(<FullScreenButton />);
  expect(screen.getByRole('button').elements()).toEqual([]);

  await render(<FullScreenButton />);
  const button = page.getByRole('button', { name: 'Full screen' });
  // Polls for the icon, as React may render it some time after an event is published.
  const hasIcon = (icon: string) =>
    vi.waitFor(() => expect(button.element().querySelector(`.${icon}`)).not.toBeNull());
  // The refused click leaves the icon as it was. It changes with the events alone: `OPEN` brings
  // "icon-minimize", and `ERROR` brings back "icon-full-screen".
  await button.click();
  await hasIcon('icon-full-screen');
  FullscreenService.publish(FULL_SCREEN_EVENTS.OPEN);
  await hasIcon('icon-minimize');
  FullscreenService.publish(FULL_SCREEN_EVENTS.ERROR);
  await hasIcon('icon-full-screen');
});

test('a small assistant button without words has a name and the smallest logo', async () => {
  await render(<AIButton isIconOnly size="SMALL" />);
  const button = page.getByRole('button', { name: 'Navix AI' });
  // The whole class text is compared, so an additional class or another order fails too. The
  // button gets "m-small", but its logo gets "m-extra-small".
  expect(button.element().className).toBe('c-ai-button__button m-only-icon m-small');
  expect(button.element().querySelector('.c-navix-logo.m-extra-small')).not.toBeNull();
  await expect.element(button).toHaveTextContent('');
});

test('closing buttons are small unless their font is large, and arrows need a direction', async () => {
  const ref = vi.fn();
  await render(
    <>
      <CloseIconButton ref={ref} />
      <CloseIconButton ariaLabel="Close all" modifiers="m-large-font" isWhiteText />
    </>,
  );
  // Needs `exact`, since "Close" would also match the button named "Close all".
  const small = page.getByRole('button', { name: 'Close', exact: true });
  await expect.element(small).toHaveClass('m-close-button', 'm-small-icon');
  // `CloseIconButton` passes `ref` on with its other props, and `IconButton` uses it in place of
  // the missing `buttonRef`.
  expect(ref).toHaveBeenCalledWith(small.element());
  const large = page.getByRole('button', { name: 'Close all' });
  await expect.element(large).toHaveClass('m-cm-dark', 'm-large-font');
  await expect.element(large).not.toHaveClass('m-small-icon');

  // React logs errors thrown while rendering. The spy keeps the expected one out of the test
  // output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The cast gets an invalid direction past the type check, so that the check at run time is
  // reached.
  const wrong = 'ASIDE' as 'UP';
  await expect(render(<ArrowButton direction={wrong} />)).rejects.toThrow(
    'ArrowButton component must have a valid `direction` property.',
  );
});
