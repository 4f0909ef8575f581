declare global {
  /** If true, debug channels write to the console, and some errors are thrown instead of logged. */
  var __TOVU_DEBUG__: boolean | undefined;
}

globalThis.__TOVU_DEBUG__ ??= import.meta.env.DEV;

/** Returns a function that logs debug messages under a name, such as "Platform::RuntimeEvents". */
export function newDebugger(channel: string) {
  return (message: string) => {
    if (globalThis.__TOVU_DEBUG__) console.debug(`${channel} | ${message}`);
  };
}
