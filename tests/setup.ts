import { beforeAll, beforeEach, vi } from 'vitest';
import '../ui/platform/components/styles/index.css';

// Waits up to five seconds, since the default of one second is too short on a busy machine.
const { waitFor } = vi;
vi.waitFor = (callback, options = 5000) => waitFor(callback, options);

// Removes what earlier test files in the same browser may have stored.
localStorage.clear();
sessionStorage.clear();

// Loads the code of popovers ahead, as pages do, so that menus and tooltips open right at the click.
beforeAll(async () => {
  const { loadPopovers } = await import('../ui/platform/components/popovers/panel/SimplePopover');
  // Ignores a failure, since some tests simulate a page without a network.
  await loadPopovers().catch(() => {});
});

// Moves the focus to the top of the page, unnoticed by elements that the previous test has left.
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
