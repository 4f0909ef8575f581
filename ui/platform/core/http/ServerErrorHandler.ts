import { localize } from '@tovu/i18n';
import { ERROR_KEYS } from '../UiConstants';
import { messagePort } from './messagePort';
import { renderServerMessages } from './serverMessageContent';
import { type ServerFailure, toRawServerError } from './serverMessages';
import type { RequestFailure } from './transport';
import './texts';

/** What a request rejects with while the service can't be reached. */
export interface OfflineRejection {
  response: string;
  errors: [{ key: typeof ERROR_KEYS.CONNECTION_OFFLINE; message: string }];
  /** The failed request, for callers that show a message later. */
  failure?: RequestFailure;
}

/** The ways to handle a failed request. Each returns a rejected promise. */
export class ServerErrorHandlerClass {
  /** Whether the user was warned of the lost connection since the last request that succeeded. */
  isOutageKnown = false;
  private openWarning?: Promise<void>;

  /** Shows the service's messages about the failure. */
  readonly handler = (failure: ServerFailure): Promise<never> => {
    show(() => messagePort.error({ content: renderServerMessages(failure) }));
    return Promise.reject(failure);
  };

  /** Shows nothing: the caller gets the messages as a `RawServerError`. */
  readonly rawErrorsHandler = (failure: RequestFailure): Promise<never> =>
    Promise.reject(toRawServerError(failure));

  /** Shows a warning that the service can't be reached, unless an earlier one is still open. */
  readonly offlineHandler = (
    canShow = true,
    failure?: RequestFailure,
    isWrite = false,
  ): Promise<never> => {
    const message = explainOutage(failure, isWrite);
    if (canShow) this.openWarning ??= this.warn(message);
    const errors: OfflineRejection['errors'] = [{ key: ERROR_KEYS.CONNECTION_OFFLINE, message }];
    return Promise.reject<never>({ response: message, errors, failure } satisfies OfflineRejection);
  };

  private async warn(content: string) {
    this.isOutageKnown = true;
    const isShown = await show(() => messagePort.warning({ id: 'connection_lost', content }));
    this.openWarning = undefined;
    if (!isShown) this.isOutageKnown = false;
  }

  /** Called after each request that succeeds, so that the next outage shows a warning again. */
  endOutage() {
    this.isOutageKnown = false;
  }
}

function explainOutage(failure: RequestFailure | undefined, isWrite: boolean) {
  // The client or a gateway has stopped waiting, but the service may have saved all the same.
  const isUnanswered = failure?.statusText === 'timeout' || failure?.status === 504;
  if (isWrite && isUnanswered) return localize('core.saveUnanswered');
  // A response with status 5xx means that the user's own connection works.
  const isAnswered = failure && failure.status >= 500;
  return localize(isAnswered ? 'core.serviceUnavailable' : 'core.connectionLost');
}

/** Shows a dialog, and returns whether that worked: its code is loaded only now, which can fail. */
async function show(dialog: () => unknown) {
  try {
    await dialog();
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}

export const ServerErrorHandler = new ServerErrorHandlerClass();
