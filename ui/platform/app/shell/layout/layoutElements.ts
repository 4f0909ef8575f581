import { PAGE_FOOTER_ID } from '../../../core/UiConstants';

/** The height of the client's minimized header in px, to which a page may add one of its own. */
export const MINI_HEADER_HEIGHT = 56;
export const MINI_SUB_HEADER_HEIGHT = 45;

/** The go-top button moves up by this much, in px, or by twice as much for a tall footer. */
const GO_TOP_STEP = 44;

/** Finds the elements of the layout that change while it scrolls. Pages without a layout have none. */
export function findLayoutElements() {
  const layout = document.getElementById('_layout');
  const footer = document.getElementById(PAGE_FOOTER_ID);
  if (!layout || !footer || !document.getElementById('_feature')) return undefined;
  return new LayoutElements(layout, footer);
}

export class LayoutElements {
  readonly goTop = document.getElementById('_go-top-btn');
  /** Without the element `_head`, a minimized header disappears completely. */
  private readonly hasMiniHeader = document.getElementById('_head') !== null;
  private readonly header = document.getElementById('_header');
  private readonly notice = document.getElementById('_loginAsNotice');
  private readonly feedback = document.getElementById('_feedback-button_portal');

  isHeaderMinimized = false;
  isSubHeaderMinimized = false;
  isGoTopBounced = false;
  private isGoTopInTheWay = false;

  constructor(
    readonly layout: HTMLElement,
    readonly footer: HTMLElement,
  ) {}

  get miniHeaderHeight() {
    return this.hasMiniHeader ? MINI_HEADER_HEIGHT : 0;
  }

  measureHeader() {
    return getHeight(this.header) + getHeight(this.notice);
  }

  /** How far the page scrolls until its own header is out of view, or `undefined` if it has none. */
  measureSubHeader() {
    const header = findPart('.l-page-layout-header');
    if (!header) return undefined;
    const others = ['.l-page-layout-sub-header', '.layout__header'].map(findPart);
    const height = [header, ...others].reduce((sum, part) => sum + getHeight(part), 0);
    return height - (this.hasMiniHeader ? MINI_SUB_HEADER_HEIGHT : 0);
  }

  minimizeHeader(isMinimized: boolean, isMobile = false) {
    this.isHeaderMinimized = isMinimized;
    this.header?.classList.toggle('minimized', isMinimized);
    this.layout.classList.toggle('m-minimized', isMinimized);
    this.showGoTop();
    this.feedback?.classList.toggle('m-hidden', isMinimized && isMobile);
  }

  /** Hides the "back to top" button while it covers a control of the page. */
  keepGoTopOffControls() {
    this.isGoTopInTheWay = this.goTop !== null && coversControl(this.goTop, this.layout);
    this.showGoTop();
  }

  private showGoTop() {
    const isShown = this.isHeaderMinimized && !this.isGoTopInTheWay;
    this.goTop?.classList.toggle('m-visible', isShown);
  }

  minimizeSubHeader(isMinimized: boolean) {
    this.isSubHeaderMinimized = isMinimized;
    this.layout.classList.toggle('m-subheader-minimized', isMinimized);
  }

  /** Moves the floating buttons out of the footer's way, or back. */
  bounce(isBounced: boolean, { footerHeight = 0, isMobile = false } = {}) {
    this.isGoTopBounced = isBounced;
    const isTall = footerHeight >= 2 * GO_TOP_STEP;
    this.goTop?.classList.toggle('m-bounced', isBounced && !isTall);
    this.goTop?.classList.toggle('m-bounced-x2', isBounced && isTall);
    if (!isMobile) this.feedback?.classList.toggle('m-bounced', isBounced);
  }
}

const CONTROLS =
  'a[href], button, input, select, textarea, label, [role="button"], [contenteditable]';

/** Checks the corners and the center of the button, since most controls are larger than the button. */
function coversControl(button: HTMLElement, page: HTMLElement) {
  const { left, right, top, bottom } = button.getBoundingClientRect();
  const points = [
    [left, top],
    [right, top],
    [(left + right) / 2, (top + bottom) / 2],
    [left, bottom],
    [right, bottom],
  ] as const;
  return points.some(([x, y]) =>
    document.elementsFromPoint(x, y).some((one) => page.contains(one) && one.closest(CONTROLS)),
  );
}

const findPart = (selector: string) => document.querySelector<HTMLElement>(selector);
const getHeight = (element: HTMLElement | null) => element?.offsetHeight ?? 0;
