import { type Handler, Observer } from '../../../core/collections/Observer';
import { maskSecrets } from '../../../core/errors/maskSecrets';
import { Device } from '../../../core/shell/Device';
import { whenShellReady } from '../../../core/shell/ShellBridge';
import { isKnownSite } from './knownSites';

/** The event for a link that the phone has opened. Listeners are called with an `OpenLinkEvent`. */
export const OPEN_LINK = 'OPEN_LINK';

export interface OpenLinkEvent {
  /** "OAUTH" links sign the user in, "NAVIGATE" links lead to a page of the company's site. */
  event: 'OAUTH' | 'NAVIGATE';
  url: string;
}

/**
 * Publishes the links with which the phone opens the app. Anybody can create such links, so those that don't
 * lead to the service are ignored.
 */
export class UniversalLinksServiceClass extends Observer {
  private latest?: OpenLinkEvent;

  constructor() {
    super({ events: [OPEN_LINK] });
  }

  async start() {
    if (!Device.hybrid) return;
    const { links } = await whenShellReady();
    links.subscribe('oauth-deep-link', ({ url }) => this.receive({ event: 'OAUTH', url }));
    links.subscribe('navigate-deep-link', ({ url }) => this.receive({ event: 'NAVIGATE', url }));
  }

  /** If the phone has already opened the app with a link, calls a new listener with that link at once. */
  override subscribe(event: string, handler: Handler) {
    super.subscribe(event, handler);
    if (event === OPEN_LINK && this.latest) handler(this.latest);
    return this;
  }

  private async receive(link: OpenLinkEvent) {
    if (await isKnownSite(link.url)) {
      this.latest = link;
      this.publish(OPEN_LINK, link);
    } else {
      console.warn(`This link doesn't lead to the service: ${maskSecrets(String(link.url))}`);
    }
  }
}

export const UniversalLinksService = new UniversalLinksServiceClass();
