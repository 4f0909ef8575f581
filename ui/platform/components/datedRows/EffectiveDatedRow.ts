/** A value, and the day from which it holds. Rows may have fields of their owner's beside these. */
export interface EffectiveDatedRow {
  /** What the row's input holds. */
  id?: unknown;
  /** Days: YYYY-MM-DD. */
  date_from?: string | null;
  /** The last day, where rows have one. */
  date_to?: string | null;
  /** Nothing in the row can be changed, nor can it be deleted. */
  isDisabled?: boolean;
  isDeleteDisabled?: boolean;
}

export const EFFECTIVE_DATED_CONSTANTS = {
  EFFECTIVE_DATED_FIELDS: {
    EFFECTIVE_DATE: 'effective_date',
    EFFECTIVE_DATE_TO: 'effective_date_to',
  },
  /** One date for each row, or a first and a last one. */
  EFFECTIVE_DATED_TYPE: { DEFAULT: 'DEFAULT', DATE_RANGE: 'DATE_RANGE' },
  /** Errors by the name of their field, or the list of errors of a form. */
  ERROR_SHAPES: { MAP: 'MAP', PLAIN_ARRAY: 'PLAIN_ARRAY' },
} as const;

export const { EFFECTIVE_DATED_FIELDS, EFFECTIVE_DATED_TYPE, ERROR_SHAPES } =
  EFFECTIVE_DATED_CONSTANTS;
export type EffectiveDatedType = keyof typeof EFFECTIVE_DATED_TYPE;
export type ErrorsShape = keyof typeof ERROR_SHAPES;
