import { type Handler, Observer } from '../../../core/collections/Observer';
import { maskSecrets } from '../../../core/errors/maskSecrets';
import { Device } from '../../../core/shell/Device';
import { whenShellReady } from '../../../core/shell/ShellBridge';
import { isKnownSite } from './knownSites';

/** Published with an `OpenLinkEvent`. */
export const OPEN_LINK = 'OPEN_LINK';

export interface OpenLinkEvent {
  /** A link that signs the user in, or one to a page of the company's site. */
  event: 'OAUTH' | 'NAVIGATE';
  url: string;
}

/**
 * Tells of the links that the phone opens the app for. Anybody can make one, so those that lead
 * elsewhere than to the service count for nothing.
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

  /** A link that has come already is handed over at once. */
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
