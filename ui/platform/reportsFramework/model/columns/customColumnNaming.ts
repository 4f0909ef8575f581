import { localize } from '@tovu/i18n';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import '../texts';

/** Behind it stands a number, from 0. */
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

/** What a custom column is called until somebody names it. */
export function extractCustomColumnLabelFromName(name: string) {
  const number = Number(name.slice(CUSTOM_COLUMN_NAME_PREFIX.length));
  return localize('reports.customColumnNameTemplate', [number + 1]);
}

/** A new custom column; an advanced one begins as the report's template for its kind of data. */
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
