/*
 * Passes each width given to `setWidth` on to the subscribers and keeps the latest, so that a late
 * subscriber can get it at once.
 */
import { debounce } from '../../../core/async/functionUtils';
import { Listeners } from '../../../core/collections/Listeners';
import type { ReportResizeObserver } from '../../api/ReportResizeObserver';

/** Notifies the parts of a report of its width, which the component around them measures. */
export function createResizeObserver() {
  const listeners = new Listeners<[width?: number]>();
  let latest: number | undefined;
  const resizeObserver: ReportResizeObserver = {
    subscribe({ callback, debounceMs, isInvokeImmediately }) {
      const debounced = debounceMs ? debounce(callback, debounceMs) : undefined;
      const remove = listeners.add(debounced ?? callback);
      // Uses the plain callback, so the first value isn't delayed by the debounce. It is undefined
      // before the first `setWidth`.
      if (isInvokeImmediately) callback(latest);
      return () => {
        remove();
        // Drops a pending call that would otherwise arrive after unsubscribing.
        debounced?.cancel();
      };
    },
  };
  return {
    resizeObserver,
    setWidth(width: number) {
      latest = width;
      listeners.call(width);
    },
  };
}
