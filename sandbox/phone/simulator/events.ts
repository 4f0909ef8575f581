/*
 * Brings links, NFC tags and push messages to the app. An event is a value in the settings, which
 * stays there until a listener that it is meant for takes it out.
 */
import type {
  DeepLinks,
  Nfc,
  NfcTagEvent,
  PushMessage,
  PushMessaging,
} from '../../../ui/platform/core/shell/ShellBridge';
import { onPhoneChange } from './changes';
import { permissions } from './permissions';
import { changeSettings, getSettings, type ShellSettings } from './settings';

/** Passes each event of the phone to the listener once, including one that came before it listened. */
function deliver<K extends 'link' | 'tag' | 'message'>(
  key: K,
  listener: (value: NonNullable<ShellSettings[K]>) => void,
  isMeant: (value: NonNullable<ShellSettings[K]>) => boolean = () => true,
) {
  const take = () => {
    const value = getSettings()[key];
    if (!value || !isMeant(value)) return;
    // Removed before the listener runs, because a change of settings inside the listener would
    // otherwise deliver the same event again.
    changeSettings({ [key]: undefined });
    listener(value);
  };
  onPhoneChange(take);
  // Picks up an event that was set before the listener subscribed.
  take();
}

export const links: DeepLinks = {
  subscribe(event, listener) {
    // A link for another event stays in the settings for its own subscriber.
    deliver('link', listener, (link) => link.event === event);
  },
};

export const nfc: Nfc = {
  async ensureEnabled() {
    if (!getSettings().hasNfc) throw 'NO_NFC';
    return 'OK';
  },
  async onTag(listener: (event: NfcTagEvent) => void) {
    deliver('tag', listener);
    return 'OK';
  },
};

export const push: PushMessaging = {
  hasPermission: async () => (await permissions.getStatus('notifications')) === 'granted',
  requestPermission: async () => (await permissions.request('notifications')) === 'granted',
  onToken: (listener) => listener('sandbox-messaging-token'),
  onTokenRefresh() {
    // Never calls the listener, since the simulated phone's messaging token doesn't change.
  },
  onMessage: (listener: (message: PushMessage) => void) => deliver('message', listener),
};
