import type { ReactNode } from 'react';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { TOOLTIP_ARIA_IDS } from './tooltipConstants';

interface TooltipPopoverPopupViewProps {
  text: ReactNode;
  title?: string;
  /** Given by the popup. */
  close?: () => void;
}

/** The popup that holds an explanation when there is no room beside what it explains. */
export const TooltipPopoverPopupView = ({ text, title, close }: TooltipPopoverPopupViewProps) => (
  <PopupWrapper
    width={PopupWrapper.WIDTH.SMALL}
    labelledby={title ? undefined : TOOLTIP_ARIA_IDS.TEXT}
    onClose={() => close?.()}
  >
    <PopupWrapper.Header title={title} />
    <PopupWrapper.Body>
      <div id={TOOLTIP_ARIA_IDS.TEXT}>{text}</div>
    </PopupWrapper.Body>
  </PopupWrapper>
);
