/*
 * Turns the expressions that users write into report columns that can be read like the built-in
 * ones. listCustomColumns finds the custom columns in the view's settings, and
 * calculateCustomColumns parses each expression, looks up the names in it and wraps the result for
 * the type of the column. Parsing happens once per column, and the values are computed when a row
 * is read. Expressions calculate with hours, while time columns hold minutes, so times are
 * converted on the way in and back on the way out.
 */
import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import type { ReportColumnFormat } from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Language, text } from '../../data/languages';
import { refuse } from '../../refusals';
import { isForAdvancedColumns, translate } from '../engine/describeColumn';
import type { Asked, ColumnFacts, ReportColumn, ReportRun, Value } from '../engine/reportTypes';
import { showValue } from '../engine/showCell';
import { isEmpty } from '../engine/valueKinds';
import { ExpressionFault, type Kind } from './ExpressionFault';
import { parseExpression, type Term } from './parseExpression';

/** Limits for a view's custom columns. Advanced ones, which can also sort rows, have higher numbers. */
export const CUSTOM_COLUMN_LIMITS = { all: 10, advanced: 3, expressionLength: 500 };

interface CustomColumnFacts extends Omit<ColumnFacts, 'form'> {
  format: ReportColumnFormat;
  isAdvanced: boolean;
}

/** The custom columns that a view shows, also those with an invalid expression. */
export const listCustomColumns = ({
  fields = [],
  formats = [],
}: Pick<Asked, 'fields' | 'formats'>): CustomColumnFacts[] =>
  fields.flatMap((name) => {
    // Names of other columns give NaN and are dropped below, as are custom columns without a
    // stored definition.
    const number = Number(/^CustomColumn(\d+)$/.exec(name)?.[1]);
    const format = formats.find(({ field_name }) => field_name === name)?.format;
    if (Number.isNaN(number) || !format?.custom_column) return [];
    // The number in the name decides: CustomColumn9 is the last basic column and CustomColumn10
    // the first advanced one. Labels count from 1, so these read "Custom column 10" and "Custom
    // column 11".
    const isAdvanced = number >= CUSTOM_COLUMN_LIMITS.all;
    const { data_type = 'char', do_sum } = format.custom_column;
    return {
      name,
      format,
      isAdvanced,
      isOnlyShown: !isAdvanced,
      isSummed: do_sum,
      type: data_type as ServerDataType,
      label: text(
        `Custom column ${number + 1}`,
        `Eigene Spalte ${number + 1}`,
        `Colonne personnalisée ${number + 1}`,
      ),
    };
  });

/** Templates for advanced custom columns, which can also sort and filter rows. There is one per type. */
export const ADVANCED_TEMPLATES = (['char', 'double', 'zmoney', 'date', 'time(ms)'] as const).map(
  (type): ColumnFacts => ({ name: `Template_${type}`, label: '', type }),
);

/** The view's custom columns with their values. An invalid expression keeps the report from running. */
export const calculateCustomColumns = <Row>(
  columns: readonly ReportColumn<Row>[],
  asked: Asked,
  run: ReportRun,
  getRowNumber: (row: Row) => number,
): ReportColumn<Row>[] => {
  const names = nameColumns(columns, asked, run.language);
  return listCustomColumns(asked).map(({ format, isAdvanced, ...facts }) => {
    const findName = (name: string): Term<Row> | undefined => {
      // Comes before the columns, so "Today" means the date of the run even if a column has that
      // header.
      if (name === 'Today') return { kind: 'date', read: () => run.today.toString() };
      // A column's fixed name wins over a header, so renaming another column can't redirect an
      // expression that uses it.
      const column =
        columns.find((candidate) => candidate.name === name && !candidate.control) ??
        names.get(name);
      // If no column is found, only RowNum counts as basic; other names go on and return
      // undefined.
      const isOnlyBasic = column ? !isForAdvancedColumns(column) : name === 'RowNum';
      if (isAdvanced && isOnlyBasic) throw new ExpressionFault('onlyBasic', name);
      if (name === 'RowNum') return { kind: 'number', read: getRowNumber };
      return column && toTerm(column);
    };
    try {
      const expression = format.custom_column?.expression ?? '';
      // An expression that is still blank gives an empty column instead of a refusal.
      if (!expression.trim()) return { ...facts, read: () => null };
      const term = parseExpression(expression, { findName, isAdvanced, labels: [...names.keys()] });
      // Only number columns pass the currency on. In a text column, readAs has already used it to
      // format the amount.
      const getCurrency = getTermKind(facts.type) === 'number' ? term.getCurrency : undefined;
      return { ...facts, read: readAs(facts.type, term, run), ...(getCurrency && { getCurrency }) };
    } catch (error) {
      // Only faults in the expression become refusals; other errors pass through unchanged.
      if (!(error instanceof ExpressionFault)) throw error;
      const { language } = run;
      const label = format.label || Object(facts.label)[language];
      throw refuse(`${INTRODUCTION[language]} “${label}”: ${error.describe(language)}`);
    }
  });
};

