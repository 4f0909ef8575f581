import { type RefObject, useEffect, useState } from 'react';
import { throttle } from '../../async/functionUtils';
import { ScrollObserver } from '../../scrolling/ScrollObserver';
import { VisibleEventsTracker } from '../../scrolling/VisibleEventsTracker';

/** The time between two checks for visible events while the list scrolls, in ms. */
const CHECK_INTERVAL = 300;

interface VisibleEventsOptions {
  events: readonly { eventId: string }[];
  /** The element that scrolls; by default it is the page. */
  scrollRef?: RefObject<HTMLElement | null>;
  /** The elements of the listed events, by event id. */
  eventItemsRefs: RefObject<Readonly<Record<string, Element | null>> | null>;
}

/** Tracks which events of a list have been visible. Subscribe to the returned tracker to be notified. */
export function useVisibleEventsOnScroll({
  events,
  scrollRef,
  eventItemsRefs,
}: VisibleEventsOptions) {
  const [tracker] = useState(() => new VisibleEventsTracker());
  useEffect(() => {
    const [first] = events;
    if (first && events.length === 1) tracker.triggerEventsBecomeVisible([first.eventId]);
    const container = scrollRef?.current ?? document.getElementById('_layout');
    if (!container || !eventItemsRefs.current) return undefined;

    let isOver = false;
    const check = () => {
      if (isOver) return;
      const items = Object.entries(eventItemsRefs.current ?? {});
      const visible = items.filter(([, item]) => item && isInSight(item, container));
      tracker.triggerEventsBecomeVisible(visible.map(([eventId]) => eventId));
    };
    check();
    const observer = ScrollObserver.for({ container }).onScroll(throttle(check, CHECK_INTERVAL));
    return () => {
      isOver = true;
      observer.dispose();
    };
  }, [events, scrollRef, eventItemsRefs, tracker]);
  return tracker;
}

function isInSight(item: Element, container: Element) {
  const { top, bottom } = item.getBoundingClientRect();
  const bounds = container.getBoundingClientRect();
  return bottom > bounds.top && top < bounds.bottom;
}
