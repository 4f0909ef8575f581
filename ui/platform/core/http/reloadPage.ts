/**
 * Reloads the outermost page; this one alone, when the outermost belongs to somebody else. The browser asks
 * before unsaved changes are lost, unless `agreeToExit` has been called.
 */
export function reloadPage() {
  try {
    (window.top ?? window).location.reload();
  } catch {
    location.reload();
  }
}
