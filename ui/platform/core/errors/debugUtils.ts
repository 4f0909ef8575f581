import { stackTraceLogger } from './stackTraceLogger';

export { newDebugger } from '@tovu/runtime';

const reported = new Set<string>();

/**
 * For broken contracts. In development it throws; users go on, and the service hears of it, once for
 * each message.
 */
export function throwErrorInDev(message: string) {
  const error = new Error(message);
  if (globalThis.__TOVU_DEBUG__) throw error;
  if (reported.has(message)) return;
  reported.add(message);
  stackTraceLogger.log({
    error: `debugUtils.throwErrorInDev: ${message}`,
    stack: error.stack ?? '',
    url: location.href,
  });
}
