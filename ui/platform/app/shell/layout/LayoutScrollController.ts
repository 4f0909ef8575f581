import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { dynamicFooterPort } from '../../../components/popups/useDynamicFooter';
import { WindowResizeService } from '../../../core/dom/WindowResizeService';
import { isDesktopScrollTurnedOn } from '../../../core/scrolling/desktopScrollUtils';
import { layoutScrolling } from '../../../core/scrolling/layoutScrolling';
import { miniHeader } from '../../../core/scrolling/miniHeader';
import { Scroll } from '../../../core/scrolling/Scroll';
import { type ScrollListener, ScrollObserver } from '../../../core/scrolling/ScrollObserver';
import { getOffsetTop } from '../../../core/scrolling/scrollGeometry';
import { stickyElements } from '../../../core/scrolling/stickyElements';
import { Device } from '../../../core/shell/Device';
import { isCareersOrJobsUrl } from '../../../core/text/urlUtils';
import { AppShell } from '../AppShell';
import { DynamicFooter } from './DynamicFooter';
import { followPopupFooter } from './followPopupFooter';
import {
  findLayoutElements,
  type LayoutElements,
  MINI_HEADER_HEIGHT,
  MINI_SUB_HEADER_HEIGHT,
} from './layoutElements';
import { rememberScroll } from './rememberScroll';
import { StickyElementsAdjuster, type StickyListener } from './StickyElementsAdjuster';
import { writeAfterReading } from './writeAfterReading';
import './texts';

/** Scrolling has ended if the page hasn't scrolled for this time, in ms. */
const REST = 250;

interface Parts {
  elements: LayoutElements;
  pageFooter: DynamicFooter;
  adjuster: StickyElementsAdjuster;
}

/** The values that determine the positions of sticky elements. */
interface StickyState {
  scrollOffset: number;
  hasStickyHeader: boolean;
  hasStickySubHeader: boolean;
  isFooterShown: boolean;
}

/**
 * Adapts the layout while it scrolls: headers shrink, floating buttons move, and sticky elements stay in
 * view. All listeners measure first. The page is changed afterwards, in the same frame.
 */
export class LayoutScrollControllerClass {
  private parts?: Parts;
  private state: StickyState = {
    scrollOffset: 0,
    hasStickyHeader: false,
    hasStickySubHeader: false,
    isFooterShown: false,
  };
  private headerHeight = 0;
  private stuckHeight = '0px';
  /** The page footer's height, measured again on each page and when the user scrolls the other way. */
  private footerHeight?: number;
  private isMobile?: boolean;

  /** Starts to follow how the page's layout scrolls. Does nothing on a page without a layout. */
  start() {
    const elements = findLayoutElements();
    if (!elements) return;
    const { layout, footer, goTop } = elements;
    const observer = ScrollObserver.for({ container: layout })
      .onScroll(this.handleScroll)
      .onScroll(this.handleRest)
      .onScrollUp(this.handleScrollUp)
      .onScrollDown(this.handleScrollDown);
    const pageFooter = DynamicFooter.for({
      container: layout,
      footer,
      observer,
      isRefreshFooterVisibilityOnInit: true,
    }).onCalcFooterState((state) => this.update(state));
    this.parts = { elements, pageFooter, adjuster: new StickyElementsAdjuster(layout) };

    WindowResizeService.onBreakpointChange(this.handleBreakpoint);
    AppShell.viewChange(() => {
      this.onViewChange();
      this.handleBreakpoint({ isMobile: this.isMobile });
    });
    rememberScroll(layout);
    // Keeps the "back to top" button off other controls when parts of the page change their height, and when
    // the page's footer has appeared or disappeared.
    const sizes = new ResizeObserver(this.keepGoTopOffControls);
    for (const part of layout.children) sizes.observe(part);
    new IntersectionObserver(this.keepGoTopOffControls, { threshold: [0, 1] }).observe(footer);
    goTop?.setAttribute('aria-label', localize('actions.backToTop'));
    goTop?.addEventListener('click', () => this.scrollToTop());
    miniHeader.isVisible = () => this.isMiniHeaderVisible();
    layoutScrolling.scrollLayoutIntoView = (target) => this.scrollLayoutIntoView(target);
    stickyElements.makeSticky = (sticky) => this.makeSticky(sticky);
    dynamicFooterPort.follow = followPopupFooter;
  }

  scrollToTop() {
    this.scrollTo(0, 500);
  }

  /** Called by pages that have changed their header or footer. */
  onViewChange() {
    setTimeout(() => {
      this.footerHeight = undefined;
      this.headerHeight = this.parts?.elements.measureHeader() ?? 0;
      this.parts?.pageFooter.refreshFooterVisibility();
    });
  }

