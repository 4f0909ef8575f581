import { useSyncExternalStore } from 'react';
import { DEVICE_KEYS } from '../../ui/platform/core/user/UserConfig';
import { onPhoneChange } from './simulator/changes';
import { getSettings } from './simulator/settings';
import { peek } from './simulator/store';

export const usePhoneSettings = () => useSyncExternalStore(onPhoneChange, getSettings);

/** Whether a signed-in user's record lies on the phone. */
export const useIsSignedIn = () =>
  useSyncExternalStore(
    onPhoneChange,
    () => !['', '""', 'null'].includes(peek(DEVICE_KEYS.USER_CONFIG) ?? ''),
  );

/** Whether a finger or face may sign the user in. */
export const useHasBiometrics = () =>
  useSyncExternalStore(onPhoneChange, () => peek(DEVICE_KEYS.BIOMETRICS_CONFIGURATION) !== null);
