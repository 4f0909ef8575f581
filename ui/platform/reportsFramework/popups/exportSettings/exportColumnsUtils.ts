/*
 * Turns report columns into rows that a table can edit, and the edited rows back into format
 * updates. On the way in, a column's format is split: its texts and limit go into the row, while
 * its `export` flag becomes a name in the list of selected columns. On the way out,
 * `getSettingsUpdates` joins both by column name, so names have to be unique among the columns
 * passed in.
 */
import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ColumnFormatChange, FormatAttribute } from '../../model/columns/columnFormats';
import { flattenRepeatableColumns } from '../../model/columns/repeatableColumnsUtils';
import type { ReportColumn } from '../../model/reportRecords';

export interface ColumnExportRow {
  name: string;
  /** The column's index among columns that repeat, such as "Job 1" and "Job 2". */
  index?: number;
  label: string;
  /** The user's own label of the column. */
  formatLabel?: string;
  charactersLimit?: string | number | null;
  /** The character with which values are padded. */
  formatPadding?: string;
}

export interface ColumnFormatUpdate {
  column: ReportColumn;
  newFormat: ColumnFormatChange;
  formatAttrs: readonly FormatAttribute[];
}

interface EditedColumns {
  columns: readonly ReportColumn[];
  columnsTableData: readonly ColumnExportRow[];
  selectedRows: readonly string[];
}

/** The attributes of a column's format that concern its export. */
const EXPORT_ATTRIBUTES = ['char_limit', 'padding', 'label', 'export'] as const;

/** Converts between a report's columns and the table in which the user edits their export settings. */
export const exportColumnsUtils = {
  getExportableColumns({
    columns,
    isExpandRepeatableColumns = true,
  }: {
    columns: readonly ReportColumn[];
    isExpandRepeatableColumns?: boolean;
  }): ReportColumn[] {
    // Only an explicit `true` counts, so a column without the flag is left out. A parent is tested
    // here before it is expanded.
    const exportable = columns.filter((column) => column.exportable === true);
    return isExpandRepeatableColumns
      ? flattenRepeatableColumns({ columns: exportable })
      : exportable;
  },

  columnsToTableData: (columns: readonly ReportColumn[]): ColumnExportRow[] =>
    columns.map(({ name, index, label, format }) => ({
      name,
      label,
      ...(isDefined(index) && { index }),
      formatLabel: format?.label,
      formatPadding: format?.padding,
      charactersLimit: format?.char_limit,
    })),

  getSelectedColumns: (columns: readonly ReportColumn[]) =>
    columns.filter(({ format }) => format?.export === true).map(({ name }) => name),

  getSettingsUpdates({
    columns,
    columnsTableData,
    selectedRows,
  }: EditedColumns): ColumnFormatUpdate[] {
    const rows = new Map(columnsTableData.map((row) => [row.name, row]));
    const selected = new Set(selectedRows);
    return columns.flatMap((column) => {
      const row = rows.get(column.name);
      // A column without a row gets no update, since `flatMap` drops the empty list.
      if (!row) return [];
      // Unselected columns get an explicit `export: false`, and unchanged columns get an update
      // too.
      const newFormat = {
        ...exportColumnsUtils.getColumnFormat(row),
        export: selected.has(column.name),
      };
      return { column, newFormat, formatAttrs: EXPORT_ATTRIBUTES };
    });
  },

  // A limit of null becomes undefined, but 0 and an empty text pass through, because `??` replaces
  // only null and undefined.
  getColumnFormat: ({
    formatLabel,
    formatPadding,
    charactersLimit,
  }: ColumnExportRow): ColumnFormatChange => ({
    label: formatLabel,
    padding: formatPadding,
    char_limit: charactersLimit ?? undefined,
  }),
};
