import type { ReportTotalsCell } from '../../../../ui/platform/services/reports/reportExecutionRecords';
import type { LocaleId } from '../../data/locales';
import { groupBy } from './groupBy';
import { type ShownColumn, showValue } from './showCell';

/**
 * The sums of those columns that have one. Money of several currencies can't be added up: each currency then
 * has a sum of its own, under its code.
 */
export const sumRows = <Row>(
  rows: readonly Row[],
  columns: readonly ShownColumn<Row>[],
  locale: LocaleId,
): ReportTotalsCell[] =>
  columns
    .filter(({ isSummed }) => isSummed)
    .map((column): ReportTotalsCell => {
      const sums = addUp(rows, column);
      const texts = [...sums].map(([currency, sum]) => [
        sums.size > 1 ? currency : 'value',
        showValue(column, sum, locale, currency),
      ]);
      const { name, index } = column;
      return {
        column_name: name,
        ...(index !== undefined && { index }),
        ...Object.fromEntries(texts),
      };
    });

export function addUp<Row>(rows: readonly Row[], { read, getCurrency }: ShownColumn<Row>) {
  const sum = (part: readonly Row[]) =>
    part.reduce((total, row) => total + Number(read(row) ?? 0), 0);
  if (!getCurrency) return new Map([[undefined, sum(rows)]]);
  return new Map([...groupBy(rows, getCurrency)].map(([currency, part]) => [currency, sum(part)]));
}

/** The currencies in the rows, or an empty list if there is only one. */
export function listCurrencies<Row>(rows: readonly Row[], columns: readonly ShownColumn<Row>[]) {
  const getCurrency = columns.find((column) => column.isSummed && column.getCurrency)?.getCurrency;
  const currencies = new Set(getCurrency ? rows.map(getCurrency) : []);
  return currencies.size > 1 ? [...currencies].sort() : [];
}
