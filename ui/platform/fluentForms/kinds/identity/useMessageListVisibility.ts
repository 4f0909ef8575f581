import { type FocusEvent, type RefObject, useEffect, useState } from 'react';

type HandleFocus = (event: FocusEvent<HTMLElement>) => void;

interface WatchedInput {
  /** The element around the input and its buttons. */
  ref: RefObject<HTMLElement | null>;
  onFocus?: HandleFocus;
  onBlur?: HandleFocus;
}

/** In ms: a press on something below mustn't miss because the rules go. */
const HIDE_DELAY = 500;

/** Shows the rules for a password as long as somebody is at its input. */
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
