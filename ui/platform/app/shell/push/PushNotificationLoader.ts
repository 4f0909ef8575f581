/*
 * Connects the phone's push plug-in with the rest of the client. It waits for the shell, chooses a
 * plug-in, obtains the permission and only then listens, passing tokens to `PushTokenService` and
 * messages to `PushNotificationHandler`. Any failure on the way ends in the console.
 */
import { newDebugger } from '@tovu/runtime';
import { Device } from '../../../core/shell/Device';
import { getEnv } from '../../../core/shell/env';
import { SHELL_VERSIONS, type ShellBridge, whenShellReady } from '../../../core/shell/ShellBridge';
import { PushNotificationHandler } from './PushNotificationHandler';
import { PushTokenService } from './PushTokenService';

const debug = newDebugger('Shell::PushNotifications');

export const PushNotificationLoader = {
  /** Registers the phone for push messages, when its user allows that. Never rejects. */
  async loadFireBaseCloudMessaging() {
    if (!getEnv().hybrid) return;
    try {
      const push = choosePlugin(await whenShellReady());
      const hasPermission = await push.hasPermission();
      debug(`has permission: ${hasPermission}`);
      if (!hasPermission) {
        const isGranted = await push.requestPermission();
        debug(`permission was ${isGranted ? 'granted' : 'denied'}`);
        // A refusal takes the same way out as a missing plug-in: the `catch` below logs it, and no
        // listener is added.
        if (!isGranted) throw new Error('permission was denied');
      }
      push.onToken((token) => register('receive fcm token', token));
      // Both listeners may report the same token, since `PushTokenService` skips one that equals
      // the last.
      push.onTokenRefresh((token) => register('refresh fcm token', token));
      push.onMessage((message) => {
        debug(`handle ${message?.messageType} message on ${message?.tap}`);
        PushNotificationHandler.handleMessage(message);
      }, console.error);
    } catch (error) {
      console.error(error);
    }
  },
};

function choosePlugin({ push, legacyPush }: ShellBridge) {
  // The version alone decides. A shell that is new enough but has no `push` gets the error below,
  // even if it offers `legacyPush`.
  const plugin = Device.hasCompatibleVersion(SHELL_VERSIONS.push) ? push : legacyPush;
  if (plugin) return plugin;
  const version = `${Device.appMajorVer}.${Device.appMinorVer}`;
  throw new Error(`Firebase push notification plugin not available (app version: ${version})`);
}

/**
 * Returns at once, because the plug-in's callbacks don't wait for the request. A failed one is
 * only logged.
 */
function register(event: string, token: string) {
  debug(event);
  PushTokenService.registerToken(token).catch(console.error);
}
