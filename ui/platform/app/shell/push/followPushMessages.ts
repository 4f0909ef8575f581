import { getEnv } from '../../../core/shell/env';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** Opens the items of tapped notifications. The router must run already, as a tap may start the app. */
export async function followPushMessages() {
  if (!getEnv().hybrid) return;
  try {
    const { PushNotificationLoader } = await loadPart(import('./PushNotificationLoader'));
    await PushNotificationLoader.loadFireBaseCloudMessaging();
  } catch (error) {
    console.error(error);
  }
}
