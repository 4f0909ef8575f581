/**
 * Names the kinds of masks, both as runtime constants and as a type.
 */
export const MaskType = {
  BULK_MILITARY: 'BULK_MILITARY',
  BULK: 'BULK',
  DATE: 'DATE',
  NUMERIC: 'NUMERIC',
  DECIMAL: 'DECIMAL',
  PATTERN: 'PATTERN',
  TIME: 'TIME',
  TIMESHEET_TIME: 'TIMESHEET_TIME',
  CURRENCY: 'CURRENCY',
} as const;
export type MaskType = keyof typeof MaskType;
