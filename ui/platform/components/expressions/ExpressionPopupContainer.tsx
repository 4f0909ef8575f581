import { localize } from '@tovu/i18n';
import { type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { explainFailure } from '../../core/http/explainFailure';
import { useAsync } from '../../core/react/hooks/commonHooks';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { ExpressionsService } from '../../services/expressions/ExpressionsService';
import type { ExpressionGroup } from '../../services/expressions/ExpressionsTransformer';
import type { FormError } from '../messages/FormError';
import type { ShownInPopup } from '../popups/ViewPopupService';
import type { CheckedExpression, ExpressionMessage } from './DateExpressionTransformer';
import { ExpressionPopupView } from './ExpressionPopupView';
import { ExpressionsSearch } from './ExpressionsSearch';
import { ExpressionTextArea } from './ExpressionTextArea';
import './texts';

interface ExpressionPopupContainerProps extends ShownInPopup {
  /** Tells which value the expression is for. Passed back to `onApply`. */
  expressionType: string;
  /** The expression that the user edits, such as one that calculates a date. */
  expParam?: string;
  /** Whether functions can be inserted into the expression, not only variables. */
  isFunctionList?: boolean;
  builderType?: string;
  /** If the response has `messages`, the expression is refused and the popup stays open. */
  onApply: (expression: string, expressionType: string) => PromiseLike<unknown>;
  popupTitle?: string;
  /** A text above the list of what can be inserted into the expression. */
  columnMessage?: string;
  /** The popup stack calls `componentClose` before the popup closes. */
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

const NONE: readonly ExpressionGroup[] = [];

/** A popup for writing an expression, such as one for a date, with a list of what can be inserted. */
export function ExpressionPopupContainer({
  expressionType,
  expParam = '',
  isFunctionList,
  builderType,
  onApply,
  popupTitle,
  columnMessage,
  close,
  ref,
}: ExpressionPopupContainerProps) {
  const catalogue = useAsync(
    useCallback(
      () => ExpressionsService.getExpressions(isFunctionList, builderType),
      [isFunctionList, builderType],
    ),
  );
  const [text, setText] = useState(expParam);
  const [formErrors, setFormErrors] = useState<readonly FormError[]>([]);
  const [refusal, setRefusal] = useState<readonly ExpressionMessage[]>([]);
  const [displayErrors, setDisplayErrors] = useState(false);
  const [isApplying, setIsApplying] = useState(false);
  const isApplied = useRef(false);

  useImperativeHandle(ref, () => ({
    componentClose: () =>
      LeaveGuard.leavePopup({ isDirty: !isApplied.current && text !== expParam }),
  }));

  const write = (newText: string) => {
    setText(newText);
    setRefusal([]);
  };
  const apply = async () => {
    setDisplayErrors(true);
    if (!text) return;
    setIsApplying(true);
    try {
      const reply = (await onApply(text, expressionType)) as CheckedExpression | undefined;
      if (reply?.messages) {
        setRefusal(reply.messages);
        return;
      }
      isApplied.current = true;
      close?.();
    } catch (error) {
      const fieldLabel = localize('reports.expression');
      setRefusal(
        explainFailure(error).map((reason) => ({ fieldLabel, key: reason, errorCode: reason })),
      );
    } finally {
      setIsApplying(false);
    }
  };

  const shown = {
    columnMessage,
    expressionType,
    functions: catalogue.data ?? NONE,
    isLoading: catalogue.isLoading,
    onRetry: catalogue.isError ? () => catalogue.refresh().catch(() => {}) : undefined,
    onSelectExpression: (paste: string) => write(text + paste),
  };
  return (
    <ExpressionPopupView
      popupTitle={popupTitle}
      isApplying={isApplying}
      onApplyExpression={apply}
      close={close}
      onRenderExpression={() => (
        <>
          <ExpressionTextArea
            {...shown}
            expressionValue={text}
            onUpdateExpressionValue={write}
            displayErrors={displayErrors}
            errors={refusal.length ? refusal : formErrors}
            onFormChange={(_valid, _dirty, errors = []) => setFormErrors(errors)}
          />
          <div className="only-desktop">
            <ExpressionsSearch {...shown} />
          </div>
        </>
      )}
    />
  );
}
