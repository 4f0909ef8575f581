/*
 * Clips long content and offers a button once measuring finds that the content is taller than its
 * box. A ResizeObserver writes that finding to `isOverflowing`, clicks flip `isExpanded`, and the
 * two together choose the style classes and the button. Measuring stops while the box is expanded,
 * so the last finding keeps the button there for collapsing.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import type { ButtonAttributes } from '../buttons/ButtonProps';
import { IconButton } from '../buttons/IconButton';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import './ShowMoreBox.css';
import './texts';

interface ShowMoreBoxProps {
  children?: ReactNode;
  /** Whether the collapsed box shows less of its content than usual. */
  isSmallContainer?: boolean;
  trackingId?: string;
  /**
   * The result is spread after the default `aria-live`, so it can override that attribute.
   */
  getButtonAttrs?: (state: { isExpanded: boolean }) => ButtonAttributes;
}

/** Shows the beginning of long content, and a button that expands the rest. */
export function ShowMoreBox({
  children,
  isSmallContainer = false,
  trackingId,
  getButtonAttrs,
}: ShowMoreBoxProps) {
  const content = useRef<HTMLDivElement>(null);
  const [isExpanded, setIsExpanded] = useState(false);
  const [isOverflowing, setIsOverflowing] = useState(false);
  useEffect(() => {
    const element = content.current;
    // An expanded box has nothing left to hide, so measuring it could clear `isOverflowing` and
    // remove the button that collapses it.
    if (!element || isExpanded) return undefined;
    const observer = new ResizeObserver(() =>
      setIsOverflowing(element.scrollHeight > element.clientHeight),
    );
    // The box can keep its height while the content inside it grows, so the children are observed
    // too. Observing also brings a first report without any resize, which gives the initial
    // measurement.
    for (const part of [element, ...element.children]) observer.observe(part);
    return () => observer.disconnect();
  }, [isExpanded]);

  return (
    <div
      className={classNames(
        useBackgroundModifiers(),
        'c-show-more',
        {
          'm-full': isExpanded,
          'm-overflowed': isOverflowing && !isExpanded,
          'm-small-container': isSmallContainer,
        },
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
    >
      <div className="c-show-more__wrap">
        <div ref={content} className="c-show-more__content">
          <div>{children}</div>
        </div>
        {isOverflowing && (
          <div className="c-show-more__control">
            <div className="c-show-more__control-cell">
              <IconButton
                modifiers="m-smallest-icon m-offset"
                rightIcon={isExpanded ? 'icon-hide' : 'icon-show'}
                trackingId={trackingId}
                attrs={{ 'aria-live': 'polite', ...getButtonAttrs?.({ isExpanded }) }}
                onClick={() => setIsExpanded(!isExpanded)}
              >
                {isExpanded ? localize('actions.showLess') : localize('actions.showMore')}
              </IconButton>
            </div>
          </div>
        )}
      </div>
    </div>
  );
}
