/*
 * Wraps the list of available expressions in a popup with a separate confirmation. A click in the
 * list only stores the text locally; the caller's `onSelectExpression` runs when the user applies
 * it, and closing or cancelling drops the pick.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { AvailableExpressions, type AvailableExpressionsProps } from './AvailableExpressions';
import '../texts';

type MobileAddExpressionPopupProps = AvailableExpressionsProps & ShownInPopup;

/** A popup with the available expressions, for screens without room beside the editor. */
export function MobileAddExpressionPopup({
  close,
  onSelectExpression,
  ...available
}: MobileAddExpressionPopupProps) {
  // Starts as an empty text and not as undefined, since undefined would turn off the marking of
  // the selected item. While it is empty, the apply button stays disabled.
  const [picked, setPicked] = useState('');
  const apply = () => {
    onSelectExpression(picked);
    close?.();
  };
  return (
    <PopupWrapper width="wide" isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('reports.addExpression')} />
      <PopupWrapper.Body>
        <AvailableExpressions
          {...available}
          selectedExpressionText={picked}
          onSelectExpression={setPicked}
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton primary label={localize('core.apply')} disabled={!picked} onClick={apply} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
