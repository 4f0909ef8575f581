/*
 * Checks which parts `getReportParts` shows for a view mode and its options. Each row adds its
 * props to a chartable report that is loading and has a summary, so a missing part is due to the
 * row itself.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { ReportLoadingState } from '../../model/ReportState';
import { getReportParts } from './reportParts';

afterEach(() => vi.restoreAllMocks());

const ALL = {
  chartable: true,
  loadingState: ReportLoadingState.LOADING,
  summary: { type: 'turnover' },
} as unknown as Parameters<typeof getReportParts>[0];

test.each([
  [{ view_mode: 'DATA' }, 'Header Table Summary'],
  [{ view_mode: 'CHARTS' }, 'Header Charts Spinner'],
  [{ view_mode: 'DATA_CHARTS' }, 'Header Table Summary Resizer Charts'],
  [{ view_mode: 'DATA_CHARTS', isRenderMobileVersion: true }, 'Header Table Summary Charts'],
  [{ view_mode: 'PIVOT_CHARTS' }, 'Header Spinner'],
  [{ view_mode: 'CHARTS', isDisplayChart: false }, 'Header Table Summary Spinner'],
  [{ view_mode: 'DATA', isChartFullScreen: true }, ''],
  [{ view_mode: 'DATA', layoutImpl: 'dots' }, 'Header Summary'],
  [{ view_mode: 'DATA_CHARTS', isEmbeddedReport: true }, 'Header Table Summary Resizer'],
  [{ view_mode: 'CHARTS', isSingleChartMode: true }, 'Header Charts SingleChart Spinner'],
] as const)('with %j there are: %s', (props, expected) => {
  // `DATA` and `DATA_CHARTS` expect no `Spinner` because the modern look, with the toggles on,
  // leaves it out there.
  vi.spyOn(User, 'isToggleEnabled').mockReturnValue(true);
  const parts = Object.entries(getReportParts({ ...ALL, ...props }));
  // Names follow the order of the keys in the returned object, so reordering them there changes
  // the expected strings.
  const shown = parts.flatMap(([name, isShown]) => (isShown ? name.replace('has', '') : []));
  expect(shown.join(' ')).toBe(expected);
});
