import { NAVIGATE } from '../dom/safeAddress';
import { SystemBrowser } from './SystemBrowser';

/** Follows the links in outside markup wherever they are drawn, in popups too. */
export function followOutsideLinks() {
  document.addEventListener('click', follow);
  document.addEventListener('keydown', follow);
}

function follow(event: MouseEvent | KeyboardEvent) {
  const { target, defaultPrevented } = event;
  const link = target instanceof Element ? target.closest(`[${NAVIGATE}]`) : null;
  const address = link?.getAttribute(NAVIGATE);
  if (!address || defaultPrevented) return;
  // A link without "href" does nothing by itself when Enter is pressed; anything else clicks then.
  if ('key' in event && !(event.key === 'Enter' && link?.matches('a:not([href])'))) return;
  event.preventDefault();
  SystemBrowser.open(address);
}
