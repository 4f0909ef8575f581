/*
 * Wraps a nanostores atom as an `OwnedReport`. Reads, subscriptions and the actions from
 * `getActions` share that atom, so a change made by an action or through the returned `$state`
 * reaches the components that listen.
 */
import { atom } from 'nanostores';
import { INITIAL_REPORT_STATE, ReportLoadingState, type ReportState } from '../model/ReportState';
import { ReportApiEvents } from './ReportApiEvents';
import type { ReportApiHandlers } from './ReportApiHandlers';
import type { ReportApiInputProps } from './ReportApiProps';
import type { OwnedReport } from './useReport';

interface FakeReportOptions {
  /** Creates the report's actions from functions that read and set its state. */
  getActions?: (
    getState: () => ReportState,
    setState: (state: ReportState) => void,
  ) => Partial<ReportApiHandlers>;
  host?: Partial<ReportApiInputProps>;
}

/** A fake report for tests and examples: it has a state, but no service. */
export function fakeOwnedReport(
  state: Partial<ReportState>,
  { getActions, host }: FakeReportOptions = {},
) {
  // The given state is spread last, so a caller can replace `LOADED`, for example to show a report
  // that is still loading.
  const $state = atom<ReportState>({
    ...INITIAL_REPORT_STATE,
    loadingState: ReportLoadingState.LOADED,
    ...state,
  });
  const getState = () => $state.get();
  // The cast turns off type checks here: `reportContext` is empty, and `actions` holds just what
  // `getActions` returns, so calling another member throws.
  const report = {
    getState,
    getHost: () => ({ reportKey: 'T', uniqueReportInstanceId: 'T', ...host }),
    // Unlike `subscribe`, `listen` doesn't call the listener at once, just on later changes.
    listen: (onChange: () => void) => $state.listen(onChange),
    actions: getActions?.(getState, (next) => $state.set(next)) ?? {},
    reportContext: {},
    events: new ReportApiEvents(),
    reportsFrameworkRef: { current: null },
    dataTableScrollableRef: { current: null },
    scrollPosition: { scroll: () => {} },
  } as unknown as OwnedReport;
  return { $state, report };
}
