import { type RefObject, useEffect, useRef } from 'react';
import { getActiveElement, isField } from '../../core/dom/domUtils';
import { announce } from './announce';

/** Reads a notice aloud that answers what somebody is typing: that nothing was found. */
export function useEmptyAnswer(notice: RefObject<HTMLElement | null>) {
  const known = useRef('');
  useEffect(() => {
    const text = notice.current?.textContent ?? '';
    if (text === known.current) return;
    known.current = text;
    if (text && isField(getActiveElement())) announce(text);
  });
}
