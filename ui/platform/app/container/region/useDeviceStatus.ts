import { useSyncExternalStore } from 'react';
import { DeviceConnectionStatus } from '../../../core/connection/DeviceConnectionStatus';

/** Whether the phone has a network, as long as somebody wants to know. */
export const useDeviceStatus = () =>
  useSyncExternalStore(follow, () => DeviceConnectionStatus.currentStatus);

function follow(onChange: () => void) {
  const { callbacks } = DeviceConnectionStatus;
  DeviceConnectionStatus.statusChange(onChange);
  return () => {
    callbacks.splice(callbacks.indexOf(onChange), 1);
  };
}
