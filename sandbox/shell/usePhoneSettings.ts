import { useSyncExternalStore } from 'react';
import { onPhoneChange } from './simulator/changes';
import { getSettings } from './simulator/settings';
import { peek } from './simulator/store';

export const usePhoneSettings = () => useSyncExternalStore(onPhoneChange, getSettings);

/** Whether a signed-in user's record lies on the phone. */
export const useIsSignedIn = () =>
  useSyncExternalStore(onPhoneChange, () => !['', '""', 'null'].includes(peek('userConfig') ?? ''));

/** Whether a finger or face may sign the user in. */
export const useHasBiometrics = () =>
  useSyncExternalStore(onPhoneChange, () => peek('biometrics_configuration') !== null);
