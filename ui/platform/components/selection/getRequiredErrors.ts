import { ERROR_CODE } from '../LibraryConstants';

/** The class that fields bound to a form get while they are in error. */
export const FORM_ERROR_CLASS = 'm-error';

/** Of a list of error codes, those that say that a value is missing. */
export function getRequiredErrors(errors?: readonly string[] | null) {
  const required = errors?.filter((code) => code === ERROR_CODE.REQUIRED) ?? [];
  return required.length > 0 ? required : null;
}
