import { SystemBrowser } from '../navigation/SystemBrowser';
import { Device } from '../shell/Device';
import { whenShellReady } from '../shell/ShellBridge';
import { createHybridRequest, isInHybridFrame } from './hybridRequests';

type Click = Pick<Event, 'preventDefault'>;

const requestEmail = createHybridRequest<[string]>('EMAIL_OPEN');

/** Opens the phone's mail app where a `mailto:` link can't: in the shell on Android. */
export const EmailComposer = {
  async open(address: string, click?: Click) {
    if (!Device.hybrid || !Device.droid) return;
    click?.preventDefault();
    const to = address.replace(/^mailto:/i, '');
    const { email } = await whenShellReady();
    if (email) email.compose({ to });
    else await SystemBrowser.open(`mailto:${to}`);
  },
};

/** Handles the click on an email link. On Android only, since the link works by itself elsewhere. */
export const EmailOpener = {
  open(address: string, click?: Click) {
    if (!isInHybridFrame()) return EmailComposer.open(address, click);
    if (Device.droid) requestEmail(address).catch(console.error);
  },
};
