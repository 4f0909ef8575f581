import { DEVICE_KEYS } from '../../ui/platform/core/user/UserConfig';
import { allowBiometrics, signInOnPhone } from './serviceCalls';
import { biometrics } from './simulator/biometrics';
import { PHONES } from './simulator/phones';
import { getSettings } from './simulator/settings';
import { storeRecords } from './simulator/sitePages';
import { store } from './simulator/store';

/** Signs in the selected user, and stores the same records on the phone as the company's site. */
export const storeUser = async () => storeRecords(await signInOnPhone());

export const forgetUser = () => store.remove(DEVICE_KEYS.USER_CONFIG);

/**
 * Enables sign-in by fingerprint or face, as the site's profile page does. The app offers it when no sign-in
 * ticket is stored, which is after the user has logged out.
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
