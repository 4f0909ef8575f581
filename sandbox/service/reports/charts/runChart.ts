/*
 * Computes the data of a chart from the rows of a report. The asked fields are matched to columns
 * and split into categories and metrics, the rows are grouped by their category values, and each
 * group becomes one answer row with texts for the categories and amounts for the metrics. A report
 * that reads ratings itself can answer first, which skips all of this. Requests that name no
 * fields, or columns that don't exist, end in a refusal in the user's language.
 */
import { text } from '../../data/languages';
import { locales } from '../../data/locales';
import { refuse } from '../../refusals';
import { groupBy } from '../engine/groupBy';
import type {
  ChartField,
  ChartQuestion,
  ChartRow,
  Report,
  ReportColumn,
  ReportRun,
  Value,
} from '../engine/reportTypes';
import { getKind, isEmpty } from '../engine/valueKinds';
import { GROUP_BYS } from './chartFields';

/**
 * The operation alone decides the role of a field: "NONE" and the date periods make a category,
 * and any other or missing operation makes a metric.
 */
const isCategory = ({ operation }: ChartField) =>
  operation === 'NONE' || GROUP_BYS.includes(operation ?? '');

/** The rows of a chart: one for each combination of the categories' values, with its metrics. */
export function runChart<Row>(
  report: Report<Row>,
  { rows, columns }: { rows: readonly Row[]; columns: readonly ReportColumn<Row>[] },
  asked: ChartQuestion,
  run: ReportRun,
): ChartRow[] {
  const { chart_fields = [] } = asked;
  if (!chart_fields.length) throw refuse(TEXTS.nothing[run.language]);
  // Refuses charts that were stored without the names of their columns.
  if (chart_fields.some(({ name }) => !name)) throw refuse(TEXTS.unnamed[run.language]);
  // Must come before findField, which would refuse ratings that aren't columns of the report.
  const ratings = report.charts?.readRatings?.(asked, rows, run);
  if (ratings) return ratings;
  const fields = chart_fields.map((field) => ({ ...field, ...findField(field, columns, run) }));
  const categories = fields.filter(isCategory);
  const metrics = fields.filter((field) => !isCategory(field));
  // The JSON text keeps combinations apart that plain joining could mix up. Without categories
  // every row has the key "[]", so all rows form one group.
  const groups = groupBy(rows, (row) =>
    JSON.stringify(categories.map((field) => readCategory(field, row, run))),
  );
  // Bars without any metric count as a single series too; their size is then the number of rows.
  const isOneSeries =
    BARS.includes(asked.chart_type ?? '') && categories.length === 1 && metrics.length < 2;
  const [category] = categories;
  const [metric] = metrics;
  const getName = ([first]: readonly Row[]) =>
    String((first && category?.column.read(first)) ?? '');
  // Values that aren't numbers add 0, so one of them can't turn the whole size into NaN and upset
  // the sorting.
  const getSize = (members: readonly Row[]) =>
    members.reduce((sum, row) => sum + (metric ? Number(metric.column.read(row)) || 0 : 1), 0);
  // Sorts the bars of a single series by size, the largest first, and all other rows by category.
  const ordered = [...groups.values()].sort((a, b) =>
    isOneSeries ? getSize(b) - getSize(a) : getName(a).localeCompare(getName(b), run.locale),
  );
  const answer = ordered.map((members) => {
    const [first] = members;
    const names = categories.map((field) => [
      field.name,
      first ? showCategory(field.column, readCategory(field, first, run), run) : '',
    ]);
    const amounts = metrics.map(({ name, operation, column, currency }) => {
      // A metric such as "Cost_EUR" skips the members in other currencies, but RowCount below
      // still includes them.
      const counted = currency
        ? members.filter((row) => column.getCurrency?.(row) === currency)
        : members;
      return [name, showMetric(column, operation, counted.map(column.read), run)];
    });
    return { ...Object.fromEntries([...names, ...amounts]), RowCount: members.length };
  });
  return isOneSeries ? answer.map((row) => ({ ...row, color: BRAND })) : answer;
}

const BARS = ['VBAR', 'HBAR'];
/** The colour of bars that all belong to a single series. */
const BRAND = '#1f8898';

