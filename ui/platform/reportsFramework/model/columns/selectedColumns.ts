import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import type { CustomColumnsSettings, ReportColumn } from '../reportRecords';
import { reportToggles } from '../reportToggles';
import { type FieldFormats, isFrozenLeft } from './columnFreeze';
import {
  extractCustomColumnLabelFromName,
  getCustomColumnDataType,
  getNewCustomColumnData,
  isAdvancedCustomColumnModeByName,
} from './customColumnNaming';
import { DEFAULT_COLUMN_FORMAT, transformSingleColumnToUiFormat } from './reportColumnsTransform';

/** All columns that a view could show. */
export interface AvailableFields {
  fields: Readonly<Record<string, ServerColumn>>;
  /** Templates for new advanced custom columns. */
  templateFields?: readonly ServerColumn[] | null;
  /** Labels of columns that repeat, such as "Job 1" and "Job 2", by the name that they share. */
  repeatedLabels?: Readonly<Record<string, readonly string[]>>;
}

interface FieldSelection {
  columns: readonly ReportColumn[];
  customColumnsSettings?: CustomColumnsSettings;
  fieldNames: readonly string[];
  fieldsFormatsMap?: FieldFormats;
  /** All columns that the view could show. Needed only for columns that aren't in the table yet. */
  available?: AvailableFields;
}

/** The columns with the given names. Columns that the report no longer has are left out. */
export function mapFieldNamesToColumns({
  columns,
  customColumnsSettings,
  fieldNames,
  fieldsFormatsMap = {},
  available,
}: FieldSelection) {
  const known = new Map(columns.map((column) => [column.name, column]));
  return [...new Set(fieldNames)].flatMap((name) => {
    const format = fieldsFormatsMap[name]?.format;
    const column = known.get(name);
    const dataType = getCustomColumnDataType({ format });
    if (column && (!dataType || dataType === getCustomColumnDataType(column))) {
      return format && !deepEqual(format, column.format) ? { ...column, format } : column;
    }
    if (format?.custom_column) {
      const limit = customColumnsSettings?.maxCustomColumnsPerReport;
      return createCustomColumn(name, format, available?.templateFields, limit);
    }
    const field = available?.fields[name];
    return field ? createColumn(field, format) : [];
  });
}

/** Creates a column that wasn't in the table. It is pinned only if the user has just pinned it. */
function createColumn(field: ServerColumn, newFormat?: ReportColumnFormat | null) {
  const format: ReportColumnFormat = { ...field.format, ...newFormat };
  if (reportToggles.hasFrozenFormats() && !isFrozenLeft({ format: newFormat })) {
    delete format.freeze;
  }
  return transformSingleColumnToUiFormat({ ...field, format });
}

export function createCustomColumn(
  name: string,
  format: ReportColumnFormat,
  templateFields?: readonly ServerColumn[] | null,
  maxCustomColumnsPerReport = 0,
) {
  const dataType = getCustomColumnDataType({ format });
  const isAdvanced = isAdvancedCustomColumnModeByName(name, maxCustomColumnsPerReport);
  return transformSingleColumnToUiFormat({
    ...(getNewCustomColumnData(isAdvanced, dataType, templateFields) as ServerColumn),
    name,
    label: extractCustomColumnLabelFromName(name),
    format: { ...DEFAULT_COLUMN_FORMAT, ...format },
  });
}
