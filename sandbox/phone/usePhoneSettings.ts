import { useSyncExternalStore } from 'react';
import { DEVICE_KEYS } from '../../ui/platform/core/user/UserConfig';
import { onPhoneChange } from './simulator/changes';
import { getSettings } from './simulator/settings';
import { peek } from './simulator/store';

export const usePhoneSettings = () => useSyncExternalStore(onPhoneChange, getSettings);

/** The id of the user who has signed in on this phone. */
export const useSignedInUser = () => useSyncExternalStore(onPhoneChange, readUser);

function readUser(): number | undefined {
  const record = peek(DEVICE_KEYS.USER_CONFIG);
  return record ? JSON.parse(record)?.user?.userId : undefined;
}

/** Whether the user can sign in by fingerprint or face. */
export const useHasBiometrics = () =>
  useSyncExternalStore(onPhoneChange, () => peek(DEVICE_KEYS.BIOMETRICS_CONFIGURATION) !== null);
