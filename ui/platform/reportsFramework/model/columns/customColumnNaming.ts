import { localize } from '@tovu/i18n';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import '../texts';

/** The names of custom columns begin with this text. The column's number follows, starting at 0. */
export const CUSTOM_COLUMN_NAME_PREFIX = 'CustomColumn';
export const CUSTOM_COLUMN_LABEL_MAX_LENGTH = 75;

const CUSTOM_COLUMN_DEFAULTS = {
  sortable: false,
  exportable: true,
  filterable: false,
  custom_filterable: false,
  hideable: true,
  groupable: false,
  control: false,
  formattable: true,
};

export function isCustomColumnName(name: unknown): name is string {
  return typeof name === 'string' && name.startsWith(CUSTOM_COLUMN_NAME_PREFIX);
}

export const extractCustomColumnIndexFromName = (name: string) =>
  Number(name.slice(CUSTOM_COLUMN_NAME_PREFIX.length));

export const getCustomColumnNameByIndex = (index: number) => `${CUSTOM_COLUMN_NAME_PREFIX}${index}`;

/** The label of a custom column until the user names the column. */
export const extractCustomColumnLabelFromName = (name: string) =>
  localize('reports.customColumnNameTemplate', [extractCustomColumnIndexFromName(name) + 1]);

/** Advanced custom columns can be sorted, filtered, grouped and charted; basic ones can't. */
export const CUSTOM_COLUMN_MODES = {
  BASIC: 'BASIC',
  ADVANCED: 'ADVANCED',
  DEFAULT: 'BASIC',
} as const;
export type CustomColumnMode = (typeof CUSTOM_COLUMN_MODES)[keyof typeof CUSTOM_COLUMN_MODES];

/** Custom columns are advanced if their number isn't below the limit for basic columns. */
export const isAdvancedCustomColumnModeByName = (name: string, maxCustomColumnsPerReport: number) =>
  extractCustomColumnIndexFromName(name) >= maxCustomColumnsPerReport;

/** A new custom column. An advanced one starts as a copy of the report's template for its data type. */
export function getNewCustomColumnData<Template extends Pick<ServerColumn, 'data_type'>>(
  isAdvanced: boolean,
  dataType: string | undefined,
  templates?: readonly Template[] | null,
) {
  const template = isAdvanced && templates?.find(({ data_type }) => data_type === dataType);
  return template || { ...CUSTOM_COLUMN_DEFAULTS, data_type: dataType };
}

export function getCustomColumnDataType(column?: Pick<ServerColumn, 'format'> | null) {
  return column?.format?.custom_column?.data_type;
}
