/**
 * Reloads the top window, or only this one when the top window belongs to another site. The browser asks
 * before unsaved changes are lost, unless `agreeToExit` has been called.
 */
export function reloadPage() {
  try {
    (window.top ?? window).location.reload();
  } catch {
    location.reload();
  }
}
