/*
 * Turns the rows of a view into the content of an export: cells, the heads of the groups that each
 * row is in, and lines with totals. The heads of all rows are worked out first, since comparing a
 * row's heads with those of the next row shows where groups end. Rows therefore have to arrive
 * sorted by their groups. The same helper builds the totals below groups and those of the whole
 * sheet.
 */
import type { ReportGroup } from '../../../../ui/platform/services/reports/reportViewRecords';
import { text } from '../../data/languages';
import type { ReportSheet, SheetCell, SheetColumn } from '../files/ReportSheet';
import type { ReportRun } from './reportTypes';
import { type ShownColumn, showText, showValue } from './showCell';
import { addUp, listCurrencies } from './sumRows';

/** A column with the header that users see. */
type NamedColumn<Row> = ShownColumn<Row> & { header: string };

interface Level<Row> extends Pick<ReportGroup, 'label'> {
  columns: readonly NamedColumn<Row>[];
}

const NUMBERS = ['int', 'long', 'double', 'float', 'zmoney', 'time(ms)'];

/** The content of an exported file: the exported columns, and those by which the rows are grouped. */
export function listSheet<Row>(
  rows: readonly Row[],
  shown: readonly NamedColumn<Row>[],
  levels: readonly Level<Row>[],
  run: ReportRun,
): Omit<ReportSheet, 'title' | 'footer'> {
  const { locale } = run;
  const exported = shown.filter(({ format }) => format?.export !== false);
  const isShown = ({ name }: ShownColumn<Row>) => exported.some((column) => column.name === name);
  // Columns that group the rows but aren't exported themselves still get cells, in front of the
  // others. Their number is thus also the index of the first exported column, where lines with
  // totals have their name.
  const inHeads = levels.flatMap(({ columns }) => columns).filter((column) => !isShown(column));
  const columns = [...inHeads, ...exported];

  // A text written by a column's form no longer follows from the value alone, so such a cell has
  // no value.
  const toCell = (column: ShownColumn<Row>, row: Row): SheetCell => ({
    value: column.form?.write && column.ownSettings ? undefined : column.read(row),
    text: showText(column, row, locale) ?? '',
    currency: column.getCurrency?.(row) || column.format?.currency_code,
  });
  const nameGroup = ({ columns: own }: Level<Row>, row: Row) =>
    own.map((column) => showText(column, row, locale) || '–').join(', ');
  const toHead = (level: Level<Row>, row: Row) =>
    [level.label, nameGroup(level, row)].filter(Boolean).join(': ');
  const groups = rows.map((row) => levels.map((level) => toHead(level, row)));
  const total = TOTAL[run.language];
  const listSums = (part: readonly Row[], name: string) =>
    listTotals(part, columns, { name, nameIndex: inHeads.length }, run);
  /** The index at which the current group of each level begins. */
  const starts = levels.map(() => 0);
  // Has to be called once per row, from the first to the last, since it moves `starts` along. With
  // two levels, if only the inner head changes after row 2, `changed` is 1 and the inner group is
  // rows 0 to 2. The last row has no next one, so there all levels end.
  const listGroupTotals = (index: number) => {
    const next = groups[index + 1];
    const changed = groups[index]?.findIndex((text, level) => text !== next?.[level]) ?? -1;
    if (changed < 0) return [];
    const lines = levels.slice(changed).map((level, depth) => {
      const part = rows.slice(starts[changed + depth], index + 1);
      return listSums(part, `${total} ${nameGroup(level, part[0] as Row)}`);
    });
    // A new outer group also begins new groups on all deeper levels. The lines are reversed so
    // that the innermost total comes first.
    starts.fill(index + 1, changed);
    return lines.reverse().flat();
  };
  return {
    locale,
    columns: columns.map((column, index): SheetColumn => {
      const { type, alignment, format, header: label } = column;
      return {
        label,
        type,
        format,
        isInHeads: index < inHeads.length,
        isRight: alignment === 'right' || NUMBERS.includes(type ?? ''),
      };
    }),
    rows: rows.map((row, index) => ({
      cells: columns.map((column) => toCell(column, row)),
      groups: groups[index] ?? [],
      groupTotals: listGroupTotals(index),
    })),
    totals: listSums(rows, total),
  };
}

const TOTAL = text('Total', 'Summe', 'Total');

/**
 * The lines with totals, named in the column at `nameIndex`. If there are several currencies, each has a line,
 * below the one for hours and other sums.
 */
function listTotals<Row>(
  rows: readonly Row[],
  columns: readonly ShownColumn<Row>[],
  { name, nameIndex }: { name: string; nameIndex: number },
  { locale }: ReportRun,
): SheetCell[][] {
  if (!columns.some(({ isSummed }) => isSummed)) return [];
  const currencies = listCurrencies(rows, columns);
  const sums = columns.map((column) => (column.isSummed ? addUp(rows, column) : undefined));
  const findLine = ({ format }: ShownColumn<Row>) =>
    currencies.find((currency) => currency === format?.currency_code);
  const isPlain = (column: ShownColumn<Row>) =>
    column.isSummed && !column.getCurrency && !findLine(column);
  // The line without a currency is dropped if each summed column belongs to a currency's line.
  // Hours next to pay in EUR and USD keep it: "Total", "Total EUR", "Total USD".
  const lines = currencies.length && !columns.some(isPlain) ? [] : [undefined];
  return [...lines, ...currencies].map((currency) =>
    columns.map((column, index) => {
      const own = sums[index];
      // A column without `getCurrency` has a single sum with no key, so its format's currency
      // decides on the line. A sum of 0 is still shown, as only `undefined` counts as missing.
      const [key, value] =
        [...(own ?? [])].find(
          ([key]) =>
            !currencies.length || (column.getCurrency ? key : findLine(column)) === currency,
        ) ?? [];
      if (value === undefined) {
        return { text: index === nameIndex ? [name, currency].filter(Boolean).join(' ') : '' };
      }
      return { value, text: showValue(column, value, locale, key) ?? '', currency: key };
    }),
  );
}
