import { beforeAll, beforeEach, vi } from 'vitest';
import '../ui/platform/components/styles/index.css';

// On a busy machine a second, the default, is soon over.
const { waitFor } = vi;
vi.waitFor = (callback, options = 5000) => waitFor(callback, options);

// Files that ran before in the same browser may have left something.
localStorage.clear();
sessionStorage.clear();

// As on pages, which fetch this ahead: menus and tooltips then open with the press.
beforeAll(async () => {
  const { loadPopovers } = await import('../ui/platform/components/popovers/panel/SimplePopover');
  // Some tests are of a page without a network.
  await loadPopovers().catch(() => {});
});

// Tab begins at the top of the page, wherever the test before has left the focus. What that one has
// rendered may still be there, and would answer that the focus goes.
beforeEach(() => {
  const events = ['blur', 'change', 'focus', 'focusin', 'focusout'];
  const ignore = (event: Event) => event.stopImmediatePropagation();
  for (const name of events) addEventListener(name, ignore, true);
  const first = document.createElement('button');
  document.body.prepend(first);
  first.focus();
  first.remove();
  for (const name of events) removeEventListener(name, ignore, true);
});
