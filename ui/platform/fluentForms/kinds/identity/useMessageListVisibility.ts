import { type FocusEvent, type RefObject, useEffect, useState } from 'react';

type HandleFocus = (event: FocusEvent<HTMLElement>) => void;

interface WatchedInput {
  /** The element around the password's input and its buttons. */
  ref: RefObject<HTMLElement | null>;
  onFocus?: HandleFocus;
  onBlur?: HandleFocus;
}

/** How long password rules stay visible after blur, in ms, so that clicks below them don't miss. */
const HIDE_DELAY = 500;

/** Shows the rules for a password while its input or one of its buttons has the focus. */
export function useMessageListVisibility({ ref, ...owner }: WatchedInput) {
  const [isFocused, setIsFocused] = useState(false);
  const [isMessageListVisible, setIsVisible] = useState(false);
  useEffect(() => {
    if (isFocused) {
      setIsVisible(true);
      return undefined;
    }
    const timer = setTimeout(() => setIsVisible(false), HIDE_DELAY);
    return () => clearTimeout(timer);
  }, [isFocused]);

  const onFocus: HandleFocus = (event) => {
    setIsFocused(true);
    owner.onFocus?.(event);
  };
  const onBlur: HandleFocus = (event) => {
    if (!ref.current) {
      throw new Error('Please, define ref in order to correct work of messages visibility');
    }
    if (ref.current.contains(event.relatedTarget)) return;
    owner.onBlur?.(event);
    setIsFocused(false);
  };
  return { isMessageListVisible, onFocus, onBlur };
}
