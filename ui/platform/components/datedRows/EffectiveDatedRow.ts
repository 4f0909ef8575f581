/** A value, and the day from which it applies. Rows may have further fields. */
export interface EffectiveDatedRow {
  /** The value that applies from `date_from` on, such as the id of a selected option. */
  id?: unknown;
  /** The first day on which the value applies. Dates have the format YYYY-MM-DD. */
  date_from?: string | null;
  /** The last day on which the value applies, if rows have one. */
  date_to?: string | null;
  /** Whether the row can be neither changed nor deleted. */
  isDisabled?: boolean;
  isDeleteDisabled?: boolean;
}

export const EFFECTIVE_DATED_CONSTANTS = {
  EFFECTIVE_DATED_FIELDS: {
    EFFECTIVE_DATE: 'effective_date',
    EFFECTIVE_DATE_TO: 'effective_date_to',
  },
  /** Whether each row has a single date, or a first and a last one. */
  EFFECTIVE_DATED_TYPE: { DEFAULT: 'DEFAULT', DATE_RANGE: 'DATE_RANGE' },
  /** The shapes that errors can have: a record by field name, or the list that a form returns. */
  ERROR_SHAPES: { MAP: 'MAP', PLAIN_ARRAY: 'PLAIN_ARRAY' },
} as const;

export const { EFFECTIVE_DATED_FIELDS, EFFECTIVE_DATED_TYPE, ERROR_SHAPES } =
  EFFECTIVE_DATED_CONSTANTS;
export type EffectiveDatedType = keyof typeof EFFECTIVE_DATED_TYPE;
export type ErrorsShape = keyof typeof ERROR_SHAPES;
