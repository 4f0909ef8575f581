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
  /** For who tells people of it later. */
  failure?: RequestFailure;
}

/** The roads that a failed request can take. Each returns a rejected promise. */
export class ServerErrorHandlerClass {
  /** Whether people have been warned since the last request that succeeded. */
  isOutageKnown = false;
  private openWarning?: Promise<void>;

  /** Shows the service's messages. */
  readonly handler = (failure: ServerFailure): Promise<never> => {
    show(() => messagePort.error({ content: renderServerMessages(failure) }));
    return Promise.reject(failure);
  };

  /** Shows nothing: the caller gets the messages as a `RawServerError`. */
  readonly rawErrorsHandler = (failure: RequestFailure): Promise<never> =>
    Promise.reject(toRawServerError(failure));

  /**
   * Says that the service can't be reached, unless that is still on the screen.
   */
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

  /** A request has succeeded, so the next outage is news again. */
  endOutage() {
    this.isOutageKnown = false;
  }
}

function explainOutage(failure: RequestFailure | undefined, isWrite: boolean) {
  // We, or a gateway, have waited long enough, and it may be done all the same.
  const isUnanswered = failure?.statusText === 'timeout' || failure?.status === 504;
  if (isWrite && isUnanswered) return localize('core.saveUnanswered');
  // Where something has answered in the service's place, people's own connection is not at fault.
  const isAnswered = failure && failure.status >= 500;
  return localize(isAnswered ? 'core.serviceUnavailable' : 'core.connectionLost');
}

/** Dialogs are loaded when they are needed, which can fail too. */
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
