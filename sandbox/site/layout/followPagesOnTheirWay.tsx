import { AppShell } from '../../../ui/platform/app/shell/AppShell';
import { getFeature } from '../../../ui/platform/app/shell/views/featureArea';
import { render, unmount } from '../../../ui/platform/core/react/renderRoots';
import { getPageShape } from './pageShapes';
import { pageTitle } from './place';
import { WaitingPage } from './WaitingPage';

/** In ms: what comes sooner needs no frame. */
const AT_ONCE = 50;
/** In ms: what shows for a shorter time has no bars yet. */
const SHORT = 150;

/** Draws the frame of each page until its code has come. What is at hand already needs none. */
export function followPagesOnTheirWay() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let drawnAt = 0;
  const { style } = document.documentElement;

  AppShell.onBeforeViewLoad((route) => {
    clearTimeout(timer);
    const shape = getPageShape(route);
    if (!shape) return;
    timer = setTimeout(() => {
      drawnAt = performance.now();
      render(<WaitingPage {...shape} title={pageTitle.value} />, getFeature(), { sync: true });
    }, AT_ONCE);
  });

  AppShell.beforeViewChange(() => {
    clearTimeout(timer);
    // The bars of the page's data take over from those that are in sight, without a pause.
    const isSeen = drawnAt > 0 && performance.now() - drawnAt > SHORT;
    for (const name of ['--waiting-delay', '--waiting-fade']) {
      style.setProperty(name, isSeen ? '0s' : null);
    }
    if (drawnAt) unmount(getFeature());
    drawnAt = 0;
  });
}
