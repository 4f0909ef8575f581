import type { FieldErrorsMap } from '../../../components/formControls/control/fieldErrors';
import { ERROR_CODE } from '../../../components/LibraryConstants';
import type { FieldNode } from '../../../forms/pageModel';

/** The error codes that an input in a row can have. */
const CODES: ReadonlySet<string | undefined> = new Set([
  ERROR_CODE.REQUIRED,
  ERROR_CODE.MIN_VALUE_VIOLATION,
  ERROR_CODE.INPUT_GROUP_LIST_DUPLICATION,
  ERROR_CODE.INPUT_GROUP_LIST_PAST_CURRENT_DATE,
]);

/**
 * The errors of a list of rows by the names that the list knows: "2_amount" is the input "amount" of
 * the third row. In the field "rates" its errors come as "rates_amount__2", or "rates_amount__0__2"
 * for two rows at once.
 */
export function readRowErrors({ name, _display }: FieldNode): FieldErrorsMap {
  const entries = (_display?.errors ?? []).flatMap(({ errorCode, fieldName = '', fieldLabel }) => {
    if (!errorCode || !CODES.has(errorCode)) return [];
    const [input = '', ...rows] = fieldName.split('__');
    const start = input.startsWith(`${name}_`) ? `${name}_`.length : input.indexOf('_') + 1;
    const part = { errorCodes: [errorCode], fieldLabel: fieldLabel ?? '' };
    return rows.map((row) => [`${row}_${input.slice(start)}`, part] as const);
  });
  return Object.fromEntries(entries);
}
