import { DEVICE_KEYS } from '../../ui/platform/core/user/UserConfig';
import { allowBiometrics, signInOnPhone } from './serviceCalls';
import { biometrics } from './simulator/biometrics';
import { PHONES } from './simulator/phones';
import { getSettings } from './simulator/settings';
import { storeRecords } from './simulator/sitePages';
import { store } from './simulator/store';

/** Signs the chosen user in and leaves on the phone what the company's site leaves there. */
export const storeUser = async () => storeRecords(await signInOnPhone());

export const forgetUser = () => store.remove(DEVICE_KEYS.USER_CONFIG);

/**
 * Lets a finger or face sign the user in, as the site's profile page does. The app asks for it once
 * the ticket is gone, which is after a log-out.
 */
export async function storeBiometrics() {
  const { userConfig } = await signInOnPhone();
  const accountId = String(userConfig.user.userId);
  const record = await allowBiometrics(PHONES[getSettings().platform].device.uuid);
  const { token, supported_types: supportedTypes, ...configuration } = record;
  await biometrics.save(accountId, token, true);
  const stored = JSON.stringify({ ...configuration, supportedTypes, accountId });
  await store.set(DEVICE_KEYS.BIOMETRICS_CONFIGURATION, stored);
}

export const forgetBiometrics = () => store.remove(DEVICE_KEYS.BIOMETRICS_CONFIGURATION);
