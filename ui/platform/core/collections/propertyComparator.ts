import { compareTexts } from '../text/compareTexts';

type Comparable = string | number | bigint | boolean;

/** Orders items by the getter's value: texts in the sort order of the page's language, dates by time. */
export function propertyComparator<T>(
  getValue: (item: T) => unknown,
  descending = false,
  nullsAsGreatest = false,
) {
  const order = descending ? -1 : 1;
  return (x: T, y: T) => {
    const a = reduce(getValue(x));
    const b = reduce(getValue(y));
    if (a === b) return 0;
    if (a === null || b === null) return (a === null) === nullsAsGreatest ? order : -order;
    return order * compare(a, b);
  };
}

function compare(a: Comparable | object, b: Comparable | object) {
  if (typeof a === 'string' && typeof b === 'string') return compareTexts(a, b);
  if (typeof a === 'object' || typeof b === 'object') return compareDates(a, b);
  return a > b ? 1 : -1;
}

/** `Temporal` values of one type are compared by time; all other pairs compare as texts. */
function compareDates(a: unknown, b: unknown) {
  const type = (a as object).constructor as { compare?: (a: unknown, b: unknown) => number };
  if (type === (b as object).constructor && type.compare) return type.compare(a, b);
  return compareTexts(String(a), String(b));
}

/** The value to compare by. NaN counts as null, since it is neither above nor below another value. */
function reduce(value: unknown): Comparable | object | null {
  if (value === null || value === undefined || Number.isNaN(value)) return null;
  if (typeof value !== 'object') return value as Comparable;
  if (Object.prototype.toString.call(value).startsWith('[object Temporal.')) return value;
  return reduce(value.valueOf() === value ? String(value) : value.valueOf());
}
