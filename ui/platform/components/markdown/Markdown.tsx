import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { updateMarkup } from '../../core/dom/updateMarkup';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { completeEnd } from './completeEnd';
import { createMarkdownConverter, type MarkdownRenderer } from './convertMarkdown';
import './Markdown.css';

interface MarkdownProps {
  /** The text to render, in markdown. It may still grow while a chat agent is writing it. */
  children?: string | null;
  /** Rules for converting markdown that override our own. Pass the same object at each rendering. */
  renderer?: MarkdownRenderer;
}

/** Renders a text that a chat agent has written in markdown. */
export function Markdown({ children, renderer }: MarkdownProps) {
  const element = useRef<HTMLDivElement>(null);
  const convert = useMemo(() => createMarkdownConverter(renderer), [renderer]);
  const markup = useMemo(() => convert(completeEnd(String(children ?? ''))), [convert, children]);
  // A layout effect, since parent components look for elements in the text right after rendering.
  useLayoutEffect(() => {
    if (element.current) updateMarkup(element.current, markup);
  }, [markup]);
  useEffect(() => {
    if (!element.current) return undefined;
    const observer = new ResizeObserver(([entry]) => entry && openScrollers(entry.target));
    observer.observe(element.current);
    return () => observer.disconnect();
  }, []);
  return <div ref={element} className={classNames('c-markdown', useBackgroundModifiers())} />;
}

/** Makes overflowing code blocks and tables focusable, so that the keyboard can scroll them. */
function openScrollers(element: Element) {
  for (const scroller of element.querySelectorAll('pre, .c-markdown__table-scroll-container')) {
    if (scroller.scrollWidth > scroller.clientWidth) scroller.setAttribute('tabindex', '0');
    else scroller.removeAttribute('tabindex');
  }
}
