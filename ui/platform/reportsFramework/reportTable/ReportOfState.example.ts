/*
 * Puts a fake report and a frame of default settings into the two contexts around its children.
 * The report is made once from the first state, and each later state is written into its store, so
 * the children keep the same report throughout.
 */
import { createElement, type ReactNode, useLayoutEffect, useState } from 'react';
import { fakeOwnedReport } from '../api/fakeOwnedReport';
import { OwnedReportContext, type ReportFrame, ReportFrameContext } from '../api/useReport';
import { useStable } from '../api/useStable';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import type { ReportState } from '../model/ReportState';

type Options = NonNullable<Parameters<typeof fakeOwnedReport>[1]>;

interface ReportOfStateProps extends Pick<Options, 'getActions' | 'host'> {
  state: ReportState;
  frame?: Partial<ReportFrame>;
  children?: ReactNode;
}

/** For tests and examples: provides parts of a report with a given state, without a whole report. */
export function ReportOfState({ state, frame, children, ...options }: ReportOfStateProps) {
  // The initializer runs on the first render only, so options that change later don't reach the
  // report.
  const [{ $state, report }] = useState(() => fakeOwnedReport(state, options));
  // A layout effect brings a new state to the children before the browser paints, so the old one
  // is not seen.
  useLayoutEffect(() => $state.set(state), [$state, state]);
  return createElement(
    OwnedReportContext,
    { value: report },
    createElement(ReportFrameContext, { value: useStable({ ...SHARED, ...frame }) }, children),
  );
}

/**
 * Defaults for the whole frame. The component spreads its own frame over them, so a test names
 * only what differs.
 */
const SHARED: ReportFrame = {
  reportKey: 'T',
  uniqueReportInstanceId: 'T',
  isEmbeddedReport: false,
  isRenderMobileVersion: false,
  isCompactView: false,
  isDisplayChart: true,
  isDisplaySavedViewsSwitcher: true,
  isDisplayViewSubViewSwitcher: false,
  reportRowSelectionMode: 'MULTI_SELECT',
  convert: new convertersFactoryBuilder().get() as ConvertersFactory,
  filtersAppliedChecker: new FiltersAppliedChecker(),
  onChangeReportDataDensity: () => {},
  onShowFiltersPanel: async () => {},
};
