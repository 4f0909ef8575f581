/*
 * Fills the phone's store with JSON records from a sign-in, under the keys that the user interface
 * defines.
 */
import { DEVICE_KEYS } from '../../ui/platform/core/user/UserConfig';
import { signInOnPhone } from './serviceCalls';
import { store } from './simulator/store';

/** Leaves on the phone what the company's site leaves there after a sign-in. */
export async function storeUser() {
  const { userConfig, attendance, ccMru, logo } = await signInOnPhone();
  const { userId } = userConfig.user;
  const records = {
    [DEVICE_KEYS.USER_CONFIG]: userConfig,
    [DEVICE_KEYS.ATTENDANCE]: attendance,
    [DEVICE_KEYS.USER_CC_MRU + userId]: ccMru,
    [DEVICE_KEYS.LOGO + userId]: logo,
  };
  for (const [key, record] of Object.entries(records)) await store.set(key, JSON.stringify(record));
}

/**
 * Only the user's configuration goes. The attendance and the records under the user's id stay.
 */
export const forgetUser = () => store.remove(DEVICE_KEYS.USER_CONFIG);
