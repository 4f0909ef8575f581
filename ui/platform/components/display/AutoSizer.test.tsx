/*
 * Checks what the sizer reports as its parent changes, using a parent with padding so that inner
 * and outer sizes differ. The first two tests rerender the same tree with other styles, which
 * keeps the sizer mounted along with the last size it knows. The third looks at the style that the
 * sizer may set on its parent.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { AutoSizer } from './AutoSizer';

/**
 * The border box includes the padding, so the room inside is 320 - 2 * 10 = 300 wide and 100 - 2 *
 * 10 = 80 high.
 */
const box = { boxSizing: 'border-box', width: 320, height: 100, padding: 10 } as const;

test('it measures the room within its parent, and again when that changes', async () => {
  const onResize = vi.fn();
  const mount = (width: number, display = 'block') => (
    <div style={{ ...box, width, display }}>
      <AutoSizer onResize={onResize}>
        {(size) => <p>{`${size.width} × ${size.height}`}</p>}
      </AutoSizer>
    </div>
  );
  const screen = await render(mount(320, 'none'));
  // A hidden parent has no room. The size is reported nevertheless, as none was known before.
  await expect.element(screen.getByText('0 × 0')).toBeInTheDocument();
  await screen.rerender(mount(320));
  await expect.element(screen.getByText('300 × 80')).toBeInTheDocument();
  await screen.rerender(mount(220));
  await expect.element(screen.getByText('200 × 80')).toBeInTheDocument();
  expect(onResize.mock.calls.map(([{ width }]) => width)).toEqual([0, 300, 200]);
});

test('a disabled dimension is neither measured nor reported', async () => {
  const onResize = vi.fn();
  const mount = (height: number, width = 320) => (
    <div style={{ ...box, height, width }}>
      <AutoSizer onResize={onResize} isHeightDisabled />
    </div>
  );
  const screen = await render(mount(100));
  await vi.waitFor(() => expect(onResize).toHaveBeenCalledTimes(1));
  // Only the height changes here, and it counts as 0, so the result equals the known size and
  // isn't reported. The next change makes the width 120 - 20 = 100, which is the second call.
  await screen.rerender(mount(200));
  await screen.rerender(mount(200, 120));
  await vi.waitFor(() => expect(onResize).toHaveBeenCalledTimes(2));
  expect(onResize.mock.calls).toEqual([[{ width: 300, height: 0 }], [{ width: 100, height: 0 }]]);
});

test('only a parent without a position of its own becomes relative', async () => {
  const { container } = await render(
    <>
      <div>
        <AutoSizer DEPRECATED_isMakeParentRelative />
      </div>
      <div style={{ position: 'absolute' }}>
        <AutoSizer DEPRECATED_isMakeParentRelative />
      </div>
    </>,
  );
  // The first parent is 'static' by default and gets changed; the second keeps its own position.
  const positions = [...container.children].map((parent) => getComputedStyle(parent).position);
  expect(positions).toEqual(['relative', 'absolute']);
});
