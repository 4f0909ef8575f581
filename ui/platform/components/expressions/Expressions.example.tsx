/*
 * Shows an expression as a label with a button that opens the popup to edit it. The applied text
 * comes back through onApply into the state, and the label then shows it.
 */
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { ViewPopupService } from '../popups/ViewPopupService';
import { ExpressionLabel } from './ExpressionLabel';
import { ExpressionPopupContainer } from './ExpressionPopupContainer';

export function StartOfReport() {
  const [expression, setExpression] = useState('StartOfYear(Today)');
  // Made anew when the component renders, so the popup starts from the expression that was applied
  // last.
  const edit = () =>
    ViewPopupService.showPopup({
      baseId: 'expression',
      componentElement: (
        <ExpressionPopupContainer
          popupTitle="Start of the report"
          columnMessage="Dates that the service knows"
          expressionType="ExpFrom"
          expParam={expression}
          isFunctionList
          onApply={async (text) => setExpression(text)}
        />
      ),
    });
  return (
    <>
      <ExpressionLabel expressionValue={expression} fieldLabel="From" />
      <br />
      <StyledButton label="Change the expression" onClick={edit} />
    </>
  );
}
