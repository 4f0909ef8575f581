import { WindowResizeService } from '../../../core/dom/WindowResizeService';
import { getOffsetTop } from '../../../core/scrolling/scrollGeometry';
import { Device } from '../../../core/shell/Device';

export interface StickyListener {
  element: HTMLElement;
  /** Selects the parts of the sticky element that move. By default, the element itself moves. */
  subSelector?: string;
  /** Whether the sticky element's height is limited, so that it ends above the window's lower edge. */
  isAdjustHeight?: boolean;
  /** The sticky element's distance to the page's headers above, in px. */
  extraHeight?: number;
}

/** Determines where sticky elements stand, in px. A missing height is 0, a missing offset is measured. */
export interface StickySurroundings {
  scrollOffset?: number;
  stickyHeaderHeight?: number;
  stickySubHeaderHeight?: number;
  footerHeight?: number;
}

interface Entry extends StickyListener {
  /** How far the sticky element has been moved. Its measured position includes this distance. */
  ownShift: number;
}

/** Moves elements along with the scrolling layout, so that they seem to stand still. */
export class StickyElementsAdjuster {
  private entries: readonly Entry[] = [];
  private isMobile = false;
  /** Whether elements aren't sticky on phones. The element that was added last decides for all. */
  private isHideMobile = true;

  constructor(private readonly layout: HTMLElement) {
    WindowResizeService.onBreakpointChange(({ isMobile }) => {
      this.isMobile = isMobile;
      for (const entry of this.entries) release(entry);
    });
  }

  /** Makes an element sticky. Returns a function that ends this. */
  makeSticky({
    subscriber,
    isHideMobile = true,
    ...surroundings
  }: { subscriber: StickyListener; isHideMobile?: boolean } & StickySurroundings) {
    const entry: Entry = { ...subscriber, ownShift: 0 };
    this.entries = [...this.entries, entry];
    this.isHideMobile = isHideMobile;
    this.measure(entry, surroundings)();
    return () => {
      this.entries = this.entries.filter(({ element }) => element !== subscriber.element);
      release(entry);
    };
  }

  /** Measures all sticky elements, and returns a function that moves them. */
  triggerAdjustStickyElements(surroundings: StickySurroundings) {
    if (this.isMobile && this.isHideMobile) return undefined;
    const changes = this.entries.map((entry) => this.measure(entry, surroundings));
    return () => {
      for (const apply of changes) apply();
    };
  }

  private measure(
    entry: Entry,
    {
      scrollOffset = getOffsetTop(document.body, this.layout),
      stickyHeaderHeight = 0,
      stickySubHeaderHeight = 0,
      footerHeight = 0,
    }: StickySurroundings,
  ) {
    const { element, isAdjustHeight, extraHeight = 0 } = entry;
    const top = getOffsetTop(this.layout, element) - entry.ownShift;
    const subHeader = this.isMobile ? 0 : stickySubHeaderHeight;
    const shift = scrollOffset + stickyHeaderHeight + subHeader - top + extraHeight;
    const distance = Math.max(0, -shift);
    const taken = stickyHeaderHeight + stickySubHeaderHeight + footerHeight + distance;
    const windowHeight = Device.ie ? '100vh' : 'var(--viewport-height)';
    const targets = getTargets(entry);
    return () => {
      if (!entry.subSelector) entry.ownShift = Math.max(0, shift);
      for (const { style } of targets) {
        style.transform = shift > 0 ? `translateY(${shift}px)` : '';
        if (isAdjustHeight) style.maxHeight = `calc(${windowHeight} - ${Math.trunc(taken)}px)`;
      }
    };
  }
}

function release(entry: Entry) {
  entry.ownShift = 0;
  for (const { style } of getTargets(entry)) {
    style.transform = '';
    if (entry.isAdjustHeight) style.maxHeight = '';
  }
}

function getTargets({ element, subSelector }: StickyListener) {
  return subSelector ? [...element.querySelectorAll<HTMLElement>(subSelector)] : [element];
}
