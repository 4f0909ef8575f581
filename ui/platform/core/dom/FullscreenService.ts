import { type Handler, Observer } from '../collections/Observer';

export const FULL_SCREEN_EVENTS = {
  OPEN: 'FULL_SCREEN_OPEN_EVENT',
  CLOSE: 'FULL_SCREEN_CLOSE_EVENT',
  ERROR: 'FULL_SCREEN_ERROR_EVENT',
};

/** Older web views know the full-screen functions by prefixed names only. */
interface PrefixedDocument extends Document {
  webkitFullscreenElement?: Element | null;
  webkitFullscreenEnabled?: boolean;
  webkitExitFullscreen?: () => Promise<void> | undefined;
}
interface PrefixedElement extends Partial<Pick<Element, 'requestFullscreen'>> {
  webkitRequestFullscreen?: () => Promise<void> | undefined;
}

const page: PrefixedDocument = document;
/** The element to show in full screen: menus and dialogs are outside the application's own element. */
const root: PrefixedElement = document.documentElement;

/** Shows the client on the whole screen. */
export class FullscreenServiceClass extends Observer {
  constructor() {
    super({ events: Object.values(FULL_SCREEN_EVENTS) });
  }

  override subscribe(event: string, handler: Handler) {
    this.start();
    return super.subscribe(event, handler);
  }

  open(): Promise<void> | undefined {
    this.start();
    return root.requestFullscreen ? root.requestFullscreen() : root.webkitRequestFullscreen?.();
  }

  close(): Promise<void> | undefined {
    if (!this.isApplied()) return undefined;
    return page.exitFullscreen ? page.exitFullscreen() : page.webkitExitFullscreen?.();
  }

  async toggle() {
    await (this.isApplied() ? this.close() : this.open());
  }

  isApplied() {
    return Boolean(page.fullscreenElement ?? page.webkitFullscreenElement);
  }

  isEnabled() {
    return Boolean(page.fullscreenEnabled ?? page.webkitFullscreenEnabled);
  }

  isFullScreenSupported(): true | undefined {
    const canRequest = root.requestFullscreen ?? root.webkitRequestFullscreen;
    return canRequest && this.isEnabled() ? true : undefined;
  }

  /** Follows the browser's own events, since the user can also leave full screen with a key or gesture. */
  private start() {
    const prefix = 'onfullscreenchange' in document ? '' : 'webkit';
    document.addEventListener(`${prefix}fullscreenchange`, this.handleChange);
    document.addEventListener(`${prefix}fullscreenerror`, this.handleError);
  }

  private handleChange = () => {
    const isApplied = this.isApplied();
    this.publish(isApplied ? FULL_SCREEN_EVENTS.OPEN : FULL_SCREEN_EVENTS.CLOSE);
    document.getElementById('_app')?.classList.toggle('m-fullscreen', isApplied);
  };

  private handleError = () => this.publish(FULL_SCREEN_EVENTS.ERROR);
}

export const FullscreenService = new FullscreenServiceClass();
