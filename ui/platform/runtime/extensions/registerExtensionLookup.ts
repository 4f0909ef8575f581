import type { AskRequest } from '../events/ask';
import { emitter } from '../events/emitter';
import type { ExtensionRef } from './extensionRefs';

/** The error for a request that matches no extension. */
export interface ExtensionLoadError {
  key: 'NOT_FOUND';
  message: string;
}

/** Responds to an event by loading the extension that `lookup` returns for the event's payload. */
export function registerExtensionLookup({
  event,
  lookup,
}: {
  event: string;
  lookup: (payload: unknown) => ExtensionRef | undefined;
}) {
  emitter.on(event, ({ payload, resolve, reject }: AskRequest) => {
    const extension = lookup(payload);
    if (extension) resolve(extension.load());
    else reject(notFound(payload));
  });
}

function notFound(payload: unknown): ExtensionLoadError {
  const text = typeof payload === 'object' ? JSON.stringify(payload) : String(payload);
  return { key: 'NOT_FOUND', message: `Extension was not found: ${text}` };
}
