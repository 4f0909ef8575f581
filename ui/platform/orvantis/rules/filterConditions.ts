import { localize } from '@tovu/i18n';
import { getMappedName, type PivotFieldMapping } from '../contract/fieldMapping';
import './texts';

/** The data types of filtered fields. Each type has its own conditions. */
export const FILTER_DATA_TYPES = {
  STRING: 'string',
  TIME: 'time',
  DATE: 'date',
  DATE_STRING: 'date string',
  NUMBER: 'number',
  MONEY: 'money',
  PERCENT: 'percent',
  EMPTY: 'empty',
} as const;

/** The ids of a filter's conditions. They are stored, so they must never change. */
export const CONDITIONS = {
  EQUAL: 'equal',
  NOT_EQUAL: 'not_equal',
  BEGIN: 'begin',
  NOT_BEGIN: 'not_begin',
  END: 'end',
  NOT_END: 'not_end',
  CONTAIN: 'contain',
  NOT_CONTAIN: 'not_contain',
  GREATER: 'greater',
  GREATER_EQUAL: 'greater_equal',
  AFTER: 'after',
  AFTER_EQUAL: 'after_equal',
  LESS: 'less',
  LESS_EQUAL: 'less_equal',
  BEFORE: 'before',
  BEFORE_EQUAL: 'before_equal',
  BETWEEN: 'between',
  NOT_BETWEEN: 'not_between',
  LAST: 'last',
  CURRENT: 'current',
  NEXT: 'next',
  TOP: 'top',
  BOTTOM: 'bottom',
  IS_NULL: 'is_null',
} as const;

export type PivotConditionId = (typeof CONDITIONS)[keyof typeof CONDITIONS];

const getConditionText = (key: string) => localize(`reports.pivotPopups.filter.conditions.${key}`);

/** The labels of conditions: symbols, or functions that return texts in the current language. */
const LABELS: Record<PivotConditionId, string | (() => string)> = {
  equal: '=',
  not_equal: '!=',
  begin: () => getConditionText('startsWith'),
  not_begin: () => getConditionText('notStarts'),
  end: () => getConditionText('endsWith'),
  not_end: () => getConditionText('notEnds'),
  contain: () => getConditionText('like'),
  not_contain: () => getConditionText('notLike'),
  greater: '>',
  greater_equal: '>=',
  after: '>',
  after_equal: '>=',
  less: '<',
  less_equal: '<=',
  before: '<',
  before_equal: '<=',
  between: () => getConditionText('between'),
  not_between: () => getConditionText('notBetween'),
  last: () => getConditionText('past'),
  current: () => localize('core.current'),
  next: () => getConditionText('future'),
  top: () => getConditionText('top'),
  bottom: () => getConditionText('bottom'),
  is_null: () => localize('reports.isNull'),
};

export function getConditionLabel(condition: PivotConditionId) {
  const label = LABELS[condition];
  return typeof label === 'string' ? label : label();
}

const NUMBER_CONDITIONS = [
  'equal',
  'not_equal',
  'greater',
  'greater_equal',
  'less',
  'less_equal',
  'between',
  'not_between',
] as const satisfies PivotConditionId[];

/** By data type: the conditions for filtering a field by its values. New filters have the first one. */
export const CONDITIONS_BY_DATA_TYPE: Readonly<
  Record<string, readonly PivotConditionId[] | undefined>
> = {
  string: [
    'equal',
    'not_equal',
    'begin',
    'not_begin',
    'end',
    'not_end',
    'contain',
    'not_contain',
    'greater',
    'greater_equal',
    'less',
    'less_equal',
    'between',
    'not_between',
  ],
  time: NUMBER_CONDITIONS,
  number: NUMBER_CONDITIONS,
  percent: NUMBER_CONDITIONS,
  money: NUMBER_CONDITIONS,
  date: NUMBER_CONDITIONS,
  'date string': [
    'equal',
    'not_equal',
    'after',
    'after_equal',
    'before',
    'before_equal',
    'between',
    'not_between',
    'last',
    'current',
    'next',
  ],
};

/** The conditions for filtering a field by a metric of each of its values, such as "top 10". */
export const METRIC_CONDITIONS: readonly PivotConditionId[] = [
  'top',
  'bottom',
  ...NUMBER_CONDITIONS,
];

export const hasTwoValues = (condition: string) =>
  condition === 'between' || condition === 'not_between';

/** The format type of the field's column, or else the field's data type. */
export function getFilterDataType(uniqueName: string, metaFields: PivotFieldMapping) {
  const field = metaFields[getMappedName(uniqueName)];
  return field?.columnDefaultFormatType || field?.type;
}
