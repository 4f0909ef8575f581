import { stackTraceLogger } from './stackTraceLogger';

export { newDebugger } from '@tovu/runtime';

const reported = new Set<string>();

/**
 * For broken contracts in code. Throws in development; in production it reports each message to the service
 * once.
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
