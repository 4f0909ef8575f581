import { expect, test, vi } from 'vitest';
import { whenFirstPageIsReady } from './whenFirstPageIsReady';

test('the first page is ready once nothing in it is on its way', async () => {
  document.body.innerHTML = '<div id="_feature"><p data-loading-indicator></p></div>';
  const feature = document.getElementById('_feature') as HTMLElement;
  const onReady = vi.fn();
  const isReady = whenFirstPageIsReady().then(onReady);
  const wait = () => new Promise((resolve) => setTimeout(resolve, 150));
  // The page isn't ready yet when it is empty for a moment after the spinner has disappeared.
  feature.replaceChildren();
  await wait();
  feature.innerHTML = '<h1>Home</h1><ul data-loading-indicator></ul>';
  await wait();
  expect(onReady).not.toHaveBeenCalled();
  feature.querySelector('ul')?.remove();
  await isReady;
  expect(onReady).toHaveBeenCalledTimes(1);
});
