type Handler = (value: never) => void;

const handlers = new Map<string, Handler[]>();

/** Events between the client, remote modules and the page around them. Handlers stay for good. */
export const emitter = {
  on<Value>(event: string, handler: (value: Value) => void) {
    handlers.set(event, [...(handlers.get(event) ?? []), handler]);
  },

  /** Whether anybody listens: a question would stay open. */
  isHeard: (event: string) => handlers.has(event),

  emit(event: string, value?: unknown) {
    for (const handler of handlers.get(event) ?? []) handler(value as never);
  },
};
