import { stackTraceLogger } from '../../core/errors/stackTraceLogger';
import { Device } from '../../core/shell/Device';

/** Logs a failure in the service's error log. The phone's plugins can also reject with mere texts. */
export function reportFailure(failure: unknown) {
  const error = failure instanceof Error ? failure : new Error(describe(failure));
  const { version, platform, model } = Device.deviceInfo ?? {};
  stackTraceLogger.log({
    error: `Hybrid-App-Container: ${error.message} ${[version, platform, model].join('-')}`,
    stack: error.stack ?? '',
    url: location.href,
    path: location.hash,
  });
  console.error(error);
}

function describe(failure: unknown) {
  return typeof failure === 'string' ? failure : (JSON.stringify(failure) ?? 'Unknown failure');
}
