/*
 * Turns the columns that a report shows into columns for a pivot explorer, pairing a description
 * with a function that reads a row's value. Controls and images are dropped first. For the rest,
 * `describe` and `createReader` look up the same kind by the column's type, so the type that the
 * explorer is told has to fit the values it gets. A column with a currency is then split by the
 * currencies in the run's rows, so the rows are listed while the columns are still being built.
 */
import {
  PIVOT_AGGREGATIONS,
  type PivotAggregation,
} from '../../../../ui/platform/orvantis/contract/aggregations';
import type { PivotDataType } from '../../../../ui/platform/orvantis/contract/fieldMapping';
import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import type { ServerColumn } from '../../../../ui/platform/services/reports/reportViewRecords';
import { toMoneyName } from '../charts/chartFields';
import { describeColumn, translate } from '../engine/describeColumn';
import type { Report, ReportRun, Value } from '../engine/reportTypes';
import { type ShownColumn, showText } from '../engine/showCell';
import { isEmpty } from '../engine/valueKinds';

/** A column for the pivot explorer, which gets plain values and formats them by itself. */
interface ExplorerColumn<Row> {
  described: ServerColumn;
  read: (row: Row) => Value;
}

interface ExplorerKind {
  type: PivotDataType;
  aggregations: readonly PivotAggregation[];
}

const ALL = Object.values(PIVOT_AGGREGATIONS).filter((aggregation) => aggregation !== 'none');
const COUNTS = ['count', 'distinctcount'] as const;
const TEXT: ExplorerKind = { type: 'string', aggregations: COUNTS };
const NUMBER: ExplorerKind = { type: 'number', aggregations: ALL };

/**
 * Types that aren't listed here, and columns without a type, fall back to `TEXT`: they are read as
 * shown texts and can only be counted.
 */
const KINDS: Partial<Record<ServerDataType, ExplorerKind>> = {
  int: NUMBER,
  long: NUMBER,
  double: NUMBER,
  float: NUMBER,
  zmoney: { type: 'money', aggregations: ALL },
  date: { type: 'date string', aggregations: COUNTS },
  'time(ms)': { type: 'time', aggregations: ALL },
  timeOfDay: { type: 'time', aggregations: ['average', 'median', 'min', 'max', ...COUNTS] },
};

const MISSING_TEXT = '-';
const MINUTES = 60;

/** The columns with data. Money in several currencies can't be added up, so each currency has a column. */
export const listExplorerColumns = <Row>(
  report: Report<Row>,
  columns: readonly ShownColumn<Row>[],
  run: ReportRun,
): ExplorerColumn<Row>[] =>
  columns
    .filter(({ control, type }) => !control && type !== 'image')
    .flatMap((column) => {
      const { getCurrency } = column;
      const plain = describe(column, run);
      const read = createReader(column, run);
      if (!getCurrency) return [{ described: plain, read }];
      // Rows in USD, EUR and USD give two columns, EUR before USD. Without rows there is no
      // currency, so the column disappears.
      return [...new Set(report.listRows(run).map(getCurrency))].sort().map((currency) => ({
        described: {
          ...plain,
          name: toMoneyName(column.name, currency),
          label: `${plain.label} (${currency})`,
          format: { ...plain.format, label: `${plain.format?.label || plain.label} (${currency})` },
          pivot_type: 'PayCategoryByCurrency',
          pivot_object_id: toMoneyName(column.name, currency),
        },
        // A row in another currency reads as null, not as 0, so 50 USD is a missing value in the
        // EUR column.
        read: (row: Row) => (getCurrency(row) === currency ? read(row) : null),
      }));
    });

function describe<Row>(column: ShownColumn<Row>, run: ReportRun): ServerColumn {
  const { type, aggregations } = KINDS[column.type ?? 'varchar'] ?? TEXT;
  const members = column.listMembers?.(run.language);
  return {
    ...describeColumn(column, run.language),
    format: {
      ...column.format,
      label: column.format?.label || translate(column.label, run.language),
    },
    insight_explorer_metadata: {
      type,
      aggregations: [...aggregations],
      column_default_format_type: type,
      ...(members && { unique_sorted_values: members }),
    },
  };
}

/** Reads times as hours that aren't rounded. Values that are neither numbers nor dates become texts. */
function createReader<Row>(column: ShownColumn<Row>, { locale }: ReportRun): (row: Row) => Value {
  const { type } = KINDS[column.type ?? 'varchar'] ?? TEXT;
  // Uses the text as shown in the run's locale, with a dash where that text is empty.
  if (type === 'string') return (row) => showText(column, row, locale) || MISSING_TEXT;
  if (type !== 'time') return column.read;
  return (row) => {
    const minutes = column.read(row);
    // 90 minutes become 1.5 hours. The check for empty values comes first, since `Number(null)` is
    // 0 and a missing time would turn into zero hours.
    return isEmpty(minutes) ? null : Number(minutes) / MINUTES;
  };
}