  isMiniHeaderVisible() {
    return this.parts?.elements.isHeaderMinimized ?? false;
  }

  getMiniHeaderHeight() {
    return MINI_HEADER_HEIGHT;
  }

  getMiniSubHeaderHeight() {
    return MINI_SUB_HEADER_HEIGHT;
  }

  /** Web views on iOS sometimes leave a page half rendered until it scrolls. */
  forceRepaint() {
    if (Device.hybrid && Device.ios) setTimeout(() => this.scrollTo(1), 50);
  }

  /** Scrolls an element to the top of the layout, below the sticky headers. */
  scrollLayoutIntoView({ element, extraSpace = 0 }: { element?: unknown; extraSpace?: number }) {
    if (!this.parts || !(element instanceof HTMLElement)) return;
    const { layout, isHeaderMinimized, miniHeaderHeight } = this.parts.elements;
    let target = getOffsetTop(layout, element) - extraSpace;
    if (miniHeaderHeight && this.isPastHeader(target)) {
      const below = target - miniHeaderHeight;
      const edge = this.headerHeight - (isHeaderMinimized ? miniHeaderHeight : 0);
      target = this.isPastHeader(below) ? below : edge;
    }
    if (!this.isMobile && this.isPastSubHeader(target)) {
      const below = target - MINI_SUB_HEADER_HEIGHT;
      const edge = this.parts.elements.measureSubHeader() ?? 0;
      target = this.isPastSubHeader(below) ? below : edge;
    }
    this.scrollTo(target);
  }

  /** Keeps an element in view while the layout scrolls. Returns a function that ends this. */
  makeSticky({ isHideMobile = true, ...subscriber }: StickyListener & { isHideMobile?: boolean }) {
    if (!this.parts) return () => {};
    const { adjuster, elements } = this.parts;
    this.update({ scrollOffset: elements.layout.scrollTop });
    return adjuster.makeSticky({ subscriber, isHideMobile, ...this.getSurroundings() });
  }

  /** The first scroll listener, so that sticky elements are measured before anything else changes. */
  private readonly handleScroll: ScrollListener = ({ scrollOffset }) => {
    this.update({ scrollOffset });
    writeAfterReading(() => this.adjustStickyElements());
  };

  private readonly handleRest: ScrollListener = () => {
    const timer = setTimeout(this.keepGoTopOffControls, REST);
    return () => clearTimeout(timer);
  };

  private readonly keepGoTopOffControls = () => this.parts?.elements.keepGoTopOffControls();

  private readonly handleScrollUp: ScrollListener = ({ scrollOffset }) => {
    if (!this.parts) return;
    const { elements, pageFooter } = this.parts;
    const { isMobile } = this;
    const footerHeight = elements.footer.offsetHeight;
    this.footerHeight = footerHeight;
    const isHeaderKept = elements.isHeaderMinimized && this.isPastHeader(scrollOffset);
    const isSubHeaderKept = elements.isSubHeaderMinimized && this.isPastSubHeader(scrollOffset);

    pageFooter.isFooterHidden = isMobile === false && !this.isPastHeader(scrollOffset);
    this.update({
      hasStickyHeader: isHeaderKept,
      hasStickySubHeader: isSubHeaderKept && hasMiniSubHeader(),
    });
    writeAfterReading(() => {
      if (elements.isHeaderMinimized && !isHeaderKept) {
        elements.minimizeHeader(false, isMobile);
        elements.bounce(false, { isMobile });
      } else if (isHeaderKept && !elements.isGoTopBounced && footerHeight > 0) {
        elements.bounce(true, { footerHeight, isMobile });
      }
      if (elements.isSubHeaderMinimized && !isSubHeaderKept) elements.minimizeSubHeader(false);
    });
  };

  private readonly handleScrollDown: ScrollListener = ({ scrollOffset, remainingScroll }) => {
    if (!this.parts) return;
    const { elements, pageFooter } = this.parts;
    const { isMobile } = this;
    this.footerHeight ??= elements.footer.offsetHeight;
    const { footerHeight } = this;
    const isPastSubHeader = this.isPastSubHeader(scrollOffset);
    const isPast = elements.miniHeaderHeight ? this.isPastHeader(scrollOffset) : isPastSubHeader;
    const isHeaderMini = elements.isHeaderMinimized || isPast;
    const isSubHeaderMini = elements.isSubHeaderMinimized || isPastSubHeader;
    const isFooterNear = remainingScroll < footerHeight;

    pageFooter.isFooterHidden = isMobile === false && !this.isPastHeader(scrollOffset);
    this.update({
      hasStickyHeader: isHeaderMini,
      hasStickySubHeader: isSubHeaderMini && hasMiniSubHeader(),
    });
    writeAfterReading(() => {
      if (isHeaderMini && !elements.isHeaderMinimized) elements.minimizeHeader(true, isMobile);
      if (isHeaderMini && footerHeight > 0 && isFooterNear !== elements.isGoTopBounced) {
        elements.bounce(isFooterNear, { footerHeight, isMobile });
      }
      if (isSubHeaderMini && !elements.isSubHeaderMinimized) elements.minimizeSubHeader(true);
    });
  };

