import { Listeners } from '../../../ui/platform/core/collections/Listeners';

const listeners = new Listeners();

/** Calls `listener` when the phone's state changes, in this page or in another frame of the tab. */
export function onPhoneChange(listener: () => void) {
  const remove = listeners.add(listener);
  window.addEventListener('storage', listener);
  return () => {
    remove();
    window.removeEventListener('storage', listener);
  };
}

export const reportPhoneChange = () => listeners.call();
