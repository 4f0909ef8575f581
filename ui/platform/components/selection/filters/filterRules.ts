import { toDay } from '../../../core/dates/days';
import { readField } from '../selectEntries';

const FILTER_TYPE = {
  CHECKER: 'CHECKER',
  DATE: 'DATE',
  TOGGLE: 'TOGGLE',
  ADVANCE: 'ADVANCE',
} as const;
type FilterType = keyof typeof FILTER_TYPE;

/** One of the filters of a list. */
export class FilterDescriptor {
  static readonly Type = FILTER_TYPE;

  constructor(
    readonly type: FilterType = FILTER_TYPE.CHECKER,
    /** The key of the filter's value, and the field of a row that the filter checks. */
    readonly filterKey = '',
    readonly title = '',
  ) {}
}

/** A filter's option that has further settings besides its checkbox. */
export interface AdvancedOption {
  checked?: boolean;
  [field: string]: unknown;
}

export type CheckerValue = Readonly<Record<string, boolean>>;
export type AdvancedValue = Readonly<Record<string, AdvancedOption>>;
/** The first and last day that a filter allows, such as "2027-03-15". Both can be empty. */
export type DateRangeValue = readonly [from?: string, to?: string];
export type FilterValue = CheckerValue | AdvancedValue | DateRangeValue;
export type Filters = Readonly<Record<string, FilterValue | undefined>>;

export const isRange = (value: FilterValue | undefined): value is DateRangeValue =>
  Array.isArray(value);

export const isTicked = (option: boolean | AdvancedOption) =>
  typeof option === 'boolean' ? option : Boolean(option.checked);

/** The keys of the options that are selected in a filter. */
export const listTicked = (value: FilterValue | undefined) =>
  value && !isRange(value)
    ? Object.entries(value).flatMap(([key, option]) => (isTicked(option) ? [key] : []))
    : [];

/** How many filters exclude rows. */
export const countAppliedFilters = (filters: Filters) =>
  Object.values(filters).filter((value) =>
    isRange(value) ? value.some(Boolean) : listTicked(value).length > 0,
  ).length;

/** Deselects all options of a filter, or clears its dates. Filters of type `TOGGLE` stay unchanged. */
export function clearFilter(
  { type }: FilterDescriptor,
  value: FilterValue | undefined,
): FilterValue | undefined {
  if (type === FILTER_TYPE.TOGGLE || !value) return value;
  if (type === FILTER_TYPE.DATE || isRange(value)) return undefined;
  const options = Object.entries(value).map(([key, option]) => [
    key,
    typeof option === 'boolean' ? false : { ...option, checked: false },
  ]);
  return Object.fromEntries(options);
}

/** Returns a function that checks whether a row passes the filter. */
export function createFilterPredicate(
  { type, filterKey }: FilterDescriptor,
  value: FilterValue | undefined,
): (row: object) => boolean {
  if (type === FILTER_TYPE.CHECKER) {
    const keys = listTicked(value);
    return (row) => !keys.length || keys.includes(String(readField(row, filterKey)));
  }
  const [from, to] = type === FILTER_TYPE.DATE && isRange(value) ? value : [];
  if (!from || !to) return () => true;
  return (row) => {
    const day = toDay(String(readField(row, filterKey) ?? ''))?.toString();
    return day !== undefined && day >= from && day <= to;
  };
}

export type RangeEnd = 'FROM' | 'TO';

/** Sets one end of a date range. If the ends would be in the wrong order, the other one moves, too. */
export function chooseDay(
  [from = '', to = '']: DateRangeValue,
  end: RangeEnd,
  day: string,
): DateRangeValue {
  if (end === 'FROM') return [day, !to || day > to ? day : to];
  return [!from || day < from ? day : from, day];
}
