import { useSyncExternalStore } from 'react';
import { DeviceConnectionStatus } from '../../../ui/platform/core/connection/DeviceConnectionStatus';

/**
 * Whether the phone has lost its network. The web view may notice it before the app does. In a browser, this
 * is always `false`.
 */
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
