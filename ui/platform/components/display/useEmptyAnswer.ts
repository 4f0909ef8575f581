import { type RefObject, useEffect, useRef } from 'react';
import { getActiveElement, isField } from '../../core/dom/domUtils';
import { announce } from './announce';

/** Announces to screen readers that nothing was found, if the user is typing in a field. */
export function useEmptyAnswer(notice: RefObject<HTMLElement | null>) {
  const known = useRef('');
  useEffect(() => {
    const text = notice.current?.textContent ?? '';
    if (text === known.current) return;
    known.current = text;
    if (text && isField(getActiveElement())) announce(text);
  });
}
