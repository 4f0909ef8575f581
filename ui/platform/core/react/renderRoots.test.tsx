/*
 * Checks that rendering into a container again updates its tree, and that an emptied container can
 * be used anew.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render, unmount } from './renderRoots';

/**
 * `first` keeps the name from mounting, so `a, b` shows an updated tree and `c, c` a new one.
 */
function Card({ name }: { name: string }) {
  const [first] = useState(name);
  return `${first}, ${name}`;
}

test('a container keeps its one tree until it is unmounted', async () => {
  const container = document.createElement('div');
  render(<Card name="a" />, container, { sync: true });
  expect(container.textContent).toBe('a, a');
  render(<Card name="b" />, container);
  await vi.waitFor(() => expect(container.textContent).toBe('a, b'));

  render(null, container);
  expect(container.textContent).toBe('');
  render(<Card name="c" />, container, { sync: true });
  expect(container.textContent).toBe('c, c');
  unmount(container);
  // The container has no root any more, so this does nothing.
  unmount(container);
  expect(container.textContent).toBe('');
});
