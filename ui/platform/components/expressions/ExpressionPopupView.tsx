/*
 * Draws the frame of the expression editor: a title, a body supplied by the caller, and buttons to
 * cancel and apply. It keeps no state, so the caller tracks loading and applying and decides when
 * to close.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { Spinner } from '../display/Spinner';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import './texts';
import './expressions.css';

interface ExpressionPopupViewProps {
  popupTitle?: string;
  /** Whether a spinner replaces the expression. */
  isLoading?: boolean;
  /** Whether the expression is being checked. */
  isApplying?: boolean;
  /**
   * A function rather than ready content, so that nothing is rendered for the body while the
   * spinner shows. During applying the content stays visible but is `inert`, which blocks typing,
   * clicks and focus until the check ends.
   */
  onRenderExpression: () => ReactNode;
  onApplyExpression: () => void;
  /**
   * Also serves the Cancel button unless `onCancel` is given.
   */
  close?: () => void;
  /** Closes the popup without asking about unsaved changes. */
  onCancel?: () => void;
}

/** The popup around the editor of an expression. */
export const ExpressionPopupView = ({
  popupTitle,
  isLoading,
  isApplying,
  onRenderExpression,
  onApplyExpression,
  close,
  onCancel = close,
}: ExpressionPopupViewProps) => (
  <PopupWrapper
    width={POPUP_WIDTH.WIDE}
    isMaxHeight
    labelledby="dialog--manage-expression-selector"
    onClose={close}
  >
    <PopupWrapper.Header titleId="dialog--manage-expression-selector" title={popupTitle} />
    <PopupWrapper.Body>
      <div className="c-expression__manage-expression-popup" inert={isApplying}>
        {isLoading ? <Spinner /> : onRenderExpression()}
      </div>
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <StyledButton label={localize('actions.cancel')} onClick={() => onCancel?.()} />
      <StyledButton
        primary
        label={localize('core.apply')}
        aria-busy={isApplying}
        onClick={onApplyExpression}
      />
    </PopupWrapper.Footer>
  </PopupWrapper>
);
