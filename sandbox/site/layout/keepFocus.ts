import { AppShell } from '../../../ui/platform/app/shell/AppShell';
import { announce } from '../../../ui/platform/components/display/announce';
import { pageTitle } from './place';

const SCROLL_KEYS = [' ', 'PageUp', 'PageDown', 'Home', 'End', 'ArrowUp', 'ArrowDown'];

/**
 * The layout scrolls, not the document, and keys scroll only what the focus is in. So the page gets the
 * focus that has gone with another page or with a button.
 */
export function keepFocus() {
  const scroll = ({ key }: KeyboardEvent) => {
    if (SCROLL_KEYS.includes(key)) catchFocus();
  };
  document.addEventListener('keydown', scroll, { capture: true });

  let isFirstPage = true;
  AppShell.viewChange(() => {
    // On the first one, the keys begin with what stands before the page.
    if (!isFirstPage && !catchFocus()) announce(pageTitle.value);
    isFirstPage = false;
  });
}

/** Whether it was free. A page that gets it is named by that; who stays in the menu hears nothing of it. */
function catchFocus() {
  const isFree = document.activeElement === document.body;
  if (isFree) focusPage();
  return isFree;
}

export const getPage = () => document.getElementById('site-page');

export function focusPage() {
  getPage()?.focus({ preventScroll: true });
}
