/*
 * Tests the helpers for component names, test keys, aborted requests and swapped rows. The request
 * test passes a collection from the wrapped List to the module's `requests` array, so that the
 * test can add a request and see it aborted after the unmount. The row test measures real layout
 * in the browser.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type { AbortableCollection } from '../http/AbortableCollection';
import {
  buildDataTestKey,
  componentErrorHandler,
  getComponentName,
  withAbortableContext,
} from './componentUtils';
import { swapElements } from './swapElements';

test('names and keys', () => {
  expect(getComponentName({ displayName: 'Styled(Button)' })).toBe('Button');
  expect(getComponentName({})).toBe('Component');
  // The undefined part is left out, so no separator trails at the end.
  expect(buildDataTestKey('name', 'form-control__item', undefined)).toBe(
    'name--form-control__item',
  );
});

const requests: AbortableCollection[] = [];
const List = withAbortableContext(
  ({ abortableContext }: { abortableContext: AbortableCollection }) => {
    // A second rendering with the same collection adds nothing, so a length of 1 after `rerender`
    // shows that the collection was kept.
    if (!requests.includes(abortableContext)) requests.push(abortableContext);
    return null;
  },
);

test('the requests of a component end with it, and only an aborted one is forgiven', async () => {
  const { rerender, unmount } = await render(<List />);
  await rerender(<List />);
  expect(requests).toHaveLength(1);
  const request = { abort: vi.fn() };
  requests[0]?.add(request);
  expect(request.abort).not.toHaveBeenCalled();
  await unmount();
  await vi.waitFor(() => expect(request.abort).toHaveBeenCalledTimes(1));

  vi.spyOn(console, 'debug').mockReturnValue();
  expect(() => componentErrorHandler({ isHttpRequestAborted: true })).not.toThrow();
  expect(() => componentErrorHandler(new Error('Server error'))).toThrow('Server error');
});

test('swapped rows slide from where they were', async () => {
  document.body.innerHTML = `
    <p style="margin: 0; height: 30px"></p>
    <p style="margin: 0; height: 10px"></p><p style="margin: 0; height: 15px"></p>`;
  const [first, ...second] = document.querySelectorAll('p');
  if (!first) throw new Error('No row');
  const getTops = () => [first, ...second].map((row) => row.getBoundingClientRect().top);
  const places = getTops();
  swapElements({ firstItem: first, secondItem: second, settings: { animationTime: 100 } });
  // The animations must still be at their start, or the offsets below would be smaller.
  for (const { currentTime } of document.getAnimations()) expect(currentTime ?? 0).toBe(0);
  const offsets = getTops().map((top, index) => top - (places[index] ?? 0));
  // The first row starts 25 px down, the height of the other two (10 + 15). Those start 30 px up,
  // the height of the first. All then slide to their places in the layout, which are the ones
  // measured before.
  expect(offsets).toEqual([25, -30, -30]);
  await vi.waitFor(() => expect(document.getAnimations()).toHaveLength(0));
  expect(getTops()).toEqual(places);
});
