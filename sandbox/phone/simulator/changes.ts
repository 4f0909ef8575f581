const listeners = new Set<() => void>();

/** Tells of changes to the phone, made here or in the tab's other page: it and the switches beside it. */
export function onPhoneChange(listener: () => void) {
  listeners.add(listener);
  window.addEventListener('storage', listener);
  return () => {
    listeners.delete(listener);
    window.removeEventListener('storage', listener);
  };
}

export function reportPhoneChange() {
  for (const listener of [...listeners]) listener();
}
