/*
 * Filters and searches report rows. Each condition becomes a test function or undefined, and
 * undefined ones are dropped, so an unfinished condition hides no rows. createTest does this for
 * single filters, for the leaves of a nested custom filter and for each searched word. It parses
 * the wanted values once, before any row is read, and refuses unknown operators or unreadable
 * values at that point.
 */
import type {
  CustomFilterNode,
  FilterEntry,
} from '../../../../ui/platform/services/reports/reportViewRecords';
import type { LocaleId } from '../../data/locales';
import { fold } from '../../lists';
import { refuse } from '../../refusals';
import type { Asked, ReportColumn, Value } from './reportTypes';
import { getKind, isEmpty, splitValues } from './valueKinds';

type Comparable = string | number;
type Test = (value: Comparable, wanted: Comparable[]) => boolean;
type RowTest<Row> = (row: Row) => boolean;

/**
 * Compares strictly, so the wanted values must have been parsed to the type of the column's
 * values.
 */
const isAnyOf: Test = (value, wanted) => wanted.includes(value);
const startsWith: Test = (value, [start = '']) => String(value).startsWith(String(start));
/** Whether a value contains all words, in any order. */
const contains: Test = (value, [words = '']) =>
  String(words)
    .split(/\s+/)
    .every((word) => String(value).includes(word));
/**
 * Both ends belong to the range, and an end that is undefined leaves it open.
 */
const isWithin: Test = (value, [from, to]) =>
  (from === undefined || value >= from) && (to === undefined || value <= to);
const not =
  (test: Test): Test =>
  (value, wanted) =>
    !test(value, wanted);
const compare =
  (test: (value: Comparable, wanted: Comparable) => boolean): Test =>
  (value, [wanted]) =>
    wanted !== undefined && test(value, wanted);

/** The filter operators that take values, the usual ones first. */
const TESTS: Record<string, Test> = {
  like: contains,
  '=': isAnyOf,
  '!=': not(isAnyOf),
  in: isAnyOf,
  'not in': not(isAnyOf),
  'not like': not(contains),
  'starts with': startsWith,
  'not starts': not(startsWith),
  between: isWithin,
  'not between': not(isWithin),
  '<': compare((value, wanted) => value < wanted),
  '>': compare((value, wanted) => value > wanted),
  '<=': compare((value, wanted) => value <= wanted),
  '>=': compare((value, wanted) => value >= wanted),
};
/** Filter operators that compare the text that users see, whatever the column's type. */
const TEXT_TESTS = new Set(['like', 'not like', 'starts with', 'not starts']);

/**
 * These operators need no values, so createTest looks here first and ignores any values sent
 * along.
 */
const FIXED_TESTS: Record<string, (value: Value) => boolean> = {
  All: () => true,
  Yes: (value) => value === true,
  // Also accepts empty values, so a missing boolean counts as No, while Yes needs exactly true.
  No: (value) => !value,
  'is null': isEmpty,
  'is not null': (value) => !isEmpty(value),
  'not null': (value) => !isEmpty(value),
};

/** Which filter operators fit a column, the usual one first. */
export function listOperators({ type = 'varchar' }: Pick<ReportColumn<never>, 'type'>) {
  if (type === 'boolean') return ['All', 'Yes', 'No'];
  if (type === 'image') return [];
  // A call without a type gives the text kind. Comparing the results by identity shows whether
  // this type is text, too.
  const isText = getKind(type) === getKind();
  const names = Object.keys(TESTS).filter((name) => isText || !TEXT_TESTS.has(name));
  return [...names, 'is null', 'is not null'];
}

/** The rows that meet all conditions. Conditions without a value or an existing column are ignored. */
export function filterRows<Row>(
  rows: readonly Row[],
  columns: readonly ReportColumn<Row>[],
  { filters, custom_filter }: Pick<Asked, 'filters' | 'custom_filter'>,
  locale: LocaleId,
) {
  const toTest = ({ field_name, index, operator, values }: FilterEntry) =>
    createTest(findColumn(columns, field_name, index), operator?.name, values, locale);
  const tests = (filters ?? []).map(toTest);
  if (custom_filter?.enabled && custom_filter.filter) {
    tests.push(createNodeTest(custom_filter.filter, columns, locale));
  }
  const counting = tests.filter((test) => test !== undefined);
  // Without any test the given array itself is returned, not a copy, so callers mustn't change the
  // result in place.
  return counting.length ? rows.filter((row) => counting.every((test) => test(row))) : rows;
}

