import type { AskRequest } from '../events/ask';
import { emitter } from '../events/emitter';
import type { ExtensionRef } from './extensionRefs';

/** The error if client code requests an extension, such as a report layout, that doesn't exist. */
export interface ExtensionLoadError {
  key: 'NOT_FOUND';
  message: string;
}

/** Responds to the event with which the client's code requests an extension, such as a report layout. */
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
