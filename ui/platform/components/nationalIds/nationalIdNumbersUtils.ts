import { NATIONAL_ID_CONSTANTS, type NATIONAL_ID_FORMATS } from './nationalIdConstants';

export interface NationalIdNumber {
  /** The kind of identity number, such as "SSN" or "OTHER_3". */
  type: string;
  value?: string | null;
}

/** All identity numbers of an employee, at most one of each kind. */
export interface NationalIdNumbers {
  primary_number?: NationalIdNumber | null;
  secondary_numbers?: NationalIdNumber[] | null;
}

/** A kind of identity number that the company allows, and the user's rights to numbers of this kind. */
export interface NationalIdTypeConfig {
  id: string;
  display_name: string;
  _access?: { view?: boolean; edit?: boolean; masked?: boolean };
  /** The allowed characters and length of an identity number whose kind the company has defined. */
  format?: {
    type?: keyof typeof NATIONAL_ID_FORMATS | null;
    min_length?: number | null;
    max_length?: number | null;
  } | null;
}

type Numbers = NationalIdNumbers | null | undefined;
type Entry = NationalIdNumber | null | undefined;
type Configs = readonly NationalIdTypeConfig[] | null | undefined;

/** All identity numbers of an employee in one list, beginning with the primary one. */
export function getNationalIdNumbersList(numbers: Numbers) {
  const { primary_number, secondary_numbers } = numbers ?? {};
  return [...(primary_number ? [primary_number] : []), ...(secondary_numbers ?? [])];
}

export function areAllNationalIdsFilled(numbers: Numbers) {
  return getNationalIdNumbersList(numbers).every(
    ({ type, value }) => value || type === NATIONAL_ID_CONSTANTS.NO_ID_NEEDED,
  );
}

export function getNationalIdTypes(numbers: Numbers) {
  return getNationalIdNumbersList(numbers).flatMap(({ type }) => type || []);
}

export function getNationalIdsByType(numbers: Numbers): Record<string, NationalIdNumber> {
  return Object.fromEntries(getNationalIdNumbersList(numbers).map((entry) => [entry.type, entry]));
}

/** Merges two sets of identity numbers. The first has priority, and determines the primary number. */
export function mergeNationalIdNumbers(numbers: Numbers, others: Numbers): Numbers {
  if (!numbers || !others) return numbers;
  const byType = { ...getNationalIdsByType(others), ...getNationalIdsByType(numbers) };
  const primaryType = numbers.primary_number?.type;
  return {
    primary_number: primaryType ? byType[primaryType] : undefined,
    secondary_numbers: Object.values(byType).filter(({ type }) => type !== primaryType),
  };
}

export function hasNationalIdType(numbers: Numbers, entry: Entry) {
  return getNationalIdNumbersList(numbers).some(({ type }) => type === entry?.type);
}

/** Compares the records as JSON, so that the order of their fields matters. */
export function isNationalIdNumbersEqual(numbers: Numbers, others: Numbers) {
  return numbers === others || JSON.stringify(numbers) === JSON.stringify(others);
}

export function canEditNationalIdType(entry: Entry, configs: Configs) {
  if (!entry?.type) return false;
  return Boolean(configs?.find(({ id }) => id === entry.type)?._access?.edit);
}

/** Whether the user could edit an identity number of another kind. */
export function hasOtherEditableNationalIdType(configs: Configs, entry: Entry) {
  if (!entry || !configs) return false;
  return configs.some(({ id, _access }) => id !== entry.type && _access?.edit);
}
