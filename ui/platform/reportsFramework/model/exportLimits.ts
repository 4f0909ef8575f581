import type { ReportExportSettings } from '../../services/reports/reportViewRecords';

const PAGES = ['HTML', 'HtmlPaged', 'PDF'];
const SHEETS = ['Excel', 'ExcelHoursDecimal', 'Xlsx', 'ExcelHoursDecimalXlsx'];

/** File types that can't be exported when the report has too many rows. */
export const EXPORT_TYPES_EXCLUDED_BY_ROW_COUNT = {
  MORE_THAN_10K: PAGES,
  MORE_THAN_20K: [...PAGES, ...SHEETS],
};

type ExportTypes = ReportExportSettings['export_types'];

/** The export types that aren't available for this number of rows. */
export function filterExportFormats(totalRows?: number | null, exportTypes?: ExportTypes | null) {
  const { MORE_THAN_10K, MORE_THAN_20K } = EXPORT_TYPES_EXCLUDED_BY_ROW_COUNT;
  const rows = totalRows ?? 0;
  const excluded = rows > 20_000 ? MORE_THAN_20K : rows > 10_000 ? MORE_THAN_10K : [];
  return { excluded_types: (exportTypes ?? []).filter(({ type }) => excluded.includes(type)) };
}
