import { SystemBrowser } from '../navigation/SystemBrowser';
import { Device } from '../shell/Device';

type Click = Pick<Event, 'preventDefault' | 'currentTarget'>;

export const ExternalLinkOpener = {
  /** For the click on a link that leads out of the client: apps open it in the system's browser. */
  open(click: Click) {
    if (!Device.hybrid && !Device.zynMobileApp) return;
    click.preventDefault();
    const { currentTarget: link } = click;
    // Skips links to "#", whose `href` property is the address of the client's own page.
    if (link instanceof HTMLAnchorElement && link.getAttribute('href') !== '#') {
      SystemBrowser.open(link.href);
    }
  },
};
