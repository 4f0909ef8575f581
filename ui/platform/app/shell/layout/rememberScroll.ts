import { Router } from '../../../core/router/Router';
import { AppShell } from '../AppShell';

/** In ms: how long a page may take to become as long as it was. */
const PATIENCE = 5000;
const OWN_MOVES = ['wheel', 'touchstart', 'pointerdown', 'keydown'];

/** Back and Forward lead to the place in the page where the user was. */
export function rememberScroll(layout: HTMLElement) {
  /** By the ids of the history's entries. */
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

/** The page's content comes later. Who moves meanwhile is left alone. */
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
