/** What is wrong in one part of a field that has several, such as an address. */
export interface FieldPartErrors {
  errorCodes: readonly string[];
  fieldLabel: string;
}

/** The errors of a field's parts, by the key of the part. */
export type FieldErrorsMap = Readonly<Record<string, FieldPartErrors>>;

/** What a validator gives: nothing for a valid value. An empty list means invalid without a message. */
export type FieldErrors = readonly string[] | FieldErrorsMap | null | undefined;

/** The errors of one part; records of several parts are merged into one. */
export function buildInternalErrors({
  fieldKey,
  errorCodes,
  fieldLabel,
}: FieldPartErrors & { fieldKey: string }): FieldErrorsMap {
  return { [fieldKey]: { errorCodes, fieldLabel } };
}

export function isCodeList(errors: FieldErrors): errors is readonly string[] {
  return Array.isArray(errors);
}

/** Whether there is an error to show. */
export function hasFieldErrors(errors: FieldErrors) {
  return Object.keys(errors ?? {}).length > 0;
}

/** Whether two validation results, or two lists of errors, say the same. */
export function areErrorsEqual(a: unknown, b: unknown) {
  return a === b || JSON.stringify(a ?? null) === JSON.stringify(b ?? null);
}
