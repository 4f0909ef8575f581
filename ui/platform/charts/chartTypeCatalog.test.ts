/*
 * Checks the order, ids and texts of the chart type catalogue against the real text tables, and
 * that a label or tooltip is looked up each time it is read.
 */
import { expect, test } from 'vitest';
import {
  ALL_CHART_TYPE_CONFIGS,
  METRIC_CHART_LABELS,
  METRIC_CHART_TYPE_CONFIGS,
} from './chartTypeCatalog';

const find = (type: string) => ALL_CHART_TYPE_CONFIGS.find(({ id }) => id === type);

test('the catalogue has the plain types first, each with its texts', () => {
  expect(ALL_CHART_TYPE_CONFIGS.map(({ id }) => id).join()).toBe(
    'HBAR,VBAR,LINE,PIE,HEATMAP,EMHLINE,MHGLINE,METRICHBAR,METRICVBAR,METRICPIE,TALENTMATRIX',
  );
  // Both sides are sorted because only the ids have to match: a metric type without a title, or a
  // title without a type, fails here.
  expect(METRIC_CHART_TYPE_CONFIGS.map(({ id }) => id).toSorted()).toEqual(
    Object.keys(METRIC_CHART_LABELS).toSorted(),
  );
  expect(find('HEATMAP')).toMatchObject({
    categoryAxisLabel: 'X-axis / Y-axis',
    metricAxisLabel: '',
  });
  expect(find('HBAR')).toMatchObject({ categoryAxisLabel: 'Y-axis', metricAxisLabel: 'X-axis' });
  const texts = ALL_CHART_TYPE_CONFIGS.flatMap(({ label, tooltip }) => [label, tooltip]);
  expect(texts.filter((text) => !text || text.startsWith('Lang.'))).toEqual([]);
});

test('a text is read in the language of that time', () => {
  const table = globalThis.__locales?.['en-US']?.charts as Record<string, string>;
  const { chart_type_pie: before } = table;
  table.chart_type_pie = 'Kreis';
  expect([find('PIE')?.label, find('PIE')?.tooltip]).toEqual(['Kreis', 'Kreis']);
  // The table is global, so the former word goes back.
  table.chart_type_pie = before ?? '';
});
