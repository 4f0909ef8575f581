/*
 * Checks `convertSummaryData` with footers that hold no list, an empty list, and figures with a
 * nested group.
 */
import { expect, test } from 'vitest';
import { convertSummaryData } from './reportSummary';

test.each([undefined, null, false, ''])('a footer with %j has no summary', (turnover_summary) => {
  expect(convertSummaryData({ turnover_summary })).toBeNull();
});

// Only null or missing figures become "--", so the text "0" stays. An id is the place within its
// own list: "Joined" has 0 inside a group whose id is 1.
test('a turnover has its figures as they come, in groups or alone', () => {
  const left = { label: 'Left', count: '0', percent: '4%', avg_length: '7 years' };
  const joined = { label: 'Joined', count: null, percent: null };
  const summary = convertSummaryData({
    turnover_summary: [left, { label: 'By kind', items: [joined] }],
  });
  const item = { id: 0, label: 'Left', count: '0', percent: '4%', averageLength: '7 years' };
  const none = { id: 0, label: 'Joined', count: '--', percent: '--', averageLength: '--' };
  expect(summary).toEqual({
    type: 'TURNOVER',
    config: { items: [item, { id: 1, label: 'By kind', subItems: [none] }] },
  });
  expect(convertSummaryData({ turnover_summary: [] })?.config.items).toEqual([]);
});
