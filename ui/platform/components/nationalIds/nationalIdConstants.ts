export const NATIONAL_ID_CONSTANTS = {
  /** Companies can define their own kinds of identity number, "OTHER_1" to "OTHER_10". */
  CUSTOM_KINDS_COUNT: 10,
  /** Default limits for the length of identity numbers whose kind the company has defined. */
  DEFAULT_MIN_LENGTH: 1,
  DEFAULT_MAX_LENGTH: 25,
  /** Stored instead of the kind of identity number if the employee needs no number. */
  NO_ID_NEEDED: 'NO_ID_NEEDED',
} as const;

/**
 * The standard kinds of number: the pattern for their input, and the separator between groups of characters,
 * which isn't stored.
 */
export const NATIONAL_ID_PATTERNS = {
  SSN: { PATTERN_VALUE: '000-00-0000', PATTERN_SEPARATOR: '-', PLACEHOLDER: '999-99-9999' },
  BSN: { PATTERN_VALUE: '000 000 000', PATTERN_SEPARATOR: ' ', PLACEHOLDER: '999-999-999' },
  SIN: { PATTERN_VALUE: '000-000-000', PATTERN_SEPARATOR: '-', PLACEHOLDER: '999-999-999' },
  NIN: { PATTERN_VALUE: 'AA 00 00 00 A', PATTERN_SEPARATOR: ' ', PLACEHOLDER: 'AA 00 00 00 A' },
  NSS: {
    PATTERN_VALUE: '000000#000000 00',
    PATTERN_SEPARATOR: ' ',
    PLACEHOLDER: '9999999999999 99',
  },
  TFN: { PATTERN_VALUE: '000 000 000', PATTERN_SEPARATOR: ' ', PLACEHOLDER: '999 999 999' },
} as const;
export type StandardNationalIdKind = keyof typeof NATIONAL_ID_PATTERNS;

export const isStandardKind = (kind: string): kind is StandardNationalIdKind =>
  Object.hasOwn(NATIONAL_ID_PATTERNS, kind);

export const CUSTOM_NATIONAL_ID_KINDS: readonly string[] = Array.from(
  { length: NATIONAL_ID_CONSTANTS.CUSTOM_KINDS_COUNT },
  (_, index) => `OTHER_${index + 1}`,
);

/** Allowed characters in a company's own identity numbers. `OTHERS` matches those that can't be typed. */
export const NATIONAL_ID_FORMATS = {
  NUMERIC: { PLACEHOLDER: '0', OTHERS: /\D/g },
  CHARACTERS: { PLACEHOLDER: 'A', OTHERS: /[^a-z]/gi },
  ALPHANUMERIC: { PLACEHOLDER: 'X', OTHERS: /[^a-z\d]/gi },
  // Any character except an asterisk, which stands for a masked character.
  ANY: { PLACEHOLDER: 'X', OTHERS: /\*/g },
} as const;
