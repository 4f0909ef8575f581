import { type AskRequest, newDebugger } from '@tovu/runtime';
import { type Handler, Observer } from '../collections/Observer';
import { stackTraceLogger } from '../errors/stackTraceLogger';
import { RUNTIME_EVENTS } from '../UiConstants';

export { RUNTIME_EVENTS };

const debug = newDebugger('Platform::RuntimeEvents');

/** The client's event bus. */
export class RuntimeEventsClass extends Observer {
  constructor() {
    super({ events: Object.values(RUNTIME_EVENTS) });
  }

  /** Resolves with a handler's response; without a handler the promise stays pending. */
  ask<Answer>(event: string, payload?: unknown) {
    debug(`🙏🏻 Asking '${event}': ${toText(payload)}`);
    return new Promise<Answer>((resolve, reject) => {
      this.publish(event, { payload, resolve, reject } satisfies AskRequest<unknown, Answer>);
    });
  }

  /** A handler that throws ends the publication. The error is reported, and not thrown again. */
  publishSafe(event: string, ...args: unknown[]) {
    debug(`🚀 Publishing '${event}': ${toText(args)}`);
    try {
      this.publish(event, ...args);
    } catch (error) {
      report(error);
    }
  }

  /** Runs the handlers one after another, each once the one before has settled. */
  publishAsPromiseChain(event: string, ...args: unknown[]): Promise<void> | undefined {
    if (!this._events.includes(event)) {
      console.error(`Published unregistered event - ${event}`);
      return undefined;
    }
    const handlers = [...(this._handlers.get(event) ?? [])];
    return handlers.length ? runInTurn(handlers, args) : undefined;
  }
}

async function runInTurn(handlers: readonly Handler[], args: unknown[]) {
  // Even the first handler runs asynchronously.
  await null;
  for (const handler of handlers) {
    try {
      await handler(...args);
    } catch (error) {
      report(error);
    }
  }
}

function report(thrown: unknown) {
  const error = thrown instanceof Error ? thrown : new Error(String(thrown));
  stackTraceLogger.log({
    error: `runtimeEvents: ${error.message}`,
    stack: error.stack ?? '',
    url: location.href,
  });
}

/** The value as text for debug messages, also when it can't be written as JSON. */
function toText(value: unknown) {
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
}

export const RuntimeEvents = new RuntimeEventsClass();
