import { localize } from '@tovu/i18n';
import './showSplashOverlay.css';

const OVERLAY_ID = '_redirection-msg-portal';

/** Covers the page while the web view opens another one. Returns a function that removes the cover. */
export function showSplashOverlay() {
  const hide = () => document.getElementById(OVERLAY_ID)?.remove();
  if (document.getElementById(OVERLAY_ID)) return hide;
  const overlay = document.createElement('div');
  overlay.id = OVERLAY_ID;
  let inner: Element = overlay;
  for (const className of ['c-splash-screen-wrapper', 'c-spinner-wrapper', 'c-spinner']) {
    const box = document.createElement('div');
    box.className = className;
    inner.append(box);
    inner = box;
  }
  inner.role = 'progressbar';
  inner.ariaLabel = localize('offline.redirecting');
  document.body.append(overlay);
  return hide;
}
