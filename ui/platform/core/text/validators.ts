import { localize } from '@tovu/i18n';
import { isNumber } from '../numbers/numberUtils';
import './texts';

/** A list of errors, or nothing for a valid value. */
type Errors = string[] | null | undefined;
type Validate<Props> = (value: unknown, props: Props) => Errors;
/** Returns errors of its own, or calls `next`, the field's usual validation. */
type FormValidator = <Props>(value: unknown, props: Props, next: Validate<Props>) => Errors;

export function getValueExceedMaxValidator(max: number): FormValidator {
  return (value, props, next) =>
    isNumber(value) && value <= max
      ? next(value, props)
      : [localize('core.validationErrors.exceedMaxValue')];
}

export function getValueLessMinValidator(min: number): FormValidator {
  return (value, props, next) =>
    isNumber(value) && value >= min
      ? next(value, props)
      : [localize('core.validationErrors.lessMinValue')];
}

interface FieldError {
  errorCode?: string;
  fieldName?: string;
}

/** The errors without repeats of the same code at the same field. */
export function distinctErrors<T extends FieldError>(errors: readonly T[]) {
  const seen = new Set<string>();
  return errors.filter(({ errorCode, fieldName }) => {
    if (!errorCode || !fieldName) return true;
    const key = JSON.stringify([errorCode, fieldName]);
    return !seen.has(key) && seen.add(key);
  });
}

interface PhoneType {
  id?: number | string;
  _access?: { masked?: boolean };
}

/** Whether the client can mask the primary phone number: not if the service already masks its type. */
export function fetchIsCanMask(
  phoneTypes: readonly PhoneType[],
  record: { primary_number?: { type?: number | string } | null },
) {
  const type = phoneTypes.find(({ id }) => id === record.primary_number?.type);
  return !type?._access?.masked;
}
