export const PIVOT_DATA_TYPES = {
  MONEY: 'money',
  PERCENT: 'percent',
  TIME: 'time',
  DATE_STRING: 'date string',
  NUMBER: 'number',
  STRING: 'string',
  DATE: 'date',
  DATETIME: 'datetime',
} as const;

export type PivotDataType = (typeof PIVOT_DATA_TYPES)[keyof typeof PIVOT_DATA_TYPES];

const NUMERIC_TYPES: readonly unknown[] = ['number', 'time', 'money', 'percent'];

export const isNumericType = (type: string | null | undefined) => NUMERIC_TYPES.includes(type);

/** A field of the pivot explorer's table, as the column of the report describes it. */
export interface PivotFieldEntry {
  uniqueName: string;
  /** Identifies the column among those with the same name, if the report contains it several times. */
  index?: number;
  /** The name of the report column or, for a date part, of the field with the whole date. */
  dataColumnName: string;
  type: string;
  caption: string;
  /** All values of the field, in the order in which they are shown. */
  uniqueSortedValues?: unknown[] | null;
  /** The format type of the values, if it differs from the field's type. */
  columnDefaultFormatType?: string | null;
  availableAggregations?: string[];
  /** Says whether `pivotObjectId` is the code of the column's currency, "EUR", or ends with it: "12_EUR". */
  pivotType?: string | null;
  pivotObjectId?: string | number | null;
  pivotMetadata?: unknown;
  customColumnFormat?: { currencyCode?: string | null };
  /** Marks the parts of a date (year, month and day), which are fields of their own. */
  isExtraColumn?: true;
}

/** The fields by their unique name, in the order of the report. */
export type PivotFieldMapping = Readonly<Record<string, PivotFieldEntry | undefined>>;

/** Parts of a date, such as "HireDateSplit.Month", are described under the name "HireDateSplit". */
export function getMappedName(uniqueName: string) {
  return uniqueName.includes('Split.') ? uniqueName.slice(0, uniqueName.indexOf('.')) : uniqueName;
}

/** The field with the years of a date, for the field with its months. `undefined` for any other field. */
export function getYearOfMonth({ uniqueName }: { uniqueName: string }) {
  return uniqueName.endsWith('Split.Month') ? uniqueName.replace(/Month$/, 'Year') : undefined;
}
