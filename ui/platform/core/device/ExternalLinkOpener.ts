import { SystemBrowser } from '../navigation/SystemBrowser';
import { Device } from '../shell/Device';

type Click = Pick<Event, 'preventDefault' | 'currentTarget'>;

export const ExternalLinkOpener = {
  /** For the click on a link that leads out of the client, which would lose its page in an app. */
  open(click: Click) {
    if (!Device.hybrid && !Device.zynMobileApp) return;
    click.preventDefault();
    const { currentTarget } = click;
    if (currentTarget instanceof HTMLAnchorElement) SystemBrowser.open(currentTarget.href);
  },
};
