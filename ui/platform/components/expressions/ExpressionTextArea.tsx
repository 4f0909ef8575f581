/*
 * Combines the text field for an expression with the messages about it and, on small screens, a
 * button that opens the catalogue in a popup. The text belongs to the caller: typing reports the
 * new text through `onUpdateExpressionValue`, and a pick in the popup goes to
 * `onSelectExpression`. The only state kept here is whether the popup is open.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { IconButton } from '../buttons/IconButton';
import { FormControl, type FormControlProps } from '../formControls/control/FormControl';
import { TextAreaUnifiedControl } from '../formControls/inputs/TextAreaUnifiedControl';
import type { FormError } from '../messages/FormError';
import { InlineMessages } from '../messages/InlineMessages';
import { PopupPortal } from '../popups/PopupPortal';
import type { ExpressionMessage } from './DateExpressionTransformer';
import { EXPRESSION_LOOKUP_POPUP_ID, ExpressionLookupPopup } from './ExpressionLookupPopup';
import type { ExpressionCatalogueProps } from './ExpressionsSearch';
import './texts';
import './expressions.css';

export interface ExpressionTextAreaProps extends ExpressionCatalogueProps {
  expressionValue: string;
  onUpdateExpressionValue: (text: string) => void;
  isExpressionRequired?: boolean;
  /**
   * While this is false, no messages appear even if `errors` has entries, so a form can stay quiet
   * until the first attempt to apply.
   */
  displayErrors?: boolean;
  /** Errors of the form, and messages of the service that refused the expression. */
  errors?: readonly (FormError | ExpressionMessage)[];
  /**
   * Receives the form's validation results. The errors come back in through `errors`, since this
   * component doesn't store them.
   */
  onFormChange?: FormControlProps['onChange'];
}

/** The text field for an expression, with its error messages. */
export function ExpressionTextArea({
  expressionValue,
  onUpdateExpressionValue,
  isExpressionRequired = true,
  displayErrors = false,
  errors = [],
  onFormChange,
  ...catalogue
}: ExpressionTextAreaProps) {
  const [isLookupOpened, setIsLookupOpened] = useState(false);
  // The two kinds share one array, and the `template` property tells them apart. An
  // `ExpressionMessage` has only `fieldLabel`, `key` and `errorCode`.
  const isOfForm = (error: FormError | ExpressionMessage) => 'template' in error;
  // Refusals become one line each, such as "Expression - Unknown name", while the form's errors go
  // together to `InlineMessages.Validation`.
  const refusals = errors.filter((error): error is ExpressionMessage => !isOfForm(error));
  const formErrors = errors.filter((error): error is FormError => isOfForm(error));
  // The selection callback is taken out because the popup expects it under another name,
  // `onSelectPopupExpression`. The remaining catalogue props, such as the groups and the loading
  // state, pass through unchanged, so the popup shows the data already loaded by the caller.
  const { onSelectExpression, ...shown } = catalogue;
  return (
    <div className="c-expression-textarea">
      <InlineMessages isIncludeMargin>
        {displayErrors &&
          refusals.map(({ key, fieldLabel, errorCode }) => (
            <InlineMessages.Error key={key}>{`${fieldLabel} - ${errorCode}`}</InlineMessages.Error>
          ))}
        {displayErrors && formErrors.length > 0 && (
          <InlineMessages.Validation errors={formErrors} />
        )}
      </InlineMessages>
      <div className="c-expression-textarea__action-mobile only-mobile">
        <IconButton
          iconName="icon-plus"
          modifiers="m-small-icon"
          onClick={() => setIsLookupOpened(true)}
        >
          {localize('employee.addExpression')}
        </IconButton>
        <PopupPortal
          id={EXPRESSION_LOOKUP_POPUP_ID}
          isOpened={isLookupOpened}
          onClose={() => setIsLookupOpened(false)}
        >
          <ExpressionLookupPopup {...shown} onSelectPopupExpression={onSelectExpression} />
        </PopupPortal>
      </div>
      <FormControl displayErrors={displayErrors} onChange={onFormChange}>
        <TextAreaUnifiedControl
          label={localize('employee.expression')}
          displayLabel={false}
          name={catalogue.expressionType}
          isRequired={isExpressionRequired}
          value={expressionValue}
          onChange={onUpdateExpressionValue}
        />
      </FormControl>
    </div>
  );
}
