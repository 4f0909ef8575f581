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
): Omit<ReportSheet, 'title'> {
  const { locale } = run;
  const exported = shown.filter(({ format }) => format?.export !== false);
  const isShown = ({ name }: ShownColumn<Row>) => exported.some((column) => column.name === name);
  const inHeads = levels.flatMap(({ columns }) => columns).filter((column) => !isShown(column));
  const columns = [...inHeads, ...exported];

  const toCell = (column: ShownColumn<Row>, row: Row): SheetCell => ({
    value: column.form?.write && column.ownSettings ? undefined : column.read(row),
    text: showText(column, row, locale) ?? '',
    currency: column.getCurrency?.(row) || column.format?.currency_code,
  });
  const toHead = ({ label, columns: own }: Level<Row>, row: Row) => {
    const text = own.map((column) => showText(column, row, locale) || '–').join(', ');
    return label ? `${label}: ${text}` : text;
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
    rows: rows.map((row) => ({
      cells: columns.map((column) => toCell(column, row)),
      groups: levels.map((level) => toHead(level, row)),
    })),
    totals: listTotals(rows, columns, run),
  };
}

const TOTAL = text('Total', 'Summe', 'Total');

/**
 * The lines with totals. If there are several currencies, each has a line, below the one for hours and other
 * sums.
 */
function listTotals<Row>(
  rows: readonly Row[],
  columns: readonly ShownColumn<Row>[],
  { locale, language }: ReportRun,
): SheetCell[][] {
  if (!columns.some(({ isSummed }) => isSummed)) return [];
  const currencies = listCurrencies(rows, columns);
  const sums = columns.map((column) => (column.isSummed ? addUp(rows, column) : undefined));
  const findLine = ({ format }: ShownColumn<Row>) =>
    currencies.find((currency) => currency === format?.currency_code);
  const isPlain = (column: ShownColumn<Row>) =>
    column.isSummed && !column.getCurrency && !findLine(column);
  const lines = currencies.length && !columns.some(isPlain) ? [] : [undefined];
  return [...lines, ...currencies].map((currency) =>
    columns.map((column, index) => {
      const own = sums[index];
      const [key, value] =
        [...(own ?? [])].find(
          ([key]) =>
            !currencies.length || (column.getCurrency ? key : findLine(column)) === currency,
        ) ?? [];
      if (value === undefined) {
        const name = currency ? `${TOTAL[language]} ${currency}` : TOTAL[language];
        return { text: index === 0 ? name : '' };
      }
      return { value, text: showValue(column, value, locale, key) ?? '', currency: key };
    }),
  );
}
