import { Listeners } from '../../../ui/platform/core/collections/Listeners';

const listeners = new Listeners();

/** Calls `listener` when the simulated phone's settings or stored data change, also in another frame. */
export function onPhoneChange(listener: () => void) {
  const remove = listeners.add(listener);
  window.addEventListener('storage', listener);
  return () => {
    remove();
    window.removeEventListener('storage', listener);
  };
}

export const reportPhoneChange = () => listeners.call();
