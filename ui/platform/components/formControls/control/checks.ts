import { isEmailCorrect, isValid } from '../../../core/text/emailUtils';
import { ERROR_CODE } from '../../LibraryConstants';
import type { FieldErrors } from './fieldErrors';

/* The rules of form fields, separate from their components: models also validate fields that aren't
   rendered. The rules of larger inputs are in files beside those inputs. */

/** A value, and the props of the field that holds it. */
export interface Candidate<Props> {
  value: unknown;
  props: Props;
}

export interface RequiredProps {
  required?: boolean;
  isRequired?: boolean;
  /** A disabled field is valid, unless `shouldValidateDisabled` is set. */
  disabled?: boolean;
  isDisabled?: boolean;
  shouldValidateDisabled?: boolean;
}

/** A required value must not be missing. Blanks, false and empty texts count as missing, 0 doesn't. */
export function checkRequired({ value, props }: Candidate<RequiredProps>): FieldErrors {
  const isDisabled = props.isDisabled || props.disabled;
  if (isDisabled && !props.shouldValidateDisabled) return null;
  if (!props.required && !props.isRequired) return null;
  const isThere = typeof value === 'string' ? value.trim() !== '' : Boolean(value) || value === 0;
  return isThere ? null : [ERROR_CODE.REQUIRED];
}

export function checkText({ value, props }: Candidate<{ type?: string }>): FieldErrors {
  const isWrong = props.type === 'email' && value && !isEmailCorrect(String(value));
  return isWrong ? [ERROR_CODE.INVALID_EMAIL] : null;
}

export function checkLink({ value, props }: Candidate<{ inputType?: string }>): FieldErrors {
  const isWrong = props.inputType === 'EMAIL' && value && !isValid(String(value));
  return isWrong ? [ERROR_CODE.INVALID_EMAIL] : null;
}

/** A required select accepts any value except the empty one, also 0 and false. */
export function checkSelect({
  value,
  props,
}: Candidate<RequiredProps & { emptyValue?: unknown }>): FieldErrors {
  const isDisabled = props.disabled || props.isDisabled;
  const isChecked =
    (props.required || props.isRequired) && (props.shouldValidateDisabled || !isDisabled);
  return isChecked && (isEmptyValue(value) || value === props.emptyValue)
    ? [ERROR_CODE.REQUIRED]
    : null;
}

/** Whether a value is missing. Here, 0, false, blanks and empty lists count as values. */
export const isEmptyValue = (value: unknown) =>
  value === '' || value === null || value === undefined;
