import { type ScrollListener, ScrollObserver } from '../../../core/dom/ScrollObserver';
import { Device } from '../../../core/shell/Device';
import { writeAfterReading } from './writeAfterReading';
import './DynamicFooter.css';

interface DynamicFooterOptions {
  /** What scrolls. */
  container: HTMLElement;
  footer: HTMLElement;
  /** Stands at the end of the content while the footer itself is away. */
  relativeFooter?: HTMLElement | null;
  /** The container tells by a class that the footer is away. */
  isTrackFooterHidden?: boolean;
  /** The owner decides when the footer first appears. */
  isRefreshFooterVisibilityOnInit?: boolean;
  /** Whose reports to follow; by default the footer observes the container by itself. */
  observer?: ScrollObserver;
}

type FooterStateListener = (state: { isFooterShown: boolean }) => void;

/** A footer that is in reach while the user scrolls up, and out of the way while they read on. */
export class DynamicFooter {
  static for(options: DynamicFooterOptions) {
    return new DynamicFooter(options);
  }

  /** On phones alone. */
  static isSupported() {
    return Device.mobile && !Device.ipad && Device.isMobileScreen;
  }

  private readonly ownObserver?: ScrollObserver;
  private isFooterFixed = false;
  private isShown = true;
  private listeners: readonly FooterStateListener[] = [];

  constructor(private readonly options: DynamicFooterOptions) {
    const { container, footer, relativeFooter, observer } = options;
    footer.classList.add('c-dynamic-footer');
    container.classList.add('c-dynamic-footer-container');
    relativeFooter?.classList.add('c-relative-footer');
    if (!observer) this.ownObserver = ScrollObserver.for({ container });
    (observer ?? this.ownObserver)
      ?.onScrollUp(this.handleScrollUp)
      .onScrollDown(this.handleScrollDown)
      .onScrollBottom(() => writeAfterReading(() => this.settle()));
    if (!options.isRefreshFooterVisibilityOnInit) this.showFooter();
  }

  set isFooterHidden(isHidden: boolean) {
    this.isShown = !isHidden;
  }

  onCalcFooterState(listener: FooterStateListener) {
    this.listeners = [...this.listeners, listener];
    return this;
  }

  refreshFooterVisibility() {
    this.tell(this.isShown);
    this.settle();
  }

  /** Keeps the footer at the lower edge. */
  showFooter() {
    if (this.isFooterFixed) return;
    this.isFooterFixed = true;
    this.draw({ isFixed: true, isContainerAware: true, isAway: false });
  }

  dispose() {
    this.ownObserver?.dispose();
    this.listeners = [];
  }

  private readonly handleScrollUp: ScrollListener = () => {
    this.tell(this.isShown);
    writeAfterReading(() => this.settle());
  };

  private readonly handleScrollDown: ScrollListener = ({ remainingScroll }) => {
    const isNear = remainingScroll <= this.options.footer.offsetHeight;
    this.tell(this.isShown && isNear);
    writeAfterReading(() => {
      if (!this.isShown || isNear) this.settle();
      else this.releaseFooter();
    });
  };

  private settle() {
    if (this.isShown) this.showFooter();
    else this.hideFooter();
  }

  /** Lets the content have the room. */
  private releaseFooter() {
    if (!this.isFooterFixed) return;
    this.isFooterFixed = false;
    this.draw({ isFixed: false, isContainerAware: true, isAway: true });
  }

  private hideFooter() {
    this.isFooterFixed = false;
    this.draw({ isFixed: false, isContainerAware: false, isAway: false });
  }

  private draw({
    isFixed,
    isContainerAware,
    isAway,
  }: {
    isFixed: boolean;
    isContainerAware: boolean;
    isAway: boolean;
  }) {
    const { footer, container, relativeFooter, isTrackFooterHidden } = this.options;
    footer.classList.toggle('m-fixed', isFixed);
    container.classList.toggle('m-portal-footer-shown', isContainerAware);
    relativeFooter?.classList.toggle('m-hidden', !isAway);
    if (isTrackFooterHidden) container.classList.toggle('m-footer-hidden', isAway);
  }

  private tell(isFooterShown: boolean) {
    for (const listener of this.listeners) listener({ isFooterShown });
  }
}
