/*
 * Shows a button and a block of details that is filled only once the item is first expanded. The
 * parent holds isExpanded and changes it on onToggle; this component keeps the details it has made
 * and their measured height, which it hands to the stylesheet as a custom property.
 */
import { localize } from '@tovu/i18n';
import { type CSSProperties, type ReactNode, useEffect, useId, useRef, useState } from 'react';
import { ExpandButton } from '../buttons/ExpandButton';
import { getColorTokenByName } from '../theming/tokensUtils';
import './texts';

interface FatItemAccordionProps {
  /** The item's details, or a function that returns them once the item is first expanded. */
  content?: ReactNode | (() => ReactNode);
  /**
   * The button's text in both states, such as View details. With the item title Hours, its
   * accessible label becomes View details Hours.
   */
  label?: string;
  /** Part of the button's label, so that the buttons of several items differ. */
  itemTitle?: string;
  backgroundColorToken?: string;
  trackingId?: string;
  isExpanded?: boolean;
  onToggle?: (isExpanded: boolean) => void;
}

/** Further details of an item, with a button that calls `onToggle` to expand or collapse them. */
export function FatItemAccordion({
  content,
  label = localize('core.viewDetails'),
  itemTitle = '',
  backgroundColorToken,
  trackingId = '',
  isExpanded = false,
  onToggle,
}: FatItemAccordionProps) {
  const id = useId();
  const block = useRef<HTMLDivElement>(null);
  const [height, setHeight] = useState(0);
  // The object around the content marks that it has been made, even if the function returned null,
  // so the function isn't called again.
  const made = useRef<{ content: ReactNode }>(undefined);
  if (isExpanded && !made.current) {
    made.current = { content: typeof content === 'function' ? content() : content };
  }
  // The block is first rendered when the item is expanded, so the observer starts then. Collapsing
  // stops it, and the last height stays in the state.
  useEffect(() => {
    if (!isExpanded || !block.current) return undefined;
    const observer = new ResizeObserver(([entry]) => setHeight(entry?.contentRect.height ?? 0));
    observer.observe(block.current);
    return () => observer.disconnect();
  }, [isExpanded]);

  const style: CSSProperties & Record<`--${string}`, string> = {
    backgroundColor: getColorTokenByName(backgroundColorToken) || undefined,
    '--fat-item__accordion-content-height': `${height}px`,
  };
  // A plain node is shown as currently passed, while the result of a function stays that of the
  // first call. Collapsed details stay in the page but inert, out of reach of the focus.
  return (
    <div className="c-fat-item__accordion">
      <ExpandButton
        isExpanded={isExpanded}
        onToggle={onToggle}
        collapsedLabel={label}
        expandedLabel={label}
        ariaLabel={itemTitle ? localize('core.labelOfItem', [label, itemTitle]) : label}
        ariaControls={id}
        trackingId={`fat-item-accordion${trackingId}`}
        modifiers="m-extra-small-icon m-left-offset m-smallest m-monochrome"
      />
      <div
        id={id}
        className={`c-fat-item__accordion-content-container ${isExpanded ? 'm-expanded' : 'm-collapsed'}`}
        style={style}
        inert={!isExpanded}
      >
        {made.current && (
          <div ref={block}>{typeof content === 'function' ? made.current.content : content}</div>
        )}
      </div>
    </div>
  );
}
