/*
 * Subscribes a component to a report event in an effect, whose cleanup removes the same listener
 * on unmount or when the events object or name changes.
 */
import { useEffect } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportApiEvent, ReportApiEvents } from '../../api/ReportApiEvents';

/** Calls the handler whenever the report publishes the event. */
export function useReportEvent(events: ReportApiEvents, name: ReportApiEvent, handler: () => void) {
  const listener = useEvent(handler);
  useEffect(() => {
    events.addEventListener(name, listener);
    return () => events.removeEventListener(name, listener);
  }, [events, name, listener]);
}
