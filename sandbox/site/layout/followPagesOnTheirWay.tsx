import { AppShell } from '../../../ui/platform/app/shell/AppShell';
import { getFeature } from '../../../ui/platform/app/shell/views/featureArea';
import { render, unmount } from '../../../ui/platform/core/react/renderRoots';
import { getPageShape } from './pageShapes';
import { pageTitle } from './place';
import { WaitingPage } from './WaitingPage';

/** In ms. A page that loads faster needs no placeholder. */
const AT_ONCE = 50;
/** In ms. A placeholder's bars become visible after that time. */
const PLACEHOLDER_DELAY = 150;

/** Renders a page's placeholder while its code loads. Pages that are loaded already need none. */
export function followPagesOnTheirWay() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let renderedAt = 0;
  const { style } = document.documentElement;

  AppShell.onBeforeViewLoad((route) => {
    clearTimeout(timer);
    const shape = getPageShape(route);
    if (!shape) return;
    timer = setTimeout(() => {
      renderedAt = performance.now();
      render(<WaitingPage {...shape} title={pageTitle.value} />, getFeature(), { sync: true });
    }, AT_ONCE);
  });

  AppShell.beforeViewChange(() => {
    clearTimeout(timer);
    // If the placeholder's bars are already visible, the bars for the page's data need no delay.
    const isSeen = renderedAt > 0 && performance.now() - renderedAt > PLACEHOLDER_DELAY;
    for (const name of ['--waiting-delay', '--waiting-fade']) {
      style.setProperty(name, isSeen ? '0s' : null);
    }
    if (renderedAt) unmount(getFeature());
    renderedAt = 0;
  });
}
