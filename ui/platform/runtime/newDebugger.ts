declare global {
  /** While it is on, debug channels print and broken contracts throw. */
  var __TOVU_DEBUG__: boolean | undefined;
}

globalThis.__TOVU_DEBUG__ ??= import.meta.env.DEV;

/** A named console channel, such as "Platform::RuntimeEvents". */
export function newDebugger(channel: string) {
  return (message: string) => {
    if (globalThis.__TOVU_DEBUG__) console.debug(`${channel} | ${message}`);
  };
}
