/*
 * Turns form errors into inline messages by filling each error's template with its parameters.
 * `collapseRequiredErrors` is a separate step that callers apply beforehand; the component renders
 * the list it gets. Errors without a key are keyed by position.
 */
import { localize } from '@tovu/i18n';
import { Template } from '../display/Template';
import { ERROR_CODE } from '../LibraryConstants';
import type { FormError, FormErrorParameter } from './FormError';
import { ErrorInlineMessage } from './messageKinds';
import '../../core/text/texts';

export interface ValidationInlineMessagesProps {
  errors: readonly FormError[];
}

/** What is wrong in a form, one message for each error. */
export const ValidationInlineMessages = ({ errors }: ValidationInlineMessagesProps) =>
  errors.map(({ key, template, parameters }, index) => (
    <ErrorInlineMessage key={key ?? index}>
      <Template template={template}>{parameters.map(toTemplateParameter)}</Template>
    </ErrorInlineMessage>
  ));
ValidationInlineMessages.displayName = 'ValidationInlineMessages';

/**
 * A field's label always fills the placeholder `fieldLabel`, whatever its own name, so a template
 * can hold one label.
 */
function toTemplateParameter({ name = '', value, isFieldLabel }: FormErrorParameter) {
  return isFieldLabel ? (
    <Template.Parameter key="fieldLabel" name="fieldLabel">
      <span className="u-medium-font">{value}</span>
    </Template.Parameter>
  ) : (
    <Template.Parameter key={name} name={name}>
      {value}
    </Template.Parameter>
  );
}

/** Replaces the errors of several empty required fields by one error that counts them. */
export function collapseRequiredErrors(errors: readonly FormError[]): readonly FormError[] {
  const others = errors.filter(({ errorCode }) => errorCode !== ERROR_CODE.REQUIRED);
  const amount = errors.length - others.length;
  // A single required error keeps its own text, and the same array is returned.
  if (amount < 2) return errors;
  const summary = {
    key: 'required_multiple',
    errorCode: ERROR_CODE.REQUIRED_MULTIPLE,
    template: localize('core.validationErrors.requiredMultiple', { amount }),
    parameters: [{ name: 'amount', value: amount }],
  };
  // Of five errors with three required ones, this leaves three: the summary with amount 3, then
  // the other two in their order.
  return [summary, ...others];
}
