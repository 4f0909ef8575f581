import type { ReactNode } from 'react';
import { buildMessage } from '../../core/text/stringUtils';
import type { FieldModel } from '../../forms/FieldModel';
import type { FieldError } from '../../forms/pageModel';

/** What is wrong with a field, in words for below its input; nothing until the form shows errors. */
export function describeFieldErrors(
  field: FieldModel,
  errors: readonly FieldError[] = field.getErrors(),
): ReactNode[] {
  if (!field.getIsErrorVisible()) return [];
  const label = field.getTextLabel();
  const texts = errors.map(({ errorCode, message, template, parameters, fieldLabel = label }) => {
    const text = message && message !== errorCode ? message : template || message;
    if (typeof text !== 'string') return text;
    const values = parameters?.flatMap(({ name, value }) => (name ? [[name, value]] : [])) ?? [];
    return buildMessage(text, { ...Object.fromEntries(values), fieldLabel });
  });
  // Two rules may find the same.
  return [...new Set(texts)].filter(Boolean);
}
