/*
 * Checks that layout changes reach the page, the state and the tab's storage together. The state
 * belongs to the module and survives from test to test, so the cleanup covers only the document,
 * the storage and the mocks, and each test sets the values it reads.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { PageLayoutState } from './PageLayoutState';

afterEach(() => {
  vi.restoreAllMocks();
  document.body.replaceChildren();
  sessionStorage.clear();
});

test('the header hides without its small companion, and comes back', () => {
  // Leaves out `mini-header-portal`, which the code must skip without an error.
  document.body.innerHTML = '<div id="_header"></div>';
  const header = document.getElementById('_header');
  PageLayoutState.setGlobalHeaderHidden(true);
  expect(header?.className).toBe('hidden');
  expect(sessionStorage.getItem('isGlobalHeaderHidden')).toBe('true');
  PageLayoutState.resetGlobalHeaderHidden();
  expect(header?.className).toBe('');
  expect(sessionStorage).toHaveLength(0);
});

test('a reloaded page starts with what was kept, and without what cannot be read', async () => {
  let loads = 0;
  const reload = async () => {
    loads += 1;
    // A new query, `load=1` and then `load=2`, makes the import run the module again. Its fresh
    // state can then come only from `sessionStorage`.
    const address = new URL('./PageLayoutState.ts', import.meta.url);
    address.searchParams.set('load', String(loads));
    const page: { PageLayoutState: typeof PageLayoutState } = await import(
      /* @vite-ignore */ address.href
    );
    const { isGlobalHeaderHidden, customRenderer } = page.PageLayoutState;
    return [isGlobalHeaderHidden.get(), customRenderer.get()];
  };
  PageLayoutState.setGlobalHeaderHidden(true);
  PageLayoutState.setCustomRenderer({ componentKey: 'wide', componentProps: { columns: 2 } });
  expect(await reload()).toEqual([true, { componentKey: 'wide', componentProps: { columns: 2 } }]);
  // Breaks the stored properties alone. They fall back to `{}`, while the key `wide` is read
  // separately and survives.
  sessionStorage.setItem('customRenderer.componentProps', '[broken');
  expect(await reload()).toEqual([true, { componentKey: 'wide', componentProps: {} }]);
});

test('a browser that refuses storage still changes the layout', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Makes every write throw, so the expected state shows that a failed write doesn't undo or
  // prevent the change.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('refused', 'QuotaExceededError');
  });
  PageLayoutState.setCustomRenderer({ componentKey: 'wide' });
  expect(PageLayoutState.customRenderer.get()).toEqual({
    componentKey: 'wide',
    componentProps: {},
  });
});
