import { emitter } from './emitter';

/** A question on the emitter; the first handler that resolves or rejects it has answered. */
export interface AskRequest<Payload = unknown, Answer = unknown> {
  payload: Payload;
  resolve: (answer: Answer | PromiseLike<Answer>) => void;
  reject: (reason: unknown) => void;
}

/** Asks for something by the name of its event. Without anyone to answer, the promise stays open. */
export function ask<Answer = unknown>(event: string, payload?: unknown) {
  return new Promise<Answer>((resolve, reject) => {
    emitter.emit(event, { payload, resolve, reject } satisfies AskRequest<unknown, Answer>);
  });
}
