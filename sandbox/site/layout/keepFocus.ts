import { AppShell } from '../../../ui/platform/app/shell/AppShell';
import { announce } from '../../../ui/platform/components/display/announce';
import { pageTitle } from './place';

const SCROLL_KEYS = [' ', 'PageUp', 'PageDown', 'Home', 'End', 'ArrowUp', 'ArrowDown'];

/**
 * Focuses the page if the focused element has been removed, such as a button that was clicked. Without the
 * focus, no key would scroll the page, since only the layout scrolls, not the document.
 */
export function keepFocus() {
  const scroll = ({ key }: KeyboardEvent) => {
    if (SCROLL_KEYS.includes(key)) catchFocus();
  };
  document.addEventListener('keydown', scroll, { capture: true });

  let isFirstPage = true;
  AppShell.viewChange(() => {
    // On the first page, nothing is focused, so that the Tab key starts at the top of the document.
    if (!isFirstPage && !catchFocus()) announce(pageTitle.value);
    isFirstPage = false;
  });
}

/** Focuses the page if nothing else has the focus. Screen readers then read the page's name. */
function catchFocus() {
  const isFree = document.activeElement === document.body;
  if (isFree) focusPage();
  return isFree;
}

export const getPage = () => document.getElementById('site-page');

export function focusPage() {
  getPage()?.focus({ preventScroll: true });
}
