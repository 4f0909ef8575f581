import { propertyComparator } from '../../core/collections/propertyComparator';

/** How records are compared: by the texts of their values, or by the values themselves. */
const TYPE = { ALPHABETICAL: 'ALPHABETICAL', BY_VALUE: 'BY_VALUE' } as const;
const DIRECTION = { ASCENDING: true, DESCENDING: false } as const;
/** How a direction is shown. */
const INDICATOR = { ARROW: 'ARROW', AZ: 'AZ' } as const;

/** What a list can be sorted by. */
export class SortingOption {
  static readonly Type = TYPE;
  static readonly Direction = DIRECTION;
  static readonly Indicator = INDICATOR;

  constructor(
    readonly type: keyof typeof TYPE,
    /** The field of the records. */
    readonly sortingKey: string,
    readonly title: string,
    /** The texts of the field's values. */
    readonly translations: Readonly<Record<string, string>> = {},
    readonly indicator: keyof typeof INDICATOR = INDICATOR.ARROW,
  ) {}
}

export interface Sorting {
  /** The chosen option's `sortingKey`. */
  key: string;
  /** One of `SortingOption.Direction`. */
  direction: boolean;
}

type SortedRecord = Readonly<Record<string, unknown>>;

/** Compares two records by an option, for `sort`; those without a value are the smallest. */
export function sortingComparator(option: SortingOption, direction: boolean) {
  const { type, sortingKey, translations } = option;
  const read = (record: SortedRecord) => {
    const value = record[sortingKey];
    return type === TYPE.ALPHABETICAL ? translations[String(value)] : value;
  };
  return propertyComparator(read, direction === DIRECTION.DESCENDING);
}
