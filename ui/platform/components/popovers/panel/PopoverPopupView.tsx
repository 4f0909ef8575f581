/*
 * Frames content as a popup with a title, a body and a Cancel button, where the button and the
 * wrapper's own closing both call the same `close`.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { StyledButton } from '../../buttons/StyledButton';
import { PopupWrapper } from '../../popups/PopupWrapper';
import '../texts';

interface PopoverPopupViewProps {
  title?: ReactNode;
  /**
   * Without it the body has no padding, since its negation becomes `noPaddings`.
   */
  hasPopupViewPaddings?: boolean;
  /** Given by the popup. */
  close?: () => void;
  children?: ReactNode;
}

/** The popup that holds a popover's content when there is no room beside the anchor. */
export function PopoverPopupView({
  title = '',
  hasPopupViewPaddings = false,
  close,
  children,
}: PopoverPopupViewProps) {
  // `close` is called optionally, so the frame also renders without it, but then Cancel does
  // nothing.
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.AUTO} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body noPaddings={!hasPopupViewPaddings}>
        <div className="c-popover-popup">{children}</div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton primary label={localize('actions.cancel')} onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
