import { useEffect, useState } from 'react';
import type { MessageTypeDefinition, MessageView } from './messageTypes';

/** What has been loaded: the next reply of the kind is drawn at once. */
const views = new WeakMap<MessageTypeDefinition, MessageView>();

export async function loadMessageView(definition: MessageTypeDefinition) {
  const view = views.get(definition) ?? (await definition.load());
  views.set(definition, view);
  return view;
}

/** The view of a kind of reply, once it is there. After a failure it can be asked for again. */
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
