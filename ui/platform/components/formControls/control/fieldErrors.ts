/** The errors in one part of a field that has several parts, such as an address. */
export interface FieldPartErrors {
  errorCodes: readonly string[];
  fieldLabel: string;
}

/** The errors of a field's parts, by the key of the part. */
export type FieldErrorsMap = Readonly<Record<string, FieldPartErrors>>;

/** The result of a validation: null or `undefined` if valid, [] if invalid without a message. */
export type FieldErrors = readonly string[] | FieldErrorsMap | null | undefined;

/** The errors of one part of a field. The records of several parts can be merged into one. */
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

/** Whether there are errors to show. [] has none, although it means that the value is invalid. */
export function hasFieldErrors(errors: FieldErrors) {
  return Object.keys(errors ?? {}).length > 0;
}

/** Whether two validation results, or two lists of errors, are equal. */
export function areErrorsEqual(a: unknown, b: unknown) {
  return a === b || JSON.stringify(a ?? null) === JSON.stringify(b ?? null);
}
