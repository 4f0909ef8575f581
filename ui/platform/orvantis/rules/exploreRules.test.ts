/*
 * Checks the rules for metrics, filters and conditions against a small set of fields: a text, a
 * number with a time format, a date and a calculated metric. Several tests compare whole lists of
 * ids with their captions, so that an id added without a text fails here.
 */
import { expect, test } from 'vitest';
import { PIVOT_AGGREGATIONS } from '../contract/aggregations';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableFieldDescription } from '../contract/TableApi';
import type { PivotFieldFilter } from '../contract/tableRecords';
import { AGGREGATION_CAPTIONS, getTotalCaption } from './aggregationCaptions';
import {
  dropFiltersOfMissingMeasures,
  getMeasureCaption,
  isRealFilter,
} from './exploreFilterUtils';
import {
  CONDITIONS_BY_DATA_TYPE,
  getConditionLabel,
  getFilterDataType,
  METRIC_CONDITIONS,
} from './filterConditions';
import { getFreeAggregations, getUsedAggregations } from './measureUtils';

const toEntry = (uniqueName: string, type: string, columnDefaultFormatType?: string) => ({
  uniqueName,
  type,
  columnDefaultFormatType,
  caption: uniqueName,
  dataColumnName: uniqueName,
});
const metaFields: PivotFieldMapping = {
  Team: toEntry('Team', 'string'),
  Hours: toEntry('Hours', 'number', 'time'),
  HiredSplit: toEntry('HiredSplit', 'date'),
};
const allMeasures: TableFieldDescription[] = [
  {
    uniqueName: 'Hours',
    name: 'Hours',
    type: 'number',
    availableAggregations: ['sum', 'average'],
    availableAggregationsCaptions: ['Sum', 'Average'],
  },
  { uniqueName: 'Metric-1', name: 'Rate', type: 'number', calculated: true, formula: '1' },
];

test('metrics are called by their aggregation', () => {
  // Both lists are sorted, so order doesn't matter, but a missing or surplus caption fails.
  expect(Object.keys(AGGREGATION_CAPTIONS).toSorted()).toEqual(
    Object.values(PIVOT_AGGREGATIONS).toSorted(),
  );
  for (const captions of Object.values(AGGREGATION_CAPTIONS)) {
    const texts = [captions.caption, captions.getTotalCaption('Pay')];
    expect(texts.join()).not.toMatch(/Lang\.|\{0\}/);
  }
  expect(getTotalCaption('Pay', 'sum')).toBe('Sum of Pay');
  expect(getTotalCaption('Pay', 'none')).toBe('Calculated');
  // Plain objects inherit a `constructor`, so this name shows that an unknown aggregation falls
  // back to the field's name.
  expect(getTotalCaption('Pay', 'constructor')).toBe('Pay');
  expect(getMeasureCaption(allMeasures, { uniqueName: 'Hours', aggregation: 'average' })).toBe(
    'Average of Hours',
  );
});

test.each<[string, PivotFieldFilter | undefined, boolean]>([
  ['members, even none', { members: [] }, true],
  ['nothing', {}, false],
  ['no filter', undefined, false],
  ['a metric', { query: { top: 10 }, measure: { uniqueName: 'Hours' } }, true],
  ['a metric without a condition', { query: {}, measure: { uniqueName: 'Hours' } }, false],
])('a filter by %s counts if it can', (_, filter, counts) => {
  // An empty `members` list counts because the list itself is truthy; its length isn't looked at.
  expect(isRealFilter(filter)).toBe(counts);
});

test('a filter goes with its metric', () => {
  const filter = { query: { top: 1 }, measure: { uniqueName: 'Hours', aggregation: 'sum' } };
  const fields = [{ uniqueName: 'Team', caption: 'Team', filter }, { uniqueName: 'Hours' }];
  const drop = (aggregation: string) =>
    dropFiltersOfMissingMeasures(fields, [{ uniqueName: 'Hours', aggregation }]);
  expect(drop('sum')).toEqual(fields);
  // The filter uses the sum, so a table with only the average lacks its metric. As it isn't marked
  // as a limit, the field is reduced to its unique name and loses its caption too.
  expect(drop('average')).toEqual([{ uniqueName: 'Team' }, { uniqueName: 'Hours' }]);
});

test('a field can be a metric once by each aggregation', () => {
  const used = getUsedAggregations([
    { uniqueName: 'Hours', aggregation: 'sum' },
    { uniqueName: 'Hours', aggregation: 'max' },
  ]);
  // Each aggregation is put in front of the earlier ones, so the last metric comes first.
  expect(used).toEqual({ Hours: ['max', 'sum'] });
  // Hours offers sum and average, and sum is taken. Rate offers none, which gives an empty list.
  expect(allMeasures.map((field) => getFreeAggregations(field, used))).toEqual([['average'], []]);
});

test('each condition that is offered has a name', () => {
  const offered = Object.values(CONDITIONS_BY_DATA_TYPE).flatMap((list) => list ?? []);
  // `is_null` is in neither list of offered conditions, so it is added by hand to have its label
  // checked.
  for (const condition of [...offered, ...METRIC_CONDITIONS, 'is_null' as const]) {
    expect(getConditionLabel(condition)).not.toContain('Lang.');
  }
  // The column's format type, time, wins over the data type, number. HiredSplit has no format
  // type, so its data type is used.
  expect(getFilterDataType('Hours', metaFields)).toBe('time');
  expect(getFilterDataType('HiredSplit.Month', metaFields)).toBe('date');
});
