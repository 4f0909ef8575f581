/** Calls all handlers at once; fulfils when each has finished, and rejects with the first failure. */
export async function runHandlerChain<Arguments extends unknown[]>(
  handlers: readonly ((...args: Arguments) => unknown)[],
  ...args: Arguments
) {
  await Promise.all(handlers.map(async (handler) => handler(...args)));
}
