import type { Candidate } from '../formControls/control/checks';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { ERROR_CODE } from '../LibraryConstants';
import {
  CUSTOM_NATIONAL_ID_KINDS,
  isStandardKind,
  NATIONAL_ID_CONSTANTS,
  NATIONAL_ID_PATTERNS,
  type StandardNationalIdKind,
} from './nationalIdConstants';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';

export interface NationalIdCheckProps {
  required?: boolean;
  isRequired?: boolean;
  skipValidation?: boolean;
}

/** Whether an identity number can exist, by its kind. The number's length has already been checked. */
const CAN_EXIST: Record<StandardNationalIdKind, (number: string) => boolean> = {
  // No social security number begins with 666. The other two patterns are numbers from advertisements.
  SSN: (number) => !/^(666|078051120$|98765432\d$)/.test(number),
  BSN: (number) => weigh(number, [9, 8, 7, 6, 5, 4, 3, 2, -1]) % 11 === 0,
  SIN: (number) => sumUpLuhn(number) % 10 === 0,
  NIN: () => true,
  NSS: (number) => !(Number(number.slice(-2)) > 97),
  TFN: (number) =>
    TFN_STAND_INS.includes(number) || weigh(number, [1, 4, 3, 7, 5, 8, 6, 9, 10]) % 11 === 0,
};

/** The tax office's codes for employees who have no tax file number, or don't state it. */
const TFN_STAND_INS = ['000000000', '111111111', '333333333', '444444444'];

/** Checks an identity number of a standard kind. Of a masked number, only the length can be checked. */
export function checkStandardNationalId(
  kind: StandardNationalIdKind,
  { value, props }: Candidate<NationalIdCheckProps>,
): FieldErrors {
  if (props.skipValidation) return null;
  const { PATTERN_VALUE, PATTERN_SEPARATOR } = NATIONAL_ID_PATTERNS[kind];
  const number = String(value ?? '').replaceAll(PATTERN_SEPARATOR, '');
  if (!number) return props.required || props.isRequired ? [ERROR_CODE.REQUIRED] : null;
  const isWhole = number.length === PATTERN_VALUE.replaceAll(PATTERN_SEPARATOR, '').length;
  const isRight = isWhole && (number.includes('*') || CAN_EXIST[kind](number));
  return isRight ? null : [ERROR_CODE.INVALID_FORMAT];
}

/** Checks an identity number of any kind. Unknown kinds have no rules. */
export function checkNationalId(
  kind: string,
  value: unknown,
  required: boolean,
  { configSet }: { configSet?: readonly NationalIdTypeConfig[] },
) {
  if (isStandardKind(kind)) return checkStandardNationalId(kind, { value, props: { required } });
  if (!CUSTOM_NATIONAL_ID_KINDS.includes(kind)) return null;
  return checkLength(value, required, configSet?.find(({ id }) => id === kind)?.format);
}

/** Checks the length of a company's own kind of identity number. Standard kinds aren't checked here. */
function checkLength(
  value: unknown,
  isRequired: boolean,
  format: NationalIdTypeConfig['format'],
): FieldErrors {
  const { length } = String(value ?? '').trim();
  if (!length) return isRequired ? [ERROR_CODE.REQUIRED] : null;
  const least = format?.min_length ?? NATIONAL_ID_CONSTANTS.DEFAULT_MIN_LENGTH;
  const most = format?.max_length ?? NATIONAL_ID_CONSTANTS.DEFAULT_MAX_LENGTH;
  return length >= least && length <= most ? null : [ERROR_CODE.INVALID_FORMAT];
}

/** Whether the authority could have assigned a social security number. */
export const isPlausibleSSN = (number: string) =>
  /^(?!000|111111111|123456789)[0-8]\d\d(?!00)\d\d(?!0000)\d{4}$/.test(number);

const weigh = (number: string, weights: readonly number[]) =>
  weights.reduce((sum, weight, place) => sum + weight * Number(number[place]), 0);

/** Doubles every second digit from the right, and adds up the digits of all results. */
const sumUpLuhn = (number: string) =>
  [...number].reduceRight((sum, digit, place) => {
    const isDoubled = (number.length - place) % 2 === 0;
    const value = Number(digit) * (isDoubled ? 2 : 1);
    return sum + (value > 9 ? value - 9 : value);
  }, 0);
