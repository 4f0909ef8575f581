import { useEffect, useRef, useState } from 'react';

/** Messages that follow each other faster than this are announced together, in ms. */
const PAUSE = 100;
const NONE: readonly string[] = [];

interface AriaLiveRegionProps {
  /** All current messages for screen readers. If the list changes, only new ones are announced. */
  messages?: readonly string[];
  ariaLive?: 'polite' | 'assertive' | 'off';
}

/** Announces messages to screen readers, each only once. */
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

/** Joins messages by semicolons, except after a message that ends with a punctuation mark. */
const joinMessages = (messages: readonly string[]) =>
  messages.join('; ').replace(/([.:!?…]); /g, '$1 ');
