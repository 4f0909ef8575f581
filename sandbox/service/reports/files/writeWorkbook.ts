/*
 * Builds a workbook with one worksheet from a report sheet. The lines are collected from top to
 * bottom: title and note, column names, rows with their group headings and totals, and the footer.
 * On the way, each cell is converted by the type of its column, so that amounts, durations and
 * dates keep a value to calculate with, plus a format that makes them look as in the report. If
 * column names are shown, the lines down to them stay in view while the user scrolls.
 */
import writeXlsxFile, { type CellObject } from 'write-excel-file/node';
import { toSheetName } from '../../../../ui/platform/core/text/toSheetName';
import { locales } from '../../data/locales';
import { listPageColumns, splitIntoPages } from './pages';
import type { ReportSheet, SheetCell, SheetColumn, SheetSettings } from './ReportSheet';

const DAY_MINUTES = 24 * 60;
const BOLD = { fontWeight: 'bold' } as const;
const INK_OF_GROUPS = '#eef4f5';

/** Writes a spreadsheet with numbers, dates and hours that formulas can use. */
export function writeWorkbook(
  sheet: ReportSheet,
  settings: SheetSettings,
  /** With decimal hours, 7:30 is 7.5. */
  { isHoursDecimal = false } = {},
): Promise<Buffer> {
  const { title, columns, rows, totals, locale, footer } = sheet;
  const { column_names, show_header, show_totals, extra_export_header_data: note } = settings;
  const shown = listPageColumns(sheet);
  const write = (cells: readonly SheetCell[], style: Partial<CellObject> = {}) =>
    shown.map((index) => {
      const [column, cell] = [columns[index], cells[index]];
      // A cell without text stays empty even if it has a value, so the workbook shows no number
      // where the report shows nothing.
      if (!column || !cell?.text) return null;
      return { ...toCell(column, cell, locale, isHoursDecimal), ...style };
    });
  const writeTotals = (lines: readonly SheetCell[][]) =>
    show_totals ? lines.map((cells) => write(cells, BOLD)) : [];
  const writeGroup = ({ text, level }: { text: string; level: number }) => [
    {
      ...BOLD,
      value: text,
      indent: level,
      columnSpan: shown.length,
      backgroundColor: INK_OF_GROUPS,
    },
  ];
  const names = shown.map((index) => ({
    ...BOLD,
    value: columns[index]?.label,
    wrap: true,
    align: columns[index]?.isRight ? ('right' as const) : ('left' as const),
  }));
  const top = [
    ...(show_header ? [[{ ...BOLD, value: title }], ...(note ? [[{ value: note }]] : [])] : []),
    ...(column_names ? [names] : []),
  ];
  // A worksheet has no use for the user's page breaks, so the sheet is split without them, just to
  // get the group headings. `heads` is read below with indexes into all rows, which fits only a
  // single page. Without pages it is undefined, and no headings are written.
  const [{ heads } = { heads: undefined }] = splitIntoPages(sheet, { page_break_group: 0 });
  const data = [
    ...top,
    ...rows.flatMap(({ cells, groupTotals }, index) => [
      ...(heads?.get(index) ?? []).map(writeGroup),
      write(cells),
      ...writeTotals(groupTotals),
    ]),
    ...writeTotals(totals),
    ...(show_header ? [[{ value: footer }]] : []),
  ];
  // Widths are in characters. A label of 12 and a longest text of 20 give 22, while a text of 80
  // is capped at 50. Texts after the first 500 rows don't count.
  const getWidth = (index: number) => {
    const texts = rows.slice(0, 500).map(({ cells }) => cells[index]?.text.length ?? 0);
    return Math.min(50, Math.max(8, columns[index]?.label.length ?? 0, ...texts) + 2);
  };
  return writeXlsxFile(data, {
    sheet: toSheetName(title, 'Report'),
    columns: shown.map((index) => ({ width: getWidth(index) })),
    ...(column_names && { stickyRowsCount: top.length }),
    ...(!settings.portrait_mode && { orientation: 'landscape' }),
  }).toBuffer();
}

function toCell(
  { type, format }: SheetColumn,
  { value, text, currency }: SheetCell,
  locale: ReportSheet['locale'],
  isHoursDecimal: boolean,
): CellObject {
  // An empty format means that the user has chosen none.
  const chosen = format?.format_string || undefined;
  // Without a limit this is NaN or 0, and neither is above 0, so nothing is cut. A cut value is
  // written as text: with a limit of 3, 12345 becomes "123".
  const limit = Number(format?.char_limit);
  const isCut = limit > 0 && text.length > limit;
  if (typeof value === 'number' && !isCut) {
    switch (type) {
      case 'zmoney':
        return { type: Number, value, format: toMoneyFormat(chosen, currency) };
      // The value is in minutes, while Excel counts time in days: 450 becomes 0.3125, shown as
      // 7:30, or 7.5 as decimal hours. The brackets in `[h]` let hours run past 24.
      case 'time(ms)':
        return isHoursDecimal || chosen === '0.00'
          ? { type: Number, value: value / 60, format: '0.00' }
          : { type: Number, value: value / DAY_MINUTES, format: '[h]:mm' };
      case 'timeOfDay': {
        const clock = locales[locale].time_of_day_am_pm ? 'h:mm AM/PM' : 'hh:mm';
        return { type: Number, value: value / DAY_MINUTES, format: clock };
      }
      default:
        return { type: Number, value, ...(chosen && { format: chosen }) };
    }
  }
  if (type === 'date' && typeof value === 'string' && !isCut) {
    const pattern = chosen || locales[locale].date_format;
    // The Z stands for UTC. Without it, midnight would be that of the server's time zone, and the
    // day could shift.
    const day = new Date(`${value}T00:00Z`);
    // Excel writes a weekday's name as "dddd", so "EEEE, MM/dd/yyyy" becomes "dddd, mm/dd/yyyy".
    return { type: Date, value: day, format: pattern.replace('EEEE', 'dddd').toLowerCase() };
  }
  // "007" stays a text, also when a user edits it.
  return { type: String, value: isCut ? text.slice(0, limit) : text, format: '@' };
}

/**
 * Excel shows the text in `[$…]` as a currency: for EUR, the default format becomes "[$EUR]
 * #,##0.00". Without a currency, the sign is dropped.
 */
function toMoneyFormat(chosen = '¤#,##0.00', currency = '') {
  return chosen.replace('¤', currency ? `[$${currency}] ` : '');
}
