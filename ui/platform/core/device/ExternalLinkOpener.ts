import { SystemBrowser } from '../navigation/SystemBrowser';
import { Device } from '../shell/Device';

type Click = Pick<Event, 'preventDefault' | 'currentTarget'>;

export const ExternalLinkOpener = {
  /** For the click on a link that leads out of the client, which would lose its page in an app. */
  open(click: Click) {
    if (!Device.hybrid && !Device.zynMobileApp) return;
    click.preventDefault();
    const { currentTarget: link } = click;
    // An empty address would be that of the client's own page.
    if (link instanceof HTMLAnchorElement && link.getAttribute('href') !== '#') {
      SystemBrowser.open(link.href);
    }
  },
};
