/*
 * Checks that a control counts as visible only if its own record says so, whatever else the answer
 * contains.
 */
import { expect, test } from 'vitest';
import { ScreenMetadata } from './ScreenMetadata';

test('an odd control takes no other of its screen along', () => {
  // `JSON.parse` returns `any`, so the null entry gets past the type check.
  const items = JSON.parse('[null, {"id": "approve", "visible": true}]');
  expect(ScreenMetadata.fromResponse({ items }).get('approve').isVisible()).toBe(true);
});

test('only what the service calls visible is offered', () => {
  const items = [{ id: 'approve', visible: null }, { id: 'reject' }, { id: 'edit', visible: true }];
  const screen = ScreenMetadata.fromResponse({ items });
  const offered = ['approve', 'reject', 'edit', 'unknown'].filter((id) =>
    screen.get(id).isVisible(),
  );
  expect(offered).toEqual(['edit']);
});
