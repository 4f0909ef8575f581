/** Reads a value stored for this browser tab, or null if the browser refuses access to its storage. */
export function readEntry(key: string) {
  try {
    return sessionStorage.getItem(key);
  } catch {
    return null;
  }
}

export function writeEntry(key: string, value?: string) {
  try {
    if (value === undefined) sessionStorage.removeItem(key);
    else sessionStorage.setItem(key, value);
  } catch (error) {
    console.warn(`"${key}" can't be kept for this browser tab.`, error);
  }
}
