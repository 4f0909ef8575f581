import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { classNames, findFocusableItems } from '../../../core/dom/domUtils';
import { CloseIconButton } from '../../buttons/CloseIconButton';
import type { PopoverContentHandle, PopoverContentProps } from '../panel/popoverContent';
import { STYLE, TOOLTIP_ARIA_IDS } from './tooltipConstants';

interface TooltipPopoverContentProps extends PopoverContentProps {
  text: ReactNode;
  textTitle?: string;
  showCloseBtn?: boolean;
  /** Whether the focus stays where it is when the tooltip opens, since the user may be typing there. */
  isFocusKept?: boolean;
  ref?: Ref<PopoverContentHandle>;
}

export function TooltipPopoverContent({
  text,
  textTitle,
  showCloseBtn = true,
  isFocusKept = false,
  close,
  ref,
}: TooltipPopoverContentProps) {
  const textRef = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({
    setInitialFocus() {
      if (isFocusKept) return;
      textRef.current?.closest<HTMLElement>('.popover-content-wrapper')?.focus();
    },
    // The close button is no tab stop, since leaving the tooltip with Tab closes it, too.
    getTabStops: () => (textRef.current ? findFocusableItems(textRef.current) : []),
  }));

  return (
    <div className={classNames('c-tooltip-popover-content', { 'm-no-close-btn': !showCloseBtn })}>
      {textTitle?.trim() && (
        <div id={TOOLTIP_ARIA_IDS.TITLE} className="c-tooltip-popover-content__text-title">
          {textTitle}
        </div>
      )}
      <div ref={textRef} id={TOOLTIP_ARIA_IDS.TEXT} className="c-tooltip-popover-content__text">
        {text}
      </div>
      {showCloseBtn && <CloseIconButton onClick={() => close?.(true)} />}
    </div>
  );
}
TooltipPopoverContent.STYLE = STYLE;
