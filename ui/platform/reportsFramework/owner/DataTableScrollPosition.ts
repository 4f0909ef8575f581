import { findScrollParent } from '../../core/scrolling/getScrollParent';
import { Scroll } from '../../core/scrolling/Scroll';
import { getScroller } from '../../core/scrolling/scrollGeometry';
import type { ScrollPositionKeeper } from '../api/ReportApiProps';

/** The class of the grid where it scrolls by itself. */
const SCROLLABLE_GRID = 'c-report-grid-scrollable';
const PAGE_CONTENT = 'l-page-layout-content';

/** Brings somebody who comes back to a page to where they left its report. */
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

/** The layout may be another one when somebody comes back, and so may be what scrolls. */
function findContainer(element: Element) {
  const table = element as HTMLElement;
  if (table.classList.contains(SCROLLABLE_GRID)) {
    return { container: table, selector: SCROLLABLE_GRID };
  }
  const container = findScrollParent(table);
  const isPage = container.classList.contains(PAGE_CONTENT);
  return { container, selector: isPage ? PAGE_CONTENT : container.id };
}
