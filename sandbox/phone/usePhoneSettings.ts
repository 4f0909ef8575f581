import { useSyncExternalStore } from 'react';
import { DEVICE_KEYS } from '../../ui/platform/core/user/UserConfig';
import { onPhoneChange } from './simulator/changes';
import { getSettings } from './simulator/settings';
import { peek } from './simulator/store';

export const usePhoneSettings = () => useSyncExternalStore(onPhoneChange, getSettings);

/** Whether the phone has the record of a signed-in user. */
export const useIsSignedIn = () =>
  useSyncExternalStore(
    onPhoneChange,
    () => !['', '""', 'null'].includes(peek(DEVICE_KEYS.USER_CONFIG) ?? ''),
  );

/** Whether the user can sign in by fingerprint or face. */
export const useHasBiometrics = () =>
  useSyncExternalStore(onPhoneChange, () => peek(DEVICE_KEYS.BIOMETRICS_CONFIGURATION) !== null);