  private readonly handleBreakpoint = ({ isMobile }: { isMobile?: boolean }) => {
    if (!this.parts) return;
    const { elements, pageFooter } = this.parts;
    this.headerHeight = elements.measureHeader();
    this.isMobile = isMobile;
    pageFooter.isFooterHidden = isMobile === false && !elements.isHeaderMinimized;
    pageFooter.refreshFooterVisibility();
    // Wide windows have a different footer or none, so its height must be measured again.
    this.footerHeight = undefined;
    elements.bounce(false, { isMobile });

    const { layout } = elements;
    if (isMobile) {
      layout.scrollTop = 0;
    } else {
      // If the layout of a page doesn't scroll, its headers are shown in full.
      const isStill = !isDesktopScrollTurnedOn();
      const { scrollTop } = layout;
      const isSubHeaderKept = !isStill && this.isPastSubHeader(scrollTop);
      if (elements.isSubHeaderMinimized && !isSubHeaderKept) elements.minimizeSubHeader(false);
      const isHeaderKept = !isStill && this.isPastHeader(scrollTop);
      if (elements.isHeaderMinimized && !isHeaderKept) elements.minimizeHeader(false);
    }
    this.update({
      scrollOffset: layout.scrollTop,
      hasStickyHeader: elements.isHeaderMinimized,
      hasStickySubHeader: elements.isSubHeaderMinimized && hasMiniSubHeader(),
    });
    this.adjustStickyElements();
  };

  /** Whether the header is scrolled out of view. A minimized header expands only if it fits completely. */
  private isPastHeader(offset: number) {
    if (!this.parts) return false;
    const { isHeaderMinimized, miniHeaderHeight } = this.parts.elements;
    return offset > this.headerHeight - (isHeaderMinimized ? miniHeaderHeight : 0);
  }

  private isPastSubHeader(offset: number) {
    return offset > (this.parts?.elements.measureSubHeader() ?? Number.POSITIVE_INFINITY);
  }

  private update(state: Partial<StickyState>) {
    this.state = { ...this.state, ...state };
    const { stickyHeaderHeight, stickySubHeaderHeight } = this.getStuckHeights();
    miniHeader.height = stickyHeaderHeight + stickySubHeaderHeight;
    const height = `${miniHeader.height}px`;
    if (height === this.stuckHeight) return;
    this.stuckHeight = height;
    // Stores the headers' height for elements with `position: sticky`, which stand below the headers.
    const layout = this.parts?.elements.layout;
    writeAfterReading(() => layout?.style.setProperty('--stuck-height', height));
  }

  private adjustStickyElements() {
    this.parts?.adjuster.triggerAdjustStickyElements(this.getSurroundings())?.();
  }

  private getSurroundings() {
    const { scrollOffset, isFooterShown } = this.state;
    const { footer } = this.parts?.elements ?? {};
    return {
      scrollOffset,
      ...this.getStuckHeights(),
      footerHeight: isFooterShown ? (footer?.offsetHeight ?? 0) : 0,
    };
  }

  private getStuckHeights() {
    const { hasStickyHeader, hasStickySubHeader } = this.state;
    return {
      stickyHeaderHeight: hasStickyHeader ? (this.parts?.elements.miniHeaderHeight ?? 0) : 0,
      stickySubHeaderHeight: hasStickySubHeader ? MINI_SUB_HEADER_HEIGHT : 0,
    };
  }

  private scrollTo(top: number, duration?: number) {
    if (!this.parts) return;
    new Scroll(this.parts.elements.layout).to(
      () => 0,
      () => top,
      { duration },
    );
  }
}

/** Whether the minimized header of the page, or of the applicants' site, has any content. */
function hasMiniSubHeader() {
  const isApplicant =
    User.is_applicant &&
    User.isToggleEnabled('ENABLE_APPLICANT_PUBLIC_HEADER') &&
    isCareersOrJobsUrl();
  const id = isApplicant ? '_mini-applicant-header' : '_mini-sub-header';
  const header = document.getElementById(id);
  // A minimized header that is hidden, as on phones, doesn't count.
  return Boolean(header?.firstChild && header.getClientRects().length);
}

export const LayoutScrollController = new LayoutScrollControllerClass();
