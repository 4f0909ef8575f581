import { getScrollParent } from '../../core/scrolling/getScrollParent';
import { getScroller } from '../../core/scrolling/scrollGeometry';
import type { Point } from './initGestures';
import type { PageZoom } from './usePageZoom';

/** Creates the gestures that zoom a page. The content under the user's fingers stays under them. */
export function createZoomGestures(
  canvas: HTMLElement,
  wrapper: HTMLElement,
  getZoom: () => PageZoom,
) {
  const getPage = () => (wrapper.firstElementChild ?? wrapper).getBoundingClientRect();

  /** Zooms, and scrolls so that `point` of the page appears at `to` in the window. */
  const zoomTo = (scale: number, point: Point, to: Point) => {
    const factor = getZoom().changeScale(scale);
    const page = getPage();
    wrapper.scrollLeft += page.left + point.x * factor - to.x;
    getScroller(getScrollParent(wrapper)).scrollTop += page.top + point.y * factor - to.y;
  };
  const toPage = ({ x, y }: Point) => {
    const page = getPage();
    const { scale } = getZoom();
    return { x: (x - page.left) / scale, y: (y - page.top) / scale };
  };

  return {
    /** Zooms to the maximum around the tapped point. At the maximum, the zoom is reset. */
    onDoubleTap(tapped: Point) {
      const { scale, maxScale, reset } = getZoom();
      if (scale === maxScale) {
        reset();
        canvas.scrollIntoView({ block: 'nearest', behavior: 'instant' });
        return;
      }
      const { left, width } = wrapper.getBoundingClientRect();
      const scroller = getScroller(getScrollParent(wrapper));
      const isPage = scroller === document.scrollingElement;
      const { top } = isPage ? { top: 0 } : scroller.getBoundingClientRect();
      const middle = { x: left + width / 2, y: top + scroller.clientHeight / 2 };
      zoomTo(maxScale, toPage(tapped), middle);
    },
    onPinch(center: Point) {
      const point = toPage(center);
      const { scale } = getZoom();
      return (factor: number, to: Point) => zoomTo(scale * factor, point, to);
    },
  };
}
