import { expect, test } from 'vitest';
import { ScreenMetadata } from './ScreenMetadata';

test('an odd control takes no other of its screen along', () => {
  const items = JSON.parse('[null, {"id": "approve", "visible": true}]');
  expect(ScreenMetadata.fromResponse({ items }).get('approve').isVisible()).toBe(true);
});
