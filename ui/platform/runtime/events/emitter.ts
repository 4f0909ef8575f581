type Handler = (value: never) => void;

const handlers = new Map<string, Handler[]>();

/** Events between the client, other teams' modules, and the page around it. Handlers can't be removed. */
export const emitter = {
  on<Value>(event: string, handler: (value: Value) => void) {
    handlers.set(event, [...(handlers.get(event) ?? []), handler]);
  },

  /** Whether the event has a handler. Without one, `ask` would never settle. */
  isHeard: (event: string) => handlers.has(event),

  emit(event: string, value?: unknown) {
    for (const handler of handlers.get(event) ?? []) handler(value as never);
  },
};
