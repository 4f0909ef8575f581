import type { FieldErrorsMap } from '../../components/formControls/control/fieldErrors';
import { ERROR_MESSAGES } from '../../components/LibraryConstants';
import type { FieldError, FieldNode } from '../../forms/pageModel';

/** The errors of a value's parts, by the names of the parts. Of several errors, the last one counts. */
export const toErrorsMap = ({ _display }: FieldNode): FieldErrorsMap | undefined =>
  _display?.errors &&
  Object.fromEntries(
    _display.errors.map((error) => [
      error.fieldName ?? '',
      { errorCodes: [getCode(error)], fieldLabel: error.fieldLabel ?? '' },
    ]),
  );

/** An error's code if inputs have a message for this code, otherwise the text that they show. */
function getCode({ errorCode = '', message, template }: FieldError) {
  if (Object.hasOwn(ERROR_MESSAGES, errorCode)) return errorCode;
  return String(message || template || errorCode);
}
