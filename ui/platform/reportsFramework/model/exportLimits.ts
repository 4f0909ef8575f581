const PAGES = ['HTML', 'HtmlPaged', 'PDF'];
const SHEETS = ['Excel', 'ExcelHoursDecimal', 'Xlsx', 'ExcelHoursDecimalXlsx'];

/** The kinds of files that aren't offered for so many rows. */
export const EXPORT_TYPES_EXCLUDED_BY_ROW_COUNT = {
  MORE_THAN_10K: PAGES,
  MORE_THAN_20K: [...PAGES, ...SHEETS],
};
