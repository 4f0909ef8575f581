import type { AbortableCollection } from '../../core/http/AbortableCollection';

/** Throws without the context that aborts a report's requests when the report unmounts. */
export function assertAbortableContext(
  context: AbortableCollection | null | undefined,
): asserts context is AbortableCollection {
  if (!context) throw new Error('abortableContext is mandatory');
}
