/*
 * Tests the resize panel in a real browser, inside a small tile that owns the width and the open
 * state. The tile passes a new configuration after each change, so the panel's buttons become
 * enabled or disabled as the width moves between 1 and 3. The tests cover work by keyboard,
 * presses outside the panel and presses on the opener, each with regard to what the panel lets
 * through.
 */
import { type ComponentProps, useRef, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ResizePanel } from './ResizePanel';

/**
 * Shared by all cases, so its calls have to be cleared before they are counted.
 */
const onPress = vi.fn();

/** A tile that the user can make up to three columns wide. */
function Tile({
  hasOpener = true,
  ...props
}: { hasOpener?: boolean } & ComponentProps<typeof ResizePanel>) {
  const opener = useRef<HTMLButtonElement>(null);
  const [isOpened, setIsOpened] = useState(false);
  const [width, setWidth] = useState(1);
  return (
    <>
      <button type="button" ref={opener} onClick={() => setIsOpened(!isOpened)}>
        Size
      </button>
      <output>{width}</output>
      <ResizePanel
        isOpened={isOpened}
        onClose={() => setIsOpened(false)}
        openerRef={hasOpener ? opener : undefined}
        buttonsConfig={{
          WIDTH_GROW: { onClick: () => setWidth(width + 1), isDisabled: width === 3 },
          WIDTH_SHRINK: { onClick: () => setWidth(width - 1), isDisabled: width === 1 },
          HEIGHT_GROW: { onClick: vi.fn(), title: 'Show more rows' },
        }}
        {...props}
      />
      <button type="button" style={{ marginTop: 300 }} onClick={onPress}>
        Elsewhere
      </button>
    </>
  );
}

test('by keyboard the panel opens, sizes and closes without losing the focus', async () => {
  const screen = await render(<Tile />);
  const opener = screen.getByRole('button', { name: 'Size' });
  await opener.click();
  await expect.element(screen.getByRole('button', { name: 'Wider' })).toHaveFocus();
  await expect.element(screen.getByRole('button', { name: 'Show more rows' })).toBeEnabled();
  // The tile configures no HEIGHT_SHRINK action, and the panel disables a button without a
  // configuration.
  await expect.element(screen.getByRole('button', { name: 'Shorter' })).toBeDisabled();
  // The first two key presses make the tile three columns wide. The third one exceeds this limit.
  await userEvent.keyboard('{Enter}{Enter}{Enter}');
  await expect.element(screen.getByRole('status')).toHaveTextContent('3');
  // At width 3 the focused "Wider" button is disabled, and the panel itself takes the focus. From
  // there, Tab skips the disabled button and reaches "Narrower".
  await userEvent.keyboard('{Tab}');
  await expect.element(screen.getByRole('button', { name: 'Narrower' })).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(opener).toHaveFocus();
});

// The last column is the number of presses that should reach the button outside while the panel is
// open.
test.each([
  ['does its work when the opener is known', {}, 1],
  ['only closes the panel when it might be the opener', { hasOpener: false }, 0],
  [
    'does its work when the owner says so',
    { hasOpener: false, allowOutsideClickPropagation: true },
    1,
  ],
])('a press outside %s', async (_, props, presses) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  onPress.mockClear();
  const screen = await render(<Tile {...props} />);
  await screen.getByRole('button', { name: 'Size' }).click();
  await screen.getByRole('button', { name: 'Elsewhere' }).click();
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
  expect(onPress).toHaveBeenCalledTimes(presses);
  // The panel warns exactly when it swallows the press: 0 presses go with 1 warning, and 1 press
  // with none.
  expect(warn).toHaveBeenCalledTimes(presses ? 0 : 1);
  warn.mockRestore();

  // Suppression must end with the press that closed the panel. A second press arrives in each
  // case, which gives totals of 2, 1 and 2.
  await screen.getByRole('button', { name: 'Elsewhere' }).click();
  expect(onPress).toHaveBeenCalledTimes(presses + 1);
});

// With a known opener, the panel leaves the press to the opener, which toggles the state. Without
// one, the panel closes itself and has to swallow the click, or the opener would open it again.
test.each([true, false])('a second press on the opener closes the panel', async (hasOpener) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const screen = await render(<Tile hasOpener={hasOpener} />);
  await screen.getByRole('button', { name: 'Size' }).click();
  await expect.element(screen.getByRole('dialog')).toBeVisible();
  await screen.getByRole('button', { name: 'Size' }).click();
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
  warn.mockRestore();
});
