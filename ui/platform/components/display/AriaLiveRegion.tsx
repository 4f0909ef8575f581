import { useEffect, useRef, useState } from 'react';

/** Messages that follow one another faster, in ms, are read as one change. */
const PAUSE = 100;
const NONE: readonly string[] = [];

interface AriaLiveRegionProps {
  /** All that holds now; a new list announces what the one before it lacked. */
  messages?: readonly string[];
  ariaLive?: 'polite' | 'assertive' | 'off';
}

/** Reads status texts to screen readers, each only once. */
export function AriaLiveRegion({ messages = NONE, ariaLive = 'polite' }: AriaLiveRegionProps) {
  const [announced, setAnnounced] = useState('');
  const known = useRef(NONE);

  useEffect(() => {
    const timer = setTimeout(() => {
      const fresh = messages.filter((message) => !known.current.includes(message));
      known.current = messages;
      setAnnounced(joinMessages(fresh));
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [messages]);

  return (
    <div className="u-visually-hidden" aria-live={ariaLive}>
      {announced}
    </div>
  );
}

/** What ends with a sign of its own needs no other. */
const joinMessages = (messages: readonly string[]) =>
  messages.join('; ').replace(/([.:!?…]); /g, '$1 ');
