import { expect, test } from 'vitest';
import { convertSummaryData } from './reportSummary';

test.each([undefined, null, false, ''])('a footer with %j has no summary', (turnover_summary) => {
  expect(convertSummaryData({ turnover_summary })).toBeNull();
});

test('a turnover has its figures as they come, in groups or alone', () => {
  const left = { label: 'Left', count: '0', percent: null };
  const summary = convertSummaryData({
    turnover_summary: [left, { label: 'By kind', items: [left] }],
  });
  const item = { id: 0, label: 'Left', count: '0', percent: '--', averageLength: '--' };
  expect(summary).toEqual({
    type: 'TURNOVER',
    config: { items: [item, { id: 1, label: 'By kind', subItems: [item] }] },
  });
  expect(convertSummaryData({ turnover_summary: [] })?.config.items).toEqual([]);
});
