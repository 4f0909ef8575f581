import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { ReportLoadingState } from '../../model/ReportState';
import { getReportParts } from './reportParts';

afterEach(() => vi.restoreAllMocks());

const ALL = {
  isChartable: true,
  loadingState: ReportLoadingState.LOADING,
  summary: { type: 'turnover' },
} as unknown as Parameters<typeof getReportParts>[0];

test.each([
  [{ viewMode: 'DATA' }, 'Header Table Summary'],
  [{ viewMode: 'CHARTS' }, 'Header Charts Spinner'],
  [{ viewMode: 'DATA_CHARTS' }, 'Header Table Summary Resizer Charts'],
  [{ viewMode: 'DATA_CHARTS', isRenderMobileVersion: true }, 'Header Table Summary Charts'],
  [{ viewMode: 'PIVOT_CHARTS' }, 'Header Spinner'],
  [{ viewMode: 'CHARTS', isDisplayChart: false }, 'Header Table Summary Spinner'],
  [{ viewMode: 'DATA', isChartFullScreen: true }, ''],
  [{ viewMode: 'DATA', layoutImpl: 'dots' }, 'Header Summary'],
  [{ viewMode: 'DATA_CHARTS', isEmbeddedReport: true }, 'Header Table Summary Resizer'],
  [{ viewMode: 'CHARTS', isSingleChartMode: true }, 'Header Charts SingleChart Spinner'],
] as const)('with %j there are: %s', (props, expected) => {
  vi.spyOn(User, 'isToggleEnabled').mockReturnValue(true);
  const parts = Object.entries(getReportParts({ ...ALL, ...props }));
  const shown = parts.flatMap(([name, isShown]) => (isShown ? name.replace('has', '') : []));
  expect(shown.join(' ')).toBe(expected);
});
