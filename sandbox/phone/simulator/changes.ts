import { Listeners } from '../../../ui/platform/core/collections/Listeners';

const listeners = new Listeners();

/** Tells of changes to the phone, made here or in the tab's other page: it and the switches beside it. */
export function onPhoneChange(listener: () => void) {
  const remove = listeners.add(listener);
  window.addEventListener('storage', listener);
  return () => {
    remove();
    window.removeEventListener('storage', listener);
  };
}

export const reportPhoneChange = () => listeners.call();
