import { localize } from '@tovu/i18n';
import { groupHashBy } from '../../core/collections/groupHashBy';
import { ServerDataType } from '../../services/reports/reportTypes';
import type { TypeFormat } from '../../services/reports/TypeFormatsService';
import './texts';

/** The data types of custom columns, in the order in which they are offered. */
export const CUSTOM_COLUMN_DATA_TYPES = {
  CHAR: 'char',
  DOUBLE: 'double',
  ZMONEY: 'zmoney',
  DATE: 'date',
  TIME_MS: 'time(ms)',
} as const;

const CUSTOM_COLUMN_FORMAT_TYPES = new Map<string | undefined, string[]>([
  [CUSTOM_COLUMN_DATA_TYPES.DOUBLE, ['NUMERIC']],
  [CUSTOM_COLUMN_DATA_TYPES.ZMONEY, ['MONEY']],
  [CUSTOM_COLUMN_DATA_TYPES.DATE, ['DATE', 'DATE_TIME']],
  [CUSTOM_COLUMN_DATA_TYPES.TIME_MS, ['ELAPSED_TIME']],
]);

/** The format types for a custom column's data type. Texts have none. */
export const customColumnTypeToFormatTypes = (type?: string) =>
  CUSTOM_COLUMN_FORMAT_TYPES.get(type) ?? [];

export type FormatsMap = Readonly<Record<string, Readonly<Record<string, TypeFormat>>>>;

/** Groups the formats of column values by type, and then by value. */
export const groupFormatsByType = ({ items }: { items: readonly TypeFormat[] }): FormatsMap =>
  groupHashBy(items, { getGroupKey: ({ type }) => type, getHashKey: ({ value }) => value });

interface ChosenFormat {
  /** The column's data types. An entry may contain several, such as "DATE,DATE_TIME". */
  dataTypes: readonly string[];
  formatString?: string | null;
  formatsMap: FormatsMap;
}

export const isFormatSupported = ({ dataTypes, formatString, formatsMap }: ChosenFormat) =>
  !formatString ||
  dataTypes
    .flatMap((types) => types.split(','))
    .some((type) => Object.hasOwn(formatsMap[type] ?? {}, formatString));

const T = ServerDataType;
const FAMILIES = [
  {
    formatType: 'NUMERIC',
    title: 'reports.numericFormat',
    types: [T.long, T.int, T.double, T.float],
  },
  {
    formatType: 'DATE,DATE_TIME',
    title: 'reports.dateFormat',
    types: [T.date, T.Date, T.smalldatetime, T.timestamp],
  },
  { formatType: 'MONEY', title: 'reports.moneyFormat', types: [T.zmoney] },
  { formatType: 'ELAPSED_TIME', title: 'reports.timeFormat', types: [T.time, T.time_ms] },
  { formatType: 'SSN', title: 'reports.ssnFormat', types: [T.ss] },
];

/** The format types as `isFormatSupported` takes them: a list with one text, such as "DATE,DATE_TIME". */
export function defineColDataType(dataType?: string) {
  const family = FAMILIES.find(({ types }) => types.some((type) => type === dataType));
  return family ? [family.formatType] : null;
}

/** The title of the popup in which the user chooses a format of this type, such as a date format. */
export function defineColPopupTitle(formatType?: string) {
  const family = FAMILIES.find((known) => known.formatType === formatType);
  return family ? [localize(family.title)] : null;
}
