/*
 * Checks in a browser how buttons behave while they have `aria-busy`. The first test takes each
 * kind of button from idle to busy and back within one mounted tree, so that its focus and width
 * can be compared across the changes. The other tests cover the ring that replaces the label, and
 * the menu of a split button.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SplitButton } from '../buttonRows/SplitButton';
import { AIButton } from './AIButton';
import { Button } from './Button';
import { IconButton } from './IconButton';
import { InlineButton } from './InlineButton';
import { StyledButton } from './StyledButton';

beforeEach(() => User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } }));

interface Kind {
  'aria-busy': boolean;
  onClick: () => void;
}
/**
 * Makes the classic button submit the form around it, so that a submission which gets through
 * while it is busy would be noticed.
 */
const submit = { type: 'submit' } as const;

test.each<[name: string, Kind: (props: Kind) => React.ReactElement]>([
  ['today’s button', (props) => <StyledButton {...props} label="Save" iconClasses="icon-tick" />],
  ['the classic button', (props) => <Button {...props} label="Save" attrs={submit} />],
  ['an icon', (props) => <IconButton {...props} iconName="icon-tick" ariaLabel="Save" />],
  [
    'a word',
    ({ onClick, ...attr }) => (
      <InlineButton attr={attr} onClick={onClick}>
        Save
      </InlineButton>
    ),
  ],
  ['the assistant', (props) => <AIButton {...props} label="Save" />],
  ['a split button', (props) => <SplitButton {...props} label="Save" />],
])('%s at work keeps its focus and its place, and ignores presses', async (_, Kind) => {
  // The submit spy prevents the default action, since a real submission would load another page
  // and end the test.
  const [onClick, onRowClick, onSubmit] = [
    vi.fn(),
    vi.fn(),
    vi.fn((event) => event.preventDefault()),
  ];
  // A click that isn't stopped can reach three handlers here: the button's own, the form's and the
  // row's. All three spies must stay silent while the button is busy.
  const mount = (isBusy: boolean) => (
    // biome-ignore lint/a11y/useKeyWithClickEvents: stands for a table row that opens on a click.
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a table row that opens on a click.
    <div onClick={onRowClick}>
      <form onSubmit={onSubmit}>
        <Kind aria-busy={isBusy} onClick={onClick} />
      </form>
    </div>
  );
  const screen = await render(mount(false));
  const button = screen.getByRole('button', { name: 'Save' });
  // Shows that the handler is connected, and also gives the button the focus that it must keep
  // later.
  await button.click();
  expect(onClick).toHaveBeenCalledOnce();
  const { width } = button.element().getBoundingClientRect();
  for (const spy of [onClick, onRowClick, onSubmit]) spy.mockClear();

  await screen.rerender(mount(true));
  await button.click();
  // Enter and the space bar both press a focused button, so the keys are tried as well as the
  // mouse.
  await userEvent.keyboard('{Enter} ');
  for (const spy of [onClick, onRowClick, onSubmit]) expect(spy).not.toHaveBeenCalled();
  await expect.element(button).toHaveFocus();
  expect(button.element().getBoundingClientRect().width).toBe(width);

  await screen.rerender(mount(false));
  // There is no new click before this key, so it only works if the focus never left the button.
  await userEvent.keyboard('{Enter}');
  expect(onClick).toHaveBeenCalledOnce();
});

test('the ring comes only when the work takes a while, in the button’s colour', async () => {
  const screen = await render(<StyledButton primary label="Save" />);
  const button = screen.getByRole('button', { name: 'Save' }).element();
  // Copies the colours as strings before the button is busy. The style object itself is live and
  // would show later values.
  const { color, backgroundColor } = getComputedStyle(button);
  await screen.rerender(<StyledButton primary label="Save" aria-busy />);
  const isLabelShown = () => getComputedStyle(button.firstElementChild as Element).opacity === '1';
  // This object is live, too, so the wait below sees the opacity change without asking for the
  // style again.
  const ring = getComputedStyle(button, '::before');
  expect(isLabelShown()).toBe(true);
  expect(ring.opacity).toBe('0');
  await vi.waitFor(() => expect(ring.opacity).toBe('1'));
  expect(isLabelShown()).toBe(false);
  expect([ring.width, ring.height, ring.borderTopColor]).toEqual(['16px', '16px', color]);
  expect(getComputedStyle(button).backgroundColor).toBe(backgroundColor);
});

test('while a split button’s action is at work, its menu stays closed', async () => {
  const screen = await render(
    <SplitButton aria-busy label="Approve">
      <StyledButton label="Approve and lock" />
    </SplitButton>,
  );
  const toggle = screen.getByRole('button', { name: 'More actions' });
  await toggle.click();
  await expect.element(toggle).toHaveAttribute('aria-expanded', 'false');
});