/** Finds the column of a chart's field. A field such as "Cost_EUR" only includes amounts in euros. */
function findField<Row>(
  { name }: ChartField,
  columns: readonly ReportColumn<Row>[],
  { language }: ReportRun,
) {
  // "Cost_EUR" gives "Cost" and "EUR". A name of another form leaves both undefined.
  const [, moneyName, currency] = /^(.+)_([A-Z]{3})$/.exec(name) ?? [];
  // The full name goes first, so a column whose own name ends like a currency is still found as
  // itself.
  const column = columns.find((candidate) => candidate.name === name);
  if (column) return { column };
  const money = columns.find((candidate) => candidate.name === moneyName && candidate.getCurrency);
  if (!money) throw refuse(TEXTS.gone[language].replace('{name}', name));
  return { column: money, currency };
}

/** Replaces a date with the first day of its period. Months without a year are in the current year. */
function readCategory<Row>(
  { operation, column }: ChartField & { column: ReportColumn<Row> },
  row: Row,
  { today }: ReportRun,
): Value {
  // Only dates are cut to periods; other columns ignore the operation. Undefined becomes null, so
  // both fall into the same group.
  const value = column.read(row);
  if (isEmpty(value) || column.type !== 'date') return value ?? null;
  const [year, month] = String(value).split('-');
  if (operation === 'YEAR') return `${year}-01-01`;
  // With 2025 as the current year, 2023-05-17 and 2024-05-02 both become 2025-05-01 and share a
  // group.
  if (operation === 'MONTH') return `${today.year}-${month}-01`;
  return operation === 'YEAR_MONTH' ? `${year}-${month}-01` : value;
}

const PLAIN = ['int', 'long', 'double', 'float', 'zmoney'];

function showCategory<Row>({ type = 'varchar' }: ReportColumn<Row>, value: Value, run: ReportRun) {
  // Must come first, or an empty boolean would read "No".
  if (isEmpty(value)) return 'N/A';
  if (type === 'boolean') return value ? 'Yes' : 'No';
  if (PLAIN.includes(type)) return String(value);
  return getKind(type).show(value as string, run.locale);
}

function showMetric<Row>(
  { type }: ReportColumn<Row>,
  operation: string | null | undefined,
  values: readonly Value[],
  { locale }: ReportRun,
) {
  // Empty values have to go before Number, which turns null into 0: the average of 4, null and 8
  // is 6, not 4. COUNT therefore counts filled cells, not rows.
  const numbers = values.filter((value) => !isEmpty(value)).map(Number);
  if (operation === 'COUNT') return numbers.length;
  const sum = numbers.reduce((total, number) => total + number, 0);
  // Operations without an entry here, such as SUM, fall back to the sum. The fallback tests for
  // undefined, so an average of 0 stays 0. Without numbers all amounts are 0.
  const amount =
    {
      AVG: numbers.length ? sum / numbers.length : 0,
      MIN: numbers.reduce((least, number) => Math.min(least, number), numbers[0] ?? 0),
      MAX: numbers.reduce((most, number) => Math.max(most, number), numbers[0] ?? 0),
    }[operation ?? ''] ?? sum;
  // Rounds to two decimals, so 2/3 becomes 0.67. These amounts stay numbers, while times are sent
  // as texts.
  if (type !== 'time(ms)') return Math.round(amount * 100) / 100;
  // Times are in minutes. Where the locale writes totals as decimals, 100 minutes become 1.6667
  // hours in that locale's notation.
  if (!locales[locale].total_time_decimal) return getKind(type).show(amount, locale);
  // Hours with four decimals keep the minutes exact.
  return (amount / 60).toLocaleString(locale, { maximumFractionDigits: 4 });
}

const TEXTS = {
  nothing: text(
    'Choose what the chart shows.',
    'Wählen Sie, was das Diagramm zeigt.',
    'Choisissez ce que montre le graphique.',
  ),
  unnamed: text(
    'A column of this chart is missing.',
    'Diesem Diagramm fehlt eine Spalte.',
    'Il manque une colonne à ce graphique.',
  ),
  gone: text(
    'The column “{name}” is no longer part of this report.',
    'Die Spalte „{name}“ gibt es in diesem Bericht nicht mehr.',
    'La colonne « {name} » ne fait plus partie de ce rapport.',
  ),
};
