/** What the values of a field are. */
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

/** One field of the data, as its report column describes it. */
export interface PivotFieldEntry {
  uniqueName: string;
  /** Of a column that the report has several times. */
  index?: number;
  /** The report column; of date parts, the field with the whole date. */
  dataColumnName: string;
  type: string;
  caption: string;
  /** All members, in the order in which they belong. */
  uniqueSortedValues?: unknown[] | null;
  /** In what its values are written, if not in its type. */
  columnDefaultFormatType?: string | null;
  availableAggregations?: string[];
  /** Who knows its currency, and by what. */
  pivotType?: string | null;
  pivotObjectId?: string | number | null;
  pivotMetadata?: unknown;
  customColumnFormat?: { currencyCode?: string | null };
  /** Year, month and day of a date field, by which tables can be laid out. */
  isExtraColumn?: true;
}

/** The fields by their unique name, in the order of the report. */
export type PivotFieldMapping = Readonly<Record<string, PivotFieldEntry | undefined>>;

/** Date parts are fields such as "HireDateSplit.Month"; what is known of them stands at "HireDateSplit". */
export function getMappedName(uniqueName: string) {
  return uniqueName.includes('Split.') ? uniqueName.slice(0, uniqueName.indexOf('.')) : uniqueName;
}

/** The field for the years of a date whose months are that field; nothing for any other. */
export function getYearOfMonth({ uniqueName }: { uniqueName: string }) {
  return uniqueName.endsWith('Split.Month') ? uniqueName.replace(/Month$/, 'Year') : undefined;
}
