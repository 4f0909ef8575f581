import type { ReactNode } from 'react';
import { buildMessage } from '../../core/text/stringUtils';
import type { FieldModel } from '../../forms/FieldModel';
import type { FieldError } from '../../forms/pageModel';

/** The error messages below a field's input. The list is empty until the form shows errors. */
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
  // Removes repeated texts, since two rules may report the same error.
  return [...new Set(texts)].filter(Boolean);
}
