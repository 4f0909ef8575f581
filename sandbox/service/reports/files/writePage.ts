/*
 * Writes a report sheet as a single HTML document with its styles inside. The rows are split into
 * pages, and each page becomes a table that repeats the column names, with group headings before
 * their first row and group totals after the row that carries them. For printing, rules for the
 * paper, margins and page breaks are added. Texts from the sheet and the settings are escaped
 * where they enter the markup.
 */
import { escapeText } from '../../../../ui/platform/core/text/escapeText';
import { listPageColumns, readCell, splitIntoPages } from './pages';
import type { ReportSheet, SheetCell, SheetSettings } from './ReportSheet';

/**
 * Browsers may repeat a table's `tfoot` on each printed page. Displayed as an ordinary row group,
 * it appears once, after the last row.
 */
const STYLE = `
body { font-family: system-ui, sans-serif; color: #16252b; }
table { border-collapse: collapse; width: 100%; }
th, td { padding: .3em .6em; border-bottom: 1px solid #dfe6e9; text-align: left; vertical-align: top; }
.right { text-align: right; }
.group th { background: #f5f8f9; }
.total td { font-weight: 600; }
tfoot { display: table-row-group; }
header p, footer { color: #4b5d66; }`;

/** The rows as markup: one table, or pages to print. */
export function writePage(sheet: ReportSheet, settings: SheetSettings, isPaged: boolean) {
  const shown = listPageColumns(sheet);
  // `index` is a column's place in the sheet, not among the shown columns, so alignment, label and
  // cell belong together.
  const toCells = (tag: string, getText: (index: number) => string) =>
    shown
      .map((index) => {
        const look = sheet.columns[index]?.isRight ? ' class="right"' : '';
        return `<${tag}${look}>${escapeText(getText(index))}</${tag}>`;
      })
      .join('');
  const toRow = (cells: readonly SheetCell[], look = '') =>
    `<tr${look}>${toCells('td', (index) => readCell(sheet, cells, index))}</tr>`;
  const toTotals = (lines: readonly SheetCell[][]) =>
    settings.show_totals ? lines.map((cells) => toRow(cells, ' class="total"')) : [];
  const heading = settings.column_names
    ? `<thead><tr>${toCells('th', (index) => sheet.columns[index]?.label ?? '')}</tr></thead>`
    : '';
  // Unless the output is paged, 0 overrides the user's page break setting, so that it doesn't
  // split the table.
  const pages = splitIntoPages(sheet, isPaged ? settings : { page_break_group: 0 });
  const tables = pages.map(({ rows, heads }, place) => {
    // `index` counts the rows of this page, and `heads` is keyed the same way.
    const lines = rows.flatMap(({ cells, groupTotals }, index) => [
      ...(heads.get(index) ?? []).map(
        ({ text }) =>
          `<tr class="group"><th colspan="${shown.length}">${escapeText(text)}</th></tr>`,
      ),
      toRow(cells),
      ...toTotals(groupTotals),
    ]);
    // The sheet's totals cover all pages, so only the last table gets them.
    const totals = place === pages.length - 1 ? toTotals(sheet.totals).join('') : '';
    return `<table>${heading}<tbody>\n${lines.join('\n')}\n</tbody><tfoot>${totals}</tfoot></table>`;
  });
  const title = escapeText(sheet.title);
  const extra = settings.extra_export_header_data;
  const head = settings.show_header
    ? `<header><h1>${title}</h1>${extra ? `<p>${escapeText(extra)}</p>` : ''}</header>`
    : '';
  return `<!doctype html><meta charset="utf-8"><title>${title}</title>
<style>${STYLE}${isPaged ? describePages(settings) : ''}</style>${head}
${tables.join('\n')}${settings.show_header ? `<footer>${escapeText(sheet.footer)}</footer>` : ''}`;
}

const describePages = (settings: SheetSettings) => {
  const { margin_top, margin_right, margin_bottom, margin_left, portrait_mode } = settings;
  // CSS reads four margins as top, right, bottom, left, so the order matters. Margins of 0.5, 0,
  // 0.5 and an empty one give "0.5in 0in 0.5in 0in".
  const margins = [margin_top, margin_right, margin_bottom, margin_left];
  // `table + table` matches each table but the first, as long as `writePage` puts nothing between
  // them.
  return `
@page { size: A4 ${portrait_mode ? 'portrait' : 'landscape'}; margin: ${margins.map((inches) => `${Number(inches) || 0}in`).join(' ')}; }
body { font-size: ${Number(settings.font_size) || 8}pt; }
table + table { break-before: page; }
tr { break-inside: avoid; }`;
};
