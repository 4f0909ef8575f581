import { type FieldErrors, isCodeList } from '../formControls/control/fieldErrors';
import { ERROR_CODE } from '../LibraryConstants';

/** Returns the error codes that stand for a missing value, or null if there are none. */
export function getRequiredErrors(errors: FieldErrors) {
  if (!isCodeList(errors)) return null;
  const required = errors.filter((code) => code === ERROR_CODE.REQUIRED);
  return required.length > 0 ? required : null;
}
