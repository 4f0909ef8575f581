import type { FieldErrorsMap } from '../../components/formControls/control/fieldErrors';
import { ERROR_MESSAGES } from '../../components/LibraryConstants';
import type { FieldError, FieldNode } from '../../forms/pageModel';

/** What is wrong with the parts of a value, by their names; of two errors at one part the later counts. */
export const toErrorsMap = ({ _display }: FieldNode): FieldErrorsMap | undefined =>
  _display?.errors &&
  Object.fromEntries(
    _display.errors.map((error) => [
      error.fieldName ?? '',
      { errorCodes: [getCode(error)], fieldLabel: error.fieldLabel ?? '' },
    ]),
  );

/** Inputs know the client's codes; anything else is shown as it stands. */
function getCode({ errorCode = '', message, template }: FieldError) {
  if (Object.hasOwn(ERROR_MESSAGES, errorCode)) return errorCode;
  return String(message || template || errorCode);
}
