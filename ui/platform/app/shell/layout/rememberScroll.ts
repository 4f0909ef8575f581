import { Router } from '../../../core/router/Router';
import { AppShell } from '../AppShell';

/** How long a page may take to load until its previous scroll position can't be restored anymore, in ms. */
const PATIENCE = 5000;
const OWN_MOVES = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** Restores the scroll position of a page when the user goes back or forward in the history. */
export function rememberScroll(layout: HTMLElement) {
  /** Scroll positions by the id of their history entry. */
  const offsets = new Map<number, number>();
  let stopRestoring = () => {};

  Router.onBeforeRouteChange(() => {
    const id = Router.getStateProperty('_id');
    if (id) offsets.set(id, layout.scrollTop);
  });
  AppShell.viewChange(() => {
    stopRestoring();
    const offset = offsets.get(Router.getStateProperty('_id') ?? 0);
    if (offset) stopRestoring = restoreWhileLoading(layout, offset);
  });
}

/**
 * Scrolls as soon as enough content has loaded, unless the user scrolls or types in the meantime. Scrolls
 * again when the page was too short for a moment, as when the first rows of a table replace a placeholder.
 */
function restoreWhileLoading(layout: HTMLElement, offset: number) {
  const restore = () => {
    if (layout.scrollHeight - layout.clientHeight >= offset) layout.scrollTop = offset;
  };
  const observer = new ResizeObserver(restore);
  const timer = setTimeout(() => stop(), PATIENCE);
  const stop = () => {
    observer.disconnect();
    clearTimeout(timer);
    layout.removeEventListener('scroll', restore);
    for (const move of OWN_MOVES) window.removeEventListener(move, stop, { capture: true });
  };
  layout.addEventListener('scroll', restore, { passive: true });
  for (const move of OWN_MOVES) {
    window.addEventListener(move, stop, { capture: true, passive: true });
  }
  for (const part of layout.children) observer.observe(part);
  return stop;
}
