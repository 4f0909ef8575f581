import { Router } from '../../../core/router/Router';
import { AppShell } from '../AppShell';

/** How long a page may take to grow until its previous scroll position can be restored, in ms. */
const PATIENCE = 5000;
const OWN_MOVES = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** Restores the scroll position of a page when the user goes back or forward in the history. */
export function rememberScroll(layout: HTMLElement) {
  /** Scroll positions by the id of their history entry. */
  const offsets = new Map<number, number>();
  let stopWaiting = () => {};

  Router.onBeforeRouteChange(() => {
    const id = Router.getStateProperty('_id');
    if (id) offsets.set(id, layout.scrollTop);
  });
  AppShell.viewChange(() => {
    stopWaiting();
    const offset = offsets.get(Router.getStateProperty('_id') ?? 0);
    if (offset) stopWaiting = scrollOnceLongEnough(layout, offset);
  });
}

/** Scrolls as soon as enough content has loaded, unless the user scrolls or types in the meantime. */
function scrollOnceLongEnough(layout: HTMLElement, offset: number) {
  const observer = new ResizeObserver(() => {
    if (layout.scrollHeight - layout.clientHeight < offset) return;
    stop();
    layout.scrollTop = offset;
  });
  const timer = setTimeout(() => stop(), PATIENCE);
  const stop = () => {
    observer.disconnect();
    clearTimeout(timer);
    for (const move of OWN_MOVES) layout.removeEventListener(move, stop);
  };
  for (const move of OWN_MOVES) layout.addEventListener(move, stop, { passive: true });
  for (const part of layout.children) observer.observe(part);
  return stop;
}
