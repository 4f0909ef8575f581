import { NAVIGATE } from '../dom/safeAddress';
import { SystemBrowser } from './SystemBrowser';

/** Opens links in HTML from outside the client when the user clicks them, wherever it is rendered. */
export function followOutsideLinks() {
  document.addEventListener('click', follow);
  document.addEventListener('keydown', follow);
}

function follow(event: MouseEvent | KeyboardEvent) {
  const { target, defaultPrevented } = event;
  const link = target instanceof Element ? target.closest(`[${NAVIGATE}]`) : null;
  const address = link?.getAttribute(NAVIGATE);
  if (!address || defaultPrevented) return;
  // Enter does nothing on a link without "href"; on all other elements it already causes a click.
  if ('key' in event && !(event.key === 'Enter' && link?.matches('a:not([href])'))) return;
  event.preventDefault();
  SystemBrowser.open(address);
}