/** The rows that contain all words, each in any column. */
export function searchRows<Row>(
  rows: readonly Row[],
  columns: readonly ReportColumn<Row>[],
  words: string,
  locale: LocaleId,
) {
  const texts = columns.filter(({ type, control }) => !control && type !== 'image');
  // Makes one list of tests per word. A row has to pass at least one test in every list, so two
  // words may be found in different columns.
  const tests = words
    .split(/\s+/)
    .filter(Boolean)
    .map((word) => texts.map((column) => createTest(column, 'like', [word], locale)));
  return tests.length
    ? rows.filter((row) => tests.every((columnTests) => columnTests.some((test) => test?.(row))))
    : rows;
}

/** Finds a column. Of columns that repeat ("Job 1", "Job 2"), `index` selects one, or else the first. */
export const findColumn = <Row>(
  columns: readonly ReportColumn<Row>[],
  name?: string,
  index?: number,
) =>
  columns.find(
    (column) =>
      column.name === name && (index === undefined || (column.index ?? index) === Number(index)),
  );

function createTest<Row>(
  column: ReportColumn<Row> | undefined,
  operator = '',
  values: readonly unknown[] = [],
  locale: LocaleId,
): RowTest<Row> | undefined {
  if (!column || !operator) return undefined;
  const { read, type } = column;
  // Object.hasOwn keeps inherited names such as "constructor" from being taken for operators.
  const fixed = Object.hasOwn(FIXED_TESTS, operator) ? FIXED_TESTS[operator] : undefined;
  if (fixed) return remember(read, fixed);
  const test = Object.hasOwn(TESTS, operator) ? TESTS[operator] : undefined;
  if (!test) throw refuse(`Nothing can be compared with "${operator}".`);
  const isText = TEXT_TESTS.has(operator) || getKind(type) === getKind();
  const isRange = operator.endsWith('between');
  const texts = values.map((value) => String(value ?? ''));
  // Whether a single text contains all values, as charts, links and some conditions send them.
  const isJoined = texts.length === 1 && (isRange || operator.endsWith('in'));
  // Only ranges, "in" and "not in" split a single text. With "=", the text stays one value, even
  // if it contains a separator.
  const typed = isJoined ? splitValues(texts[0] ?? '', { type, isRange, locale }) : texts;
  // Blank values mean that the user hasn't finished the condition, so it is ignored instead of
  // refused.
  if (typed.every((value) => value.trim() === '')) return undefined;
  const { parse } = getKind(isText ? undefined : type);
  // Accepts empty values, since a range can be open at one end.
  const wanted = typed.map((text) => (text.trim() ? parse(text, locale) : undefined));
  // A range needs both places, though one may be blank: "5" and "" is open at the top, but "5"
  // alone is refused.
  const isWhole = !isRange || typed.length === 2;
  const isReadable =
    isWhole && typed.every((text, index) => !text.trim() || wanted[index] !== undefined);
  if (!isReadable) throw refuse(`"${typed.join(', ')}" can't be compared with this column.`);
  // Text operators compare what the user sees, folded by `fold`. Other operators compare the raw
  // value, so numbers are ordered as numbers.
  const toComparable = (value: string | number | boolean) => {
    if (!isText) return value as Comparable;
    return fold(getKind(type).show(value, locale));
  };
  // Empty values never reach the test. They meet the negated operators, such as "!=" or "not in",
  // and fail the others, so "<" doesn't find empty cells.
  return remember(read, (value) =>
    isEmpty(value)
      ? operator.startsWith('not ') || operator === '!='
      : test(toComparable(value as string), wanted as Comparable[]),
  );
}

/** Tests each different value of a column only once, since a column has few of them. */
function remember<Row>(read: (row: Row) => Value, test: (value: Value) => boolean): RowTest<Row> {
  // Belongs to a single test, so answers for different operators or wanted values can't mix.
  const answers = new Map<Value, boolean>();
  return (row) => {
    const value = read(row);
    const known = answers.get(value);
    // Compares with undefined because false is a remembered answer as well.
    if (known !== undefined) return known;
    const answer = test(value);
    answers.set(value, answer);
    return answer;
  };
}

function createNodeTest<Row>(
  { type, children, name, operator, value }: CustomFilterNode,
  columns: readonly ReportColumn<Row>[],
  locale: LocaleId,
): RowTest<Row> | undefined {
  if (!children) {
    return createTest(findColumn(columns, name), operator, [value], locale);
  }
  const tests = children
    .map((child) => createNodeTest(child, columns, locale))
    .filter((test) => test !== undefined);
  // A group whose conditions are all ignored is ignored itself. Otherwise an empty OR would hide
  // every row.
  if (!tests.length) return undefined;
  if (type === 'OR') return (row) => tests.some((test) => test(row));
  // Means that none of the children is met: with two children, a row that meets just one of them
  // is already left out.
  if (type === 'NOT') return (row) => !tests.some((test) => test(row));
  // Any other type, including a missing one, requires all children.
  return (row) => tests.every((test) => test(row));
}
