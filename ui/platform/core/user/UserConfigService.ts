import { User } from '@tovu/runtime';
import { withoutNulls } from '../collections/withoutNulls';
import { maskSecrets } from '../errors/maskSecrets';
import { RUNTIME_EVENTS, RuntimeEvents } from '../events/RuntimeEvents';
import { StorageService } from '../storage/StorageService';
import { DEVICE_KEYS, type UserConfig } from './UserConfig';
import { UserConfigTransform } from './UserConfigTransform';

/** Reads what the company's site has stored about the user, again at each call. */
export class UserConfigServiceClass {
  private reading?: Promise<UserConfig | undefined>;

  /** Resolves with `undefined` when no user has signed in; rejects when the device's storage can't be read. */
  getUserConfig() {
    this.reading ??= readUserConfig().finally(() => {
      this.reading = undefined;
    });
    return this.reading;
  }

  loadConfig() {
    return this.getUserConfig();
  }

  clearUserConfig() {
    return StorageService.setAsync(DEVICE_KEYS.USER_CONFIG, '');
  }
}

async function readUserConfig() {
  const stored = await StorageService.getAsync<UserConfig | ''>(DEVICE_KEYS.USER_CONFIG);
  if (!stored) return undefined;
  const userConfig = UserConfigTransform.userConfig(withoutNulls(stored) as UserConfig);
  if (!User.account_id) {
    User.set({ ...userConfig.user, company: { ...userConfig.company } });
    RuntimeEvents.publishSafe(RUNTIME_EVENTS.USER_INIT);
  }
  if (globalThis.__TOVU_DEBUG__) {
    const text = JSON.stringify(userConfig, undefined, 2);
    console.debug('[UserConfigService.getUserConfig]', maskSecrets(text));
  }
  return userConfig;
}

export const UserConfigService = new UserConfigServiceClass();
