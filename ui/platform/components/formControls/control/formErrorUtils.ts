import type { ReactNode } from 'react';
import { buildMessage } from '../../../core/text/stringUtils';
import { distinctErrors } from '../../../core/text/validators';
import { ERROR_MESSAGES } from '../../LibraryConstants';
import type { FormError } from '../../messages/FormError';
import type { FormItem } from './FormControlContext';
import { type FieldErrors, type FieldPartErrors, isCodeList } from './fieldErrors';
import { getLabelText } from './getLabelText';
import { ValidationMessages } from './ValidationMessages';

export { areErrorsEqual, buildInternalErrors } from './fieldErrors';

/** Converts a validation result to messages. With a `position`, each message gets a `key`. */
export function buildFormErrors(
  errors: FieldErrors,
  fieldName?: string,
  fieldLabel?: string,
  position?: number,
): FormError[] {
  if (!errors || typeof errors !== 'object') return [];
  const build = (codes: readonly string[], name?: string, label?: string) =>
    codes.map((code, index): FormError => {
      const error = {
        errorCode: code,
        fieldName: name,
        fieldLabel: label,
        template: ERROR_MESSAGES[code] ?? code,
        parameters: [{ value: label, isFieldLabel: true }],
        message: ValidationMessages[code] ?? code,
      };
      return position === undefined ? error : { ...error, key: `${position}.${index}_${code}` };
    });
  if (isCodeList(errors)) return build(errors, fieldName, fieldLabel);
  return Object.entries(errors).flatMap(([key, part]) =>
    build(part.errorCodes, key, part.fieldLabel),
  );
}

/** The errors of one field as texts, to be shown below its input. */
export function listErrorTexts(errors: FieldErrors, label: ReactNode) {
  return buildFormErrors(errors, undefined, getLabelText(label)).flatMap((error) => {
    const { errorCode, template, message, fieldLabel } = error;
    const text = message === errorCode ? template : (message ?? template);
    // A message that names the field's label is left out if the field has none.
    const isWhole = fieldLabel || !text.includes('{fieldLabel}');
    return isWhole ? [buildMessage(text, { fieldLabel })] : [];
  });
}

/** The props with which one input of a larger field, such as an address, shows its own errors. */
export function describePartErrors(part: FieldPartErrors | undefined) {
  const errors = part ? listErrorTexts(part.errorCodes, part.fieldLabel) : [];
  return { error: Boolean(part), errors, isErrorIconShown: errors.length > 0 };
}

/**
 * Combines the state of a form's fields. Errors that only an input inside a field reports are listed, but the
 * field's value stays valid, and so does the form.
 */
export function aggregateFormItems(items: Iterable<FormItem>) {
  let isDirty = false;
  let isValid = true;
  const errors: FormError[] = [];
  let position = 0;
  for (const { props, state } of items) {
    isDirty ||= state.dirty;
    isValid &&= state.valid;
    const ownErrors = state.valid ? null : state.errors;
    if (ownErrors || state.internalErrors) {
      const place = [props.name, getLabelText(props.label), position] as const;
      const ofItem = [
        ...buildFormErrors(ownErrors, ...place),
        ...buildFormErrors(state.internalErrors, ...place),
      ];
      errors.push(...distinctErrors(ofItem));
    }
    position++;
  }
  return { isDirty, isValid, errors };
}

const VALIDATION_PROPS = [
  'value',
  'required',
  'isRequired',
  'disabled',
  'isDisabled',
  'shouldValidateDisabled',
  'validate',
  'min',
  'max',
  'minDate',
  'maxDate',
] as const;
type ValidationProps = { readonly [Name in (typeof VALIDATION_PROPS)[number]]?: unknown };

/** Whether a field has to be validated again with its new props. */
export function haveValidationPropsChanged(previous?: ValidationProps, next?: ValidationProps) {
  if (!previous || !next) return false;
  return VALIDATION_PROPS.some((name) => !Object.is(previous[name], next[name]));
}
