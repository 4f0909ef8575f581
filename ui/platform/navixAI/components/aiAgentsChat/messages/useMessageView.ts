import { useEffect, useState } from 'react';
import type { MessageTypeDefinition, MessageView } from './messageTypes';

/** The views that have loaded, so that the next reply of the same type is rendered at once. */
const views = new WeakMap<MessageTypeDefinition, MessageView>();

export async function loadMessageView(definition: MessageTypeDefinition) {
  const view = views.get(definition) ?? (await definition.load());
  views.set(definition, view);
  return view;
}

/** The view for a type of reply, once it has loaded. After a failure, `retry` loads it again. */
export function useMessageView(definition?: MessageTypeDefinition) {
  const [failure, setFailure] = useState<{ of: MessageTypeDefinition; error: unknown }>();
  const [, setLoaded] = useState<MessageTypeDefinition>();
  const view = definition && views.get(definition);
  const hasFailed = failure !== undefined && failure.of === definition;
  const isWanted = definition && !view && !hasFailed;
  useEffect(() => {
    if (!isWanted) return undefined;
    let isOver = false;
    loadMessageView(definition).then(
      () => isOver || setLoaded(definition),
      (error) => isOver || setFailure({ of: definition, error }),
    );
    return () => {
      isOver = true;
    };
  }, [isWanted, definition]);
  return { view, error: hasFailed ? failure.error : undefined, retry: () => setFailure(undefined) };
}
