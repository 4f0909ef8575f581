import { Listeners } from '../../../core/collections/Listeners';
import { type ScrollListener, ScrollObserver } from '../../../core/scrolling/ScrollObserver';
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

type FooterState = { isFooterShown: boolean };

/** At the lower edge; away, so that the content has the room; or not there at all. */
type FooterPosition = 'fixed' | 'away' | 'none';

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
  private position: FooterPosition = 'none';
  private isShown = true;
  private readonly listeners = new Listeners<[FooterState]>();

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

  onCalcFooterState(listener: (state: FooterState) => void) {
    this.listeners.add(listener);
    return this;
  }

  refreshFooterVisibility() {
    this.tell(this.isShown);
    this.settle();
  }

  /** Keeps the footer at the lower edge. */
  showFooter() {
    if (this.position !== 'fixed') this.move('fixed');
  }

  dispose() {
    this.ownObserver?.dispose();
    this.listeners.clear();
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
