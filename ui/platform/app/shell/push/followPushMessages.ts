import { getEnv } from '../../../core/shell/env';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** Opens what a tapped notification is about. A message may come at once, so the router runs by now. */
export async function followPushMessages() {
  if (!getEnv().hybrid) return;
  try {
    const { PushNotificationLoader } = await loadPart(import('./PushNotificationLoader'));
    await PushNotificationLoader.loadFireBaseCloudMessaging();
  } catch (error) {
    console.error(error);
  }
}
