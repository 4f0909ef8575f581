/*
 * Checks the badge's classes and text together, around the limits of its counter.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Badge, type BadgeProps } from './Badge';

// Expected values read "classes: text", or undefined if nothing is rendered. At 1000, a large
// badge turns into a small dot without a number, but keeps its color.
test.each<[BadgeProps, string | undefined]>([
  [{ modifiers: 'm-large', counter: 999 }, 'm-large c-badge: 999'],
  [{ modifiers: 'm-large m-blue', counter: 1000 }, 'm-small m-blue c-badge: '],
  [{ modifiers: 'm-medium', counter: 0 }, undefined],
  [{ modifiers: ['m-medium'], counter: -1 }, undefined],
  [{ modifiers: 'm-small', counter: 0 }, 'm-small c-badge: '],
  [{ modifiers: 'm-small', counter: 7 }, 'm-small c-badge: '],
])('%j', async (props, expected) => {
  const { container } = await render(<Badge {...props} />);
  const badge = container.firstElementChild;
  expect(badge ? `${badge.className}: ${badge.textContent}` : undefined).toBe(expected);
});
