import { findScrollParent } from '../../core/scrolling/getScrollParent';
import { Scroll } from '../../core/scrolling/Scroll';
import { getScroller } from '../../core/scrolling/scrollGeometry';
import type { ScrollPositionKeeper } from '../api/ReportApiProps';

/** The class of a report's table that scrolls by itself, and not with the page. */
const SCROLLABLE_GRID = 'c-report-grid-scrollable';
const PAGE_CONTENT = 'l-page-layout-content';

/** Restores the table's scroll position when the user returns to a page. */
export class DataTableScrollPosition implements ScrollPositionKeeper {
  private positionY = 0;
  private selector = '';
  private isInitialScroll = true;

  constructor(private readonly isEmbeddedReport = false) {}

  createParameters(element?: Element | null) {
    if (this.isEmbeddedReport || !element) return undefined;
    const { container, selector } = findContainer(element);
    this.setParameters(getScroller(container).scrollTop, selector);
    return { dataTableScrollPositionY: this.positionY, dataTableScrollSelector: selector };
  }

  setParameters(positionY = 0, selector = '') {
    this.positionY = positionY;
    this.selector = selector;
  }

  scroll(element?: Element | null) {
    const { positionY, isEmbeddedReport, isInitialScroll } = this;
    if (!element || !positionY || isEmbeddedReport || !isInitialScroll) return;
    const { container, selector } = findContainer(element);
    if (selector !== this.selector) return;
    this.isInitialScroll = false;
    new Scroll(container).to(
      () => 0,
      () => positionY,
    );
  }
}

/** The element that scrolls the table. With another layout, it may have changed since the user left. */
function findContainer(element: Element) {
  const table = element as HTMLElement;
  if (table.classList.contains(SCROLLABLE_GRID)) {
    return { container: table, selector: SCROLLABLE_GRID };
  }
  const container = findScrollParent(table);
  const isPage = container.classList.contains(PAGE_CONTENT);
  return { container, selector: isPage ? PAGE_CONTENT : container.id };
}
