import { atom } from 'nanostores';
import { createElement, type ReactNode, useLayoutEffect, useState } from 'react';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import type { ReportContext } from '../api/ReportContext';
import {
  type OwnedReport,
  OwnedReportContext,
  type ReportFrame,
  ReportFrameContext,
} from '../api/useReport';
import { useStable } from '../api/useStable';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import type { ReportState } from '../model/ReportState';

interface ReportOfStateProps {
  state: ReportState;
  /** Gets what reads the newest state, and what sets it at once. */
  getActions?: (
    getState: () => ReportState,
    setState: (state: ReportState) => void,
  ) => Partial<ReportApiHandlers>;
  frame?: Partial<ReportFrame>;
  children?: ReactNode;
}

/** For tests and examples: surrounds parts of a report with one that is no more than its state. */
export function ReportOfState({ state, getActions, frame, children }: ReportOfStateProps) {
  const [{ $state, report, shared }] = useState(() => createReport(state, getActions));
  useLayoutEffect(() => $state.set(state), [$state, state]);
  return createElement(
    OwnedReportContext,
    { value: report },
    createElement(ReportFrameContext, { value: useStable({ ...shared, ...frame }) }, children),
  );
}

function createReport(first: ReportState, getActions?: ReportOfStateProps['getActions']) {
  const $state = atom(first);
  const getState = () => $state.get();
  const actions = getActions?.(getState, (next) => $state.set(next)) ?? {};
  const report = {
    getState,
    listen: (onChange: () => void) => $state.listen(onChange),
    actions,
    getProps: () => ({ ...getState(), ...actions }),
    reportContext: {} as ReportContext,
    dataTableScrollableRef: { current: null },
    withDataTableScrollPosition: { scroll: () => {} },
  } as unknown as OwnedReport;
  const shared: ReportFrame = {
    reportKey: 'T',
    uniqueReportInstanceId: 'T',
    isEmbeddedReport: false,
    isRenderMobileVersion: false,
    isCompactView: false,
    reportRowSelectionMode: 'MULTI_SELECT',
    convert: new convertersFactoryBuilder().get() as ConvertersFactory,
    filtersAppliedChecker: new FiltersAppliedChecker(),
  };
  return { $state, report, shared };
}
