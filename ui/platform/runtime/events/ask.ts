import { emitter } from './emitter';

/** A request that is sent as an event. It is settled by the first handler that resolves or rejects it. */
export interface AskRequest<Payload = unknown, Answer = unknown> {
  payload: Payload;
  resolve: (answer: Answer | PromiseLike<Answer>) => void;
  reject: (reason: unknown) => void;
}

/** Sends a request as an event. If the event has no handler, the promise never settles. */
export function ask<Answer = unknown>(event: string, payload?: unknown) {
  return new Promise<Answer>((resolve, reject) => {
    emitter.emit(event, { payload, resolve, reject } satisfies AskRequest<unknown, Answer>);
  });
}
