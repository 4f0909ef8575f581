import { Worker } from 'node:worker_threads';
import type { Content, TableCell, TDocumentDefinitions } from 'pdfmake/interfaces';
import { listPageColumns, readCell, splitIntoPages } from './pages';
import type { ReportSheet, SheetCell, SheetSettings } from './ReportSheet';
import { toTextRuns } from './textRuns';

/** An inch, in points. */
const INCH = 72;
const A4 = { short: 595, long: 842 };
/** The space on each side of a table cell, in points. `pdfWorker.js` sets the same space. */
const CELL_PADDING = 4;
const INK_OF_GROUPS = '#eef4f5';

/** The data from which the worker creates the PDF. Functions can't be sent to a worker. */
interface PdfOrder {
  definition: TDocumentDefinitions;
  /** The header of each page. With a header, pages also show their numbers. */
  head?: { title: ReturnType<typeof toTextRuns>; note: string; side: number };
}

/** Writes a PDF. A worker does that, since long reports take a while. */
export function writePdf(
  sheet: ReportSheet,
  settings: SheetSettings,
  password?: string,
): Promise<Buffer> {
  const [top, right, bottom, left] = [
    settings.margin_top,
    settings.margin_right,
    settings.margin_bottom,
    settings.margin_left,
  ].map((inches) => Math.max(0, Number(inches) || 0) * INCH) as [number, number, number, number];
  const fontSize = Number(settings.font_size) || 8;
  const room = (settings.portrait_mode ? A4.short : A4.long) - left - right;
  const definition: TDocumentDefinitions = {
    pageSize: 'A4',
    pageOrientation: settings.portrait_mode ? 'portrait' : 'landscape',
    pageMargins: settings.show_header
      ? [left, Math.max(top, 24) + 28, right, Math.max(bottom, 24) + 12]
      : [left, top, right, bottom],
    info: { title: sheet.title },
    defaultStyle: { fontSize, font: 'Roboto' },
    content: drawTables(sheet, settings, room),
    ...(settings.watermark && { watermark: { text: settings.watermark, opacity: 0.1 } }),
    ...(password && {
      userPassword: password,
      ownerPassword: password,
      version: '1.7' as const,
    }),
  };
  const note = settings.extra_export_header_data ?? '';
  return draw({
    definition,
    ...(settings.show_header && { head: { title: toTextRuns(sheet.title), note, side: left } }),
  });
}

function drawTables(sheet: ReportSheet, settings: SheetSettings, room: number): Content[] {
  const shown = listPageColumns(sheet);
  const widths = shareRoom(sheet, shown, {
    room: room - shown.length * 2 * CELL_PADDING,
    // The width of a wide letter.
    unit: (Number(settings.font_size) || 8) * 0.6,
  });
  const align = (index: number) => (sheet.columns[index]?.isRight ? 'right' : 'left');
  const toRow = (cells: readonly SheetCell[], style: object = {}): TableCell[] =>
    shown.map((index) => ({
      text: toTextRuns(readCell(sheet, cells, index)),
      alignment: align(index),
      ...style,
    }));
  // The PDF library changes the cells, so each table needs its own.
  const listNames = (): TableCell[] =>
    shown.map((index) => ({
      text: toTextRuns(sheet.columns[index]?.label ?? ''),
      alignment: align(index),
      bold: true,
    }));
  const toHead = ({ text, level }: { text: string; level: number }): TableCell[] => [
    {
      text: toTextRuns(text),
      colSpan: shown.length,
      bold: true,
      fillColor: INK_OF_GROUPS,
      margin: [level * 8, 0, 0, 0],
    },
    ...shown.slice(1).map(() => ({})),
  ];
  const toTotals = (lines: readonly SheetCell[][]) =>
    settings.show_totals ? lines.map((cells) => toRow(cells, { bold: true })) : [];
  const pages = splitIntoPages(sheet, settings);
  return pages.map(({ rows, heads }, place): Content => {
    const body = [
      ...(settings.column_names ? [listNames()] : []),
      ...rows.flatMap(({ cells, groupTotals }, index) => [
        ...(heads.get(index) ?? []).map(toHead),
        toRow(cells),
        ...toTotals(groupTotals),
      ]),
      ...(place === pages.length - 1 ? toTotals(sheet.totals) : []),
    ];
    return {
      layout: 'rows',
      ...(place > 0 && { pageBreak: 'before' }),
      // Replaces missing rows by an empty one, since the PDF library can't draw a table without rows.
      table: {
        widths,
        headerRows: settings.column_names ? 1 : 0,
        dontBreakRows: true,
        body: body.length ? body : [shown.map(() => '')],
      },
    };
  });
}

const [LONGEST_WORD, LONGEST_TEXT] = [20, 40];

/**
 * Each column has room for its longest word; those with longer texts share what is left. Where there isn't
 * enough for all words, numbers stay whole.
 */
function shareRoom(
  { columns, rows, totals }: ReportSheet,
  shown: readonly number[],
  { room, unit }: { room: number; unit: number },
) {
  const sizes = shown.map((index) => {
    const texts = [
      columns[index]?.label ?? '',
      ...rows.slice(0, 500).map(({ cells }) => cells[index]?.text ?? ''),
      ...totals.map((cells) => cells[index]?.text ?? ''),
    ];
    const text = Math.min(LONGEST_TEXT, Math.max(...texts.map(({ length }) => length)));
    const words = texts.flatMap((each) => each.split(/\s/));
    const word = Math.min(LONGEST_WORD, Math.max(2, ...words.map(({ length }) => length)));
    return {
      isNumber: columns[index]?.isRight,
      word: word * unit,
      more: Math.max(0, text - word) * unit,
    };
  });
  const sum = (list: readonly number[]) => list.reduce((total, size) => total + size, 0);
  const words = sum(sizes.map(({ word }) => word));
  if (words >= room) {
    const numbers = sum(sizes.map(({ isNumber, word }) => (isNumber ? word : 0)));
    const share = Math.max(0, room - numbers) / (words - numbers);
    return share > 0.3
      ? sizes.map(({ isNumber, word }) => (isNumber ? word : word * share))
      : sizes.map(({ word }) => (word / words) * room);
  }
  const more = sum(sizes.map((size) => size.more)) || 1;
  const left = room - words;
  // Widens columns only as far as their texts need, so a table of few columns may not fill the page.
  const share = Math.min(1, left / more);
  return sizes.map((size) => size.word + size.more * share);
}

const draw = (workerData: PdfOrder) =>
  new Promise<Buffer>((resolve, reject) => {
    const worker = new Worker(new URL('./pdfWorker.js', import.meta.url), { workerData });
    worker.once('message', (file: Uint8Array) => resolve(Buffer.from(file)));
    worker.once('error', reject);
    worker.once('exit', (code) => reject(new Error(`The PDF was not drawn (${code}).`)));
  });