/** The columns by their headers, which users can change. */
function nameColumns<Row>(
  columns: readonly ReportColumn<Row>[],
  { formats = [] }: Asked,
  language: Language,
) {
  // Gives each column up to two entries, the user's header and the original one, so expressions
  // with the old header still work after a change. A Map keeps the last entry of a key, hence the
  // reversal below.
  const named = columns.flatMap((column) => {
    if (column.control) return [];
    // The parts of a repeatable column share a name, so the index must match as well.
    const own = formats.find(
      ({ field_name, index }) => field_name === column.name && index === column.index,
    );
    const labels = [own?.format.label, translate(column.label, language)];
    return labels.flatMap((label) => (label ? [[label, column] as const] : []));
  });
  // If several columns share a name, the first one counts.
  return new Map(named.reverse());
}

const INTRODUCTION = text('Custom column', 'Eigene Spalte', 'Colonne personnalisée');

const KINDS: Partial<Record<ServerDataType, Kind>> = {
  int: 'number',
  long: 'number',
  double: 'number',
  float: 'number',
  zmoney: 'number',
  'time(ms)': 'number',
  date: 'date',
  boolean: 'flag',
};
/**
 * Types that KINDS lacks, such as "char", count as text, and so does a missing type.
 */
const getTermKind = (type?: ServerDataType) => KINDS[type ?? 'varchar'] ?? 'text';

const MINUTES = 60;

/** Prepares a column for expressions, which calculate with hours where the column contains minutes. */
function toTerm<Row>({ type, read, getCurrency }: ReportColumn<Row>): Term<Row> {
  const kind = getTermKind(type);
  if (type !== 'time(ms)') return { kind, read, getCurrency };
  return {
    kind,
    // Turns 90 minutes into 1.5 hours. Without the test, an empty cell would become 0 hours, as
    // Number(null) is 0.
    read: (row) => {
      const minutes = read(row);
      return isEmpty(minutes) ? null : Number(minutes) / MINUTES;
    },
  };
}

/** Reads an expression's result for a column. A text column takes any result, as users read it. */
function readAs<Row>(
  type: ServerDataType | undefined,
  { kind, read, getCurrency }: Term<Row>,
  { locale }: ReportRun,
): (row: Row) => Value {
  const wanted = getTermKind(type);
  if (wanted === 'text') {
    // An amount with a currency is shown as money; otherwise the kind of the result decides.
    const type = getCurrency ? 'zmoney' : SHOWN_AS[kind];
    return (row) => showValue({ type }, read(row), locale, getCurrency?.(row));
  }
  // Runs while the column is set up, so a date in a number column is refused before any row is
  // read.
  if (wanted !== kind) throw new ExpressionFault('wrongResult', '', [kind]);
  if (type !== 'time(ms)') return read;
  // Undoes the conversion of toTerm: 1.5 hours are stored as 90 minutes, and empty results stay
  // empty.
  return (row) => {
    const hours = read(row);
    return isEmpty(hours) ? null : Number(hours) * MINUTES;
  };
}

const SHOWN_AS: Record<Kind, ServerDataType> = {
  text: 'varchar',
  number: 'double',
  date: 'date',
  flag: 'boolean',
};
