import { useSyncExternalStore } from 'react';
import { DeviceConnectionStatus } from '../../../ui/platform/core/connection/DeviceConnectionStatus';

/** Whether the phone has lost its network. Browsers don't tell. */
export const useIsOffline = () => useSyncExternalStore(follow, getIsOffline);

const getIsOffline = () =>
  DeviceConnectionStatus.currentStatus !== 'unknown' &&
  DeviceConnectionStatus.getStatus() === 'offline';

function follow(onChange: () => void) {
  for (const type of ['online', 'offline']) window.addEventListener(type, onChange);
  return () => {
    for (const type of ['online', 'offline']) window.removeEventListener(type, onChange);
  };
}
