import type { AbortableCollection } from '../../core/http/AbortableCollection';

/** Without its owner's collection, the requests of a report would outlive it. */
export function assertAbortableContext(
  context: AbortableCollection | null | undefined,
): asserts context is AbortableCollection {
  if (!context) throw new Error('abortableContext is mandatory');
}
