/*
 * Checks the classes, size and click behaviour of the buttons in a browser, with the company's
 * toggle and the device flags as the varying inputs. `User` and `Device` are shared by the tests,
 * so hooks set the modern look before each test and restore the flags after it. Tests of the
 * classic look switch the toggle themselves, and render afterwards so that the buttons pick it up.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Device } from '../../core/shell/Device';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import type { Button2Props, ClassicButtonProps } from './ButtonProps';
import { ButtonsGroup } from './ButtonsGroup';
import { IconButton } from './IconButton';
import { InlineButton } from './InlineButton';
import { SelectButton } from './SelectButton';
import { StyledButton } from './StyledButton';

const setModern = (isOn: boolean) =>
  User.set({ company: { toggles: isOn ? ['ENABLE_VISUAL_REFRESH_STYLES'] : [] } });
/**
 * Read once at load, before a test changes the flags, so that the hook below can write the
 * original values back.
 */
const { ios, mobile, touch } = Device;
beforeEach(() => setModern(true));
afterEach(() => void Object.assign(Device, { ios, mobile, touch }));

type Look = [
  name: string,
  props: ClassicButtonProps & Button2Props,
  modern: string,
  classic: string,
];
// Each row lists the classes of the modern look, then those of the classic one. Given both
// `primary` and `variant`, the modern button follows `primary` and the classic one follows
// `variant`.
test.each<Look>([
  ['secondary by default', {}, 'c-button', 'btn btn-secondary'],
  ['destructive', { variant: 'DESTRUCTIVE' }, 'c-button m-destructive', 'btn btn-secondary'],
  [
    'primary and variant',
    { primary: true, variant: 'SECONDARY' },
    'c-button m-primary',
    'btn btn-secondary',
  ],
  ['without a look', { noPresetStyles: true, className: 'entry' }, 'entry', 'entry'],
  [
    'large, full and with an icon',
    { size: 'LARGE', isFullWidth: true, iconClasses: 'icon-plus' },
    'c-button m-large m-full-width',
    'btn btn-secondary m-width-100 m-has-icon m-large',
  ],
])('%s', async (_, props, modern, classic) => {
  const screen = await render(<StyledButton label="Save" {...props} />);
  const button = screen.getByRole('button', { name: 'Save' });
  // Sorted, as the order of classes doesn't matter. Comparing the full list also catches classes
  // that shouldn't be there.
  const getClasses = () => button.element().className.split(' ').sort();
  expect(getClasses()).toEqual(modern.split(' ').sort());
  setModern(false);
  await screen.rerender(<StyledButton label="Save" {...props} />);
  expect(getClasses()).toEqual(classic.split(' ').sort());
});

test('the classic button shows its label and its children, the modern one the label only', async () => {
  const mount = () => <StyledButton label="Approve"> all</StyledButton>;
  const screen = await render(mount());
  await expect.element(screen.getByRole('button')).toHaveTextContent(/^Approve$/);
  setModern(false);
  await screen.rerender(mount());
  await expect.element(screen.getByRole('button')).toHaveTextContent(/^Approve all$/);
});

test('fingers get large buttons', async () => {
  Object.assign(Device, { touch: true });
  const screen = await render(
    <TouchScreenView>
      <StyledButton label="Save" size="DEFAULT" />
    </TouchScreenView>,
  );
  // The explicit `size="DEFAULT"` has to give way to the large size on a touch device.
  expect(screen.getByRole('button').element().getBoundingClientRect().height).toBe(44);
});

test('a tap on an iPhone stands in for the focus, after the press', async () => {
  const calls: string[] = [];
  const handlers = { onClick: () => calls.push('click'), onFocus: () => calls.push('focus') };
  setModern(false);
  const screen = await render(
    <>
      <StyledButton label="Save" {...handlers} />
      <IconButton {...handlers}>edit</IconButton>
    </>,
  );
  // The element's own `click()` runs the handlers at once and doesn't move the focus, so a
  // recorded "focus" comes from the button's code.
  const press = (name: string) =>
    (screen.getByRole('button', { name }).element() as HTMLElement).click();
  press('Save');
  // Gives a deferred focus call time to show up before its absence is checked.
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual(['click']);

  Object.assign(Device, { ios: true, mobile: true });
  press('Save');
  press('Edit');
  // Checked without waiting: both new clicks are in, but no focus call may have come yet. The next
  // line then waits for one from each button.
  expect(calls).toEqual(['click', 'click', 'click']);
  await vi.waitFor(() => expect(calls.slice(3)).toEqual(['focus', 'focus']));
});

test('a choice reports what it should become', async () => {
  const onClick = vi.fn();
  const screen = await render(<SelectButton isSelected onClick={onClick} />);
  await screen.getByRole('button', { name: 'Selected' }).click();
  expect(onClick).toHaveBeenCalledWith(false);
  await screen.rerender(<SelectButton onClick={onClick} />);
  // Without `exact`, the name "Select" would match "Selected" too.
  await screen.getByRole('button', { name: 'Select', exact: true }).click();
  expect(onClick).toHaveBeenLastCalledWith(true);
});

test('a disabled word in a text does nothing, and one in a link does not follow it', async () => {
  const onClick = vi.fn();
  const screen = await render(
    <a href="#elsewhere">
      <InlineButton onClick={onClick}>Add them</InlineButton>
      <InlineButton onClick={onClick} isDisabled>
        Asked
      </InlineButton>
    </a>,
  );
  await screen.getByRole('button', { name: 'Add them' }).click();
  // `force` skips the checks that can hold back a click on a disabled element.
  await screen.getByRole('button', { name: 'Asked' }).click({ force: true });
  expect(onClick).toHaveBeenCalledOnce();
  // A followed link would have set the hash to `#elsewhere`.
  expect(location.hash).toBe('');
});

test('a group squares its icon buttons and keeps their modifiers', async () => {
  await render(
    <ButtonsGroup>
      <IconButton ariaLabel="Print" iconName="icon-print" modifiers="m-border" />
      <StyledButton label="Save" />
    </ButtonsGroup>,
  );
  // The group adds its class to the icon button's own modifier instead of replacing it. The
  // `StyledButton` beside it must stay without that class.
  await expect
    .element(page.getByRole('button', { name: 'Print' }))
    .toHaveClass('m-border', 'm-radius-0');
  await expect.element(page.getByRole('button', { name: 'Save' })).not.toHaveClass('m-radius-0');
});
