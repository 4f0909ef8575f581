import { localize } from '@tovu/i18n';
import type { DateExpressionReply } from '../../services/expressions/ExpressionsService';
import './texts';

export interface ExpressionMessage {
  fieldLabel: string;
  key: string | number;
  errorCode: string;
}

export interface CheckedExpression {
  /** The date that the expression results in today. */
  result?: string;
  messages?: readonly ExpressionMessage[];
}

/** Converts the service's check of an expression for the date picker. */
export function transformDateExpression(reply: DateExpressionReply | null): CheckedExpression {
  const { result, messages } = reply ?? {};
  const fieldLabel = localize('reports.expression');
  if (!result && !messages?.length) {
    return {
      messages: [{ fieldLabel, key: 1, errorCode: localize('reports.invalidExpression') }],
    };
  }
  return {
    ...reply,
    messages: messages?.map(({ text }) => ({ fieldLabel, key: text, errorCode: text })),
  };
}

export const DateExpressionTransformer = { transformDateExpression };
