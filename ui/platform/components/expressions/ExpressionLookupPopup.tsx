/*
 * Lets the user pick one expression from the searchable catalogue and confirm it. A click in
 * `ExpressionsSearch` only stores the choice in `picked`; the caller hears of it when Apply is
 * pressed. Cancelling closes the popup and drops the choice.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import type { ShownInPopup } from '../popups/ViewPopupService';
import { type ExpressionCatalogueProps, ExpressionsSearch } from './ExpressionsSearch';
import './texts';

export const EXPRESSION_LOOKUP_POPUP_ID = 'EXPRESSION_LOOKUP_POPUP';

interface ExpressionLookupPopupProps
  extends Omit<ExpressionCatalogueProps, 'onSelectExpression'>,
    ShownInPopup {
  /**
   * Called at most once for each press of Apply, just before the popup is asked to close.
   */
  onSelectPopupExpression: (paste: string, expressionType: string) => void;
}

/** The catalogue of expressions in its own popup, for screens with no room beside the text field. */
export function ExpressionLookupPopup({
  onSelectPopupExpression,
  close,
  ...catalogue
}: ExpressionLookupPopupProps) {
  // `paste` is the text to insert, while `name` only marks the selected entry in the list. Apply
  // stays disabled as long as this is `undefined`.
  const [picked, setPicked] = useState<{ paste: string; name?: string }>();
  const apply = () => {
    // Passes on the type that the popup was opened with, not the one that the search reports with
    // the selection.
    if (picked) onSelectPopupExpression(picked.paste, catalogue.expressionType);
    close?.();
  };
  return (
    <PopupWrapper
      width={POPUP_WIDTH.WIDE}
      isMaxHeight
      labelledby="dialog--expression-lookup-selector-mobile"
      onClose={close}
    >
      <PopupWrapper.Header
        titleId="dialog--expression-lookup-selector-mobile"
        title={localize('reports.addExpression')}
      />
      <PopupWrapper.Body>
        <div className="c-expression-lookup-popup-mobile">
          <ExpressionsSearch
            {...catalogue}
            selectedExpression={picked?.name}
            onSelectExpression={(paste, _type, name) => setPicked({ paste, name })}
          />
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton primary label={localize('core.apply')} disabled={!picked} onClick={apply} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
