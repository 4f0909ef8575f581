import { Listeners } from '../../../core/collections/Listeners';
import { type ScrollListener, ScrollObserver } from '../../../core/scrolling/ScrollObserver';
import { Device } from '../../../core/shell/Device';
import { writeAfterReading } from './writeAfterReading';
import './DynamicFooter.css';

interface DynamicFooterOptions {
  /** The element whose scrolling shows and hides the footer. */
  container: HTMLElement;
  footer: HTMLElement;
  /** The footer at the end of the content, which is visible while `footer` is hidden. */
  relativeFooter?: HTMLElement | null;
  /** Whether the container gets the class `m-footer-hidden` while the footer is hidden. */
  isTrackFooterHidden?: boolean;
  /** Whether the footer stays hidden until `refreshFooterVisibility` is called. */
  isRefreshFooterVisibilityOnInit?: boolean;
  /** The observer of the container's scrolling. By default, the footer creates its own. */
  observer?: ScrollObserver;
}

type FooterState = { isFooterShown: boolean };

/** "fixed" at the lower edge, "away" to leave room for the content, or "none" if there is no footer. */
type FooterPosition = 'fixed' | 'away' | 'none';

/** A footer that appears while the user scrolls up, and hides while the user scrolls down. */
export class DynamicFooter {
  static for(options: DynamicFooterOptions) {
    return new DynamicFooter(options);
  }

  /** Whether popups have a footer that hides while the user scrolls down: on phones only. */
  static isSupported() {
    return Device.mobile && !Device.ipad && Device.isMobileScreen;
  }

  private readonly ownObserver?: ScrollObserver;
  private position: FooterPosition = 'none';
  private isShown = true;
  private remainingScroll?: number;
  /** Whether the last scroll only kept the content in place after content above it was added or removed. */
  private isContentKept = false;
  private readonly listeners = new Listeners<[FooterState]>();

  constructor(private readonly options: DynamicFooterOptions) {
    const { container, footer, relativeFooter, observer } = options;
    footer.classList.add('c-dynamic-footer');
    container.classList.add('c-dynamic-footer-container');
    relativeFooter?.classList.add('c-relative-footer');
    if (!observer) this.ownObserver = ScrollObserver.for({ container });
    (observer ?? this.ownObserver)
      ?.onScroll(this.handleScroll)
      .onScrollUp(this.handleScrollUp)
      .onScrollDown(this.handleScrollDown)
      .onScrollBottom(() => writeAfterReading(() => this.settle()));
    if (!options.isRefreshFooterVisibilityOnInit) this.showFooter();
  }

  set isFooterHidden(isHidden: boolean) {
    this.isShown = !isHidden;
  }

  onCalcFooterState(listener: (state: FooterState) => void) {
    this.listeners.add(listener);
    return this;
  }

  refreshFooterVisibility() {
    this.tell(this.isShown);
    this.settle();
  }

  /** Keeps the footer visible at the lower edge of the scrolling container. */
  showFooter() {
    if (this.position !== 'fixed') this.move('fixed');
  }

  dispose() {
    this.ownObserver?.dispose();
    this.listeners.clear();
  }

  /** Called before the other listeners. */
  private readonly handleScroll: ScrollListener = ({ remainingScroll }) => {
    const { remainingScroll: previous = Number.NaN } = this;
    this.isContentKept = Math.abs(remainingScroll - previous) < 1;
    this.remainingScroll = remainingScroll;
  };

  private readonly handleScrollUp: ScrollListener = () => {
    this.tell(this.isShown);
    writeAfterReading(() => this.settle());
  };

  private readonly handleScrollDown: ScrollListener = ({ remainingScroll }) => {
    if (this.isContentKept) return;
    const isNear = remainingScroll <= this.options.footer.offsetHeight;
    this.tell(this.isShown && isNear);
    writeAfterReading(() => {
      if (!this.isShown || isNear) this.settle();
      else if (this.position === 'fixed') this.move('away');
    });
  };

  private settle() {
    if (this.isShown) this.showFooter();
    else this.move('none');
  }

  private move(position: FooterPosition) {
    this.position = position;
    const { footer, container, relativeFooter, isTrackFooterHidden } = this.options;
    footer.classList.toggle('m-fixed', position === 'fixed');
    container.classList.toggle('m-portal-footer-shown', position !== 'none');
    relativeFooter?.classList.toggle('m-hidden', position !== 'away');
    if (isTrackFooterHidden) container.classList.toggle('m-footer-hidden', position === 'away');
  }

  private tell(isFooterShown: boolean) {
    this.listeners.call({ isFooterShown });
  }
}
