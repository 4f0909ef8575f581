/*
 * Sanitizes markup and renders it as the inner HTML of a container, a paragraph by default.
 */
import { createElement, type ElementType, type Ref, useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { type SanitizerOptions, sanitizeHtml } from '../../core/dom/sanitizeHtml';
import './HtmlContent.css';

interface HtmlContentProps {
  /** Markup from the service or a user. It is sanitized before it is shown. */
  content?: string | null;
  /**
   * Compared by identity, so an object created on every render makes the markup be sanitized every
   * time.
   */
  config?: SanitizerOptions;
  containerTag?: ElementType;
  className?: string;
  inputRef?: Ref<HTMLElement>;
}

export function HtmlContent({
  content,
  config,
  containerTag = 'p',
  className: ownClasses,
  inputRef,
}: HtmlContentProps) {
  const html = useMemo(
    () => ({ __html: content ? sanitizeHtml(content, config) : '' }),
    [content, config],
  );
  // Has to follow `useMemo`, because hooks must run on every render. Null and empty content give
  // no container at all.
  if (!content) return null;
  const className = classNames('c-html-content', ownClasses);
  return createElement(containerTag, { className, ref: inputRef, dangerouslySetInnerHTML: html });
}
