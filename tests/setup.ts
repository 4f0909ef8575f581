import { beforeAll, vi } from 'vitest';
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
