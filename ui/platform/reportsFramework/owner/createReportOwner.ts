import { createRef } from 'react';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import type { OwnedReport } from '../api/useReport';
import { createReportContext } from './createReportContext';
import { createTableHandlers } from './createTableHandlers';
import { createViewHandlers } from './createViewHandlers';
import { DataTableScrollPosition } from './DataTableScrollPosition';
import { letHostShowOneChart } from './letHostShowOneChart';
import type { ReportDialogs } from './ReportDialogs';
import { ReportRunner } from './ReportRunner';
import { ReportStore } from './ReportStore';

/** Creates the state of one report on the screen, and the functions that change it. Renders nothing. */
export function createReportOwner(props: ReportApiInputProps, dialogs: ReportDialogs) {
  const store = new ReportStore(props);
  const runner = new ReportRunner(store, dialogs);
  const reportContext = createReportContext(store, runner);
  runner.reportContext = reportContext;
  const views = createViewHandlers(store, runner, dialogs);
  const actions = letHostShowOneChart(store, {
    ...createTableHandlers(store, runner),
    ...views.handlers,
  });
  const report: OwnedReport = {
    reportContext,
    events: runner.events,
    scrollPosition: new DataTableScrollPosition(props.isEmbeddedReport),
    dataTableScrollableRef: createRef(),
    reportsFrameworkRef: createRef(),
    actions,
    getState: () => store.state,
    getHost: () => store.props,
    listen: (onChange) => store.$state.listen(onChange),
  };

  return {
    store,
    runner,
    /** The interface of the report for the components inside it. */
    report,
    saveBeforeLeave: views.saveBeforeLeave,
    /** Takes the latest props of the page around the report. Opens another view if the page has set one. */
    update(next: ReportApiInputProps) {
      const { settingsId } = store.props;
      store.update(next);
      const isOther = next.settingsId !== settingsId && next.settingsId !== runner.createdId;
      if (isOther) runner.loadView();
    },
  };
}
export type ReportOwner = ReturnType<typeof createReportOwner>;
