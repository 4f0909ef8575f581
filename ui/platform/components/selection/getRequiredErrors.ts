import { type FieldErrors, isCodeList } from '../formControls/control/fieldErrors';
import { ERROR_CODE } from '../LibraryConstants';

/** Of a list of error codes, those that say that a value is missing. */
export function getRequiredErrors(errors: FieldErrors) {
  if (!isCodeList(errors)) return null;
  const required = errors.filter((code) => code === ERROR_CODE.REQUIRED);
  return required.length > 0 ? required : null;
}
