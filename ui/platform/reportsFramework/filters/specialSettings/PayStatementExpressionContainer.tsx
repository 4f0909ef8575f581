/*
 * Shows a popup for editing a header text that can contain placeholders. The draft lives in local
 * state, and the parent gets it only through the apply handler, together with the name of the
 * parameter it belongs to. The text area and the search next to it share one catalogue of
 * placeholders, and both write to that draft.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { ExpressionPopupView } from '../../../components/expressions/ExpressionPopupView';
import { ExpressionsSearch } from '../../../components/expressions/ExpressionsSearch';
import { ExpressionTextArea } from '../../../components/expressions/ExpressionTextArea';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import './texts';

/** The placeholders that a header of pay statements can contain, and the keys of their labels. */
const TOKENS = {
  '{Employee.EmployeeId}': 'employee.employee_id',
  '{Employee.FirstName}': 'employee.employeeFirstName',
  '{Employee.LastName}': 'employee.employeeLastName',
  '{Employee.EinName}': 'employee.employeeCompanyEinName',
  '{Employee.EinTaxId}': 'employee.employeeCompanyEinTaxId',
  '{CC.Name}': 'employee.costCenterName',
  '{CC.Abbrev}': 'employee.costCenterAbbreviation',
  '{CC.TreeLabel}': 'employee.costCenterTreeLabel',
  '{CC.FullPath}': 'employee.costCenterFullPath',
  '{Total.EEs}': 'employee.totalNumberOfEmployees',
  '{Total.Statements}': 'employee.totalNumberOfPayStatements',
  '{Total.Gross}': 'employee.totalGrossEarnings',
  '{Total.PercentGross}': 'employee.percentOfTotalGrossEarnings',
  '{Total.Gross+ERTax}': 'employee.totalGrossEarningsEmployeeTax',
  '{Total.Gross+ERTax+ERDed}': 'employee.totalGrossEarningsDeductions',
};

interface PayStatementExpressionProps extends EditedPopupProps {
  popupTitle: string;
  /** The name of the parameter that stores the text of the pay statement's header. */
  expressionType: string;
  /**
   * The stored text. If it is absent, the popup starts with an empty one.
   */
  expParam?: string;
  onApply: (text: string, expressionType: string) => unknown;
}

/** A popup in which the user writes a header for the totals of pay statements. */
export function PayStatementExpressionContainer({
  popupTitle,
  expressionType,
  expParam = '',
  onApply,
  ...props
}: PayStatementExpressionProps) {
  // The stored text is only the starting value. If expParam changes while the popup is open, the
  // draft stays as it is.
  const [text, setText] = useState(expParam);
  // The draft counts as edited while it differs from the stored text. Typing a letter and deleting
  // it again makes it unedited.
  const popup = useEditedPopup(props, text !== expParam);
  // The token itself is both the value and what is pasted. Only the label is translated, so the
  // stored text doesn't depend on the user's language.
  const items = Object.entries(TOKENS).map(([token, labelKey]) => ({
    value: token,
    paste: token,
    label: localize(labelKey),
  }));
  const catalogue = {
    expressionType,
    functions: [{ groupName: '', items }],
    // Adds the token at the end of the draft: 'Total ' becomes 'Total {Total.Gross}'. The function
    // form takes the latest draft, so two quick choices are both kept.
    onSelectExpression: (token: string) => setText((old) => old + token),
  };
  return (
    <ExpressionPopupView
      popupTitle={popupTitle}
      close={popup.askToClose}
      onCancel={popup.cancel}
      onApplyExpression={() => void popup.apply(() => onApply(text, expressionType))}
      onRenderExpression={() => (
        <>
          <ExpressionTextArea
            {...catalogue}
            isExpressionRequired={false}
            expressionValue={text}
            onUpdateExpressionValue={setText}
          />
          <div className="only-desktop">
            <ExpressionsSearch {...catalogue} />
          </div>
        </>
      )}
    />
  );
}
