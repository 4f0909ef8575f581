import { propertyComparator } from '../../core/collections/propertyComparator';

/** How records are compared: by the texts of their values, or by the values themselves. */
const TYPE = { ALPHABETICAL: 'ALPHABETICAL', BY_VALUE: 'BY_VALUE' } as const;
const DIRECTION = { ASCENDING: true, DESCENDING: false } as const;
/** Whether a sort direction is shown as an arrow or as letters. */
const INDICATOR = { ARROW: 'ARROW', AZ: 'AZ' } as const;

/** A field by which a list can be sorted. */
export class SortingOption {
  static readonly Type = TYPE;
  static readonly Direction = DIRECTION;
  static readonly Indicator = INDICATOR;

  constructor(
    readonly type: keyof typeof TYPE,
    /** The name of the field in the records by which the list is sorted. */
    readonly sortingKey: string,
    readonly title: string,
    /** The texts of the field's values, by value. */
    readonly translations: Readonly<Record<string, string>> = {},
    readonly indicator: keyof typeof INDICATOR = INDICATOR.ARROW,
  ) {}
}

export interface Sorting {
  /** The `sortingKey` of the option by which the list is sorted. */
  key: string;
  /** The sort direction, which is one of `SortingOption.Direction`. */
  direction: boolean;
}

type SortedRecord = Readonly<Record<string, unknown>>;

/** Returns a function that compares two records for `sort`. Records without a value are the smallest. */
export function sortingComparator(option: SortingOption, direction: boolean) {
  const { type, sortingKey, translations } = option;
  const read = (record: SortedRecord) => {
    const value = record[sortingKey];
    return type === TYPE.ALPHABETICAL ? translations[String(value)] : value;
  };
  return propertyComparator(read, direction === DIRECTION.DESCENDING);
}
