import { localize } from '@tovu/i18n';
import type { Candidate } from '../formControls/control/checks';
import type { FieldErrorsMap, FieldPartErrors } from '../formControls/control/fieldErrors';
import { isCodeList } from '../formControls/control/fieldErrors';
import { ERROR_CODE } from '../LibraryConstants';
import { checkNationalId } from './checkNationalId';
import { NATIONAL_ID_CONSTANTS } from './nationalIdConstants';
import type {
  NationalIdNumber,
  NationalIdNumbers,
  NationalIdTypeConfig,
} from './nationalIdNumbersUtils';
import './texts';

/** The kinds of identity number that the company allows, in the order in which they are offered. */
export type NationalIdConfigSet = readonly NationalIdTypeConfig[] & {
  /** Whether an employee can do without an identity number, even if there are kinds to select. */
  isNoIdNeededEnabled?: boolean;
};

export interface NationalIdNumbersCheckProps {
  configSet?: NationalIdConfigSet;
  isRequired?: boolean;
  required?: boolean;
  /** Whether identity numbers aren't checked. By default, this applies to those that the user can't edit. */
  isSkipValidation?: boolean;
}

/** Checks all identity numbers of an employee. Returns the errors by kind of number. */
export function checkNationalIdNumbers({
  value,
  props,
}: Candidate<NationalIdNumbersCheckProps>): FieldErrorsMap | null {
  const { primary_number, secondary_numbers } = (value ?? {}) as NationalIdNumbers;
  const isRequired = props.isRequired ?? props.required ?? false;
  const errors: Record<string, FieldPartErrors> = {};
  const add = (number: NationalIdNumber, mustBeThere: boolean) => {
    const found = checkNationalIdNumber(number, mustBeThere, props);
    if (found) errors[number.type] = found;
  };
  if (primary_number) add(primary_number, isRequired);
  for (const number of secondary_numbers ?? []) add(number, false);
  return Object.keys(errors).length ? errors : null;
}

export function checkNationalIdNumber(
  { type, value }: NationalIdNumber,
  isRequired: boolean,
  { configSet = [], isSkipValidation }: NationalIdNumbersCheckProps,
): FieldPartErrors | null {
  const config = configSet.find(({ id }) => id === type);
  if (isSkipValidation ?? !config?._access?.edit) return null;
  // Skips a number that the service has sent masked, and that the user hasn't changed.
  if (config?._access?.masked && String(value).includes('*')) return null;
  if (type === NATIONAL_ID_CONSTANTS.NO_ID_NEEDED) {
    if (configSet.isNoIdNeededEnabled || configSet.length === 1) return null;
    const fieldLabel = localize('employee.primaryIdNumberType');
    return { errorCodes: [ERROR_CODE.REQUIRED], fieldLabel };
  }
  const errorCodes = checkNationalId(type, value, isRequired, { configSet });
  if (!errorCodes || !isCodeList(errorCodes)) return null;
  return { errorCodes, fieldLabel: config?.display_name ?? '' };
}
