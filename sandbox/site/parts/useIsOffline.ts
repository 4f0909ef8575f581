import { useSyncExternalStore } from 'react';
import { DeviceConnectionStatus } from '../../../ui/platform/core/connection/DeviceConnectionStatus';

/** Whether the phone has lost its network, which its web view may notice first. In a browser it never has. */
export const useIsOffline = () => useSyncExternalStore(follow, getIsOffline);

const getIsOffline = () =>
  DeviceConnectionStatus.currentStatus !== 'unknown' &&
  (DeviceConnectionStatus.getStatus() === 'offline' || !navigator.onLine);

function follow(onChange: () => void) {
  for (const type of ['online', 'offline']) window.addEventListener(type, onChange);
  return () => {
    for (const type of ['online', 'offline']) window.removeEventListener(type, onChange);
  };
}
