/*
 * Renders a heading and actions above the content, without any state of its own. A parent that
 * needs the element, for example to measure it, gets it through a handle in `wrapperRef`. The
 * toolbar's wrapper is rendered even if title and buttons are both missing.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useCompactModifiers } from '../density/useDensity';
import './SimpleGroup.css';

interface SimpleGroupProps {
  title?: ReactNode;
  /** The group's actions, such as buttons. */
  toolbar?: ReactNode;
  hasSeparator?: boolean;
  fontSizeModifier?: string;
  wrapperRef?: Ref<{ getDomElement(): HTMLElement | null }>;
  children?: ReactNode;
}

/** A titled group with its own buttons. */
export function SimpleGroup({
  title,
  toolbar,
  hasSeparator = true,
  fontSizeModifier = '',
  wrapperRef,
  children,
}: SimpleGroupProps) {
  const root = useRef<HTMLDivElement>(null);
  // The element is read when the method is called, so the result is null while the group isn't
  // mounted.
  useImperativeHandle(wrapperRef, () => ({ getDomElement: () => root.current }));
  // Contains a hook call, so it has to run on every render.
  const className = classNames(
    'c-simple-group',
    hasSeparator && 'm-separator',
    useCompactModifiers(),
    fontSizeModifier,
  );
  return (
    <div ref={root} className={className}>
      <div className="c-simple-group__toolbar">
        {title && (
          <h3 className="c-simple-group__title">
            <span data-test="title">{title}</span>
          </h3>
        )}
        {toolbar && (
          <div className="c-simple-group__buttons" data-test="buttons">
            {toolbar}
          </div>
        )}
      </div>
      {children}
    </div>
  );
}
SimpleGroup.displayName = 'SimpleGroup';
