import { createContext, type RefObject, useContext, useRef, useSyncExternalStore } from 'react';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import type { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import type { ReportState } from '../model/ReportState';
import type { RowSelectionMode } from '../model/reportRecords';
import type { ReportChartSetting } from '../reportCharts/model/chartRecords';
import type { ReportApiEvents } from './ReportApiEvents';
import type { ReportApiHandlers } from './ReportApiHandlers';
import type { ReportApiInputProps, ScrollPositionKeeper } from './ReportApiProps';
import type { ReportContext } from './ReportContext';
import type { ReportResizeObserver } from './ReportResizeObserver';
import type { ShowFiltersPanel } from './ShowFiltersPanel';
import { holdsSame } from './useStable';

/** One report on the screen, as its parts know it. It stays the same for the report's whole life. */
export interface OwnedReport {
  /** For event handlers, when they run. To render from the state, use `useReport`. */
  getState: () => ReportState;
  /** Returns what ends it. */
  listen: (onChange: () => void) => () => void;
  actions: ReportApiHandlers;
  /** What the host gives now. */
  getHost: () => ReportApiInputProps;
  /** What hosts, modules and the actions of its rows know of it. */
  reportContext: ReportContext;
  events: ReportApiEvents;
  scrollPosition: ScrollPositionKeeper;
  dataTableScrollableRef: RefObject<HTMLElement | null>;
  /** The element around all of it. */
  reportsFrameworkRef: RefObject<HTMLElement | null>;
}

/** For hosts that show one chart of a report at a time, and keep themselves which. */
export interface SingleChart {
  /** What they show now, if not what the view says. */
  viewMode?: ReportDataMode;
  /** What can be chosen. */
  chartSettings: readonly { id: string; chart_title: string }[];
  selectedChartId?: string;
  onSingleChartChange: (id: string) => void;
  onShowCreateChartPanel: () => void;
  /** A copy has been made, and is to be shown. */
  onChartSettingsClone: (copy: ReportChartSetting) => void;
  /** The chart has been changed. */
  onUpdateChartTitle: (chart: ReportChartSetting) => void;
}

/** Where a report stands, and how it is shown. */
export interface ReportFrame {
  /** The text of the `ReportKey`. */
  reportKey: string;
  uniqueReportInstanceId: string;
  /** In place of the report's own title. */
  reportTitle?: string;
  isEmbeddedReport: boolean;
  isRenderMobileVersion: boolean;
  /** The rows are low. */
  isCompactView: boolean;
  onChangeReportDataDensity: (isCompact: boolean) => void;
  /** The place has room for charts. */
  isDisplayChart: boolean;
  singleChart?: SingleChart;
  isDisplaySavedViewsSwitcher: boolean;
  /** The report has a page of its own, and leads to its neighbours. */
  isDisplayViewSubViewSwitcher: boolean;
  reportRowSelectionMode: RowSelectionMode;
  /** Without one, all columns are shown. */
  visibleColumnLimit?: number;
  /** Finds who renders a cell. */
  convert: ConvertersFactory;
  filtersAppliedChecker: FiltersAppliedChecker;
  resizeObserver?: ReportResizeObserver;
  onShowFiltersPanel: ShowFiltersPanel;
  /** Reads aloud what became of a column. */
  onColumnOperationAnnounce?: (message: string) => void;
}

export const OwnedReportContext = createContext<OwnedReport | undefined>(undefined);
export const ReportFrameContext = createContext<ReportFrame | undefined>(undefined);

/** The report around a component, for event handlers. Popups stand outside of it: hand over what they need. */
export function useOwnedReport(): OwnedReport {
  const report = useContext(OwnedReportContext);
  if (!report) throw new Error('There is no report around this component.');
  return report;
}

/** How the parts of a report change it. */
export const useReportActions = () => useOwnedReport().actions;

export function useReportFrame(): ReportFrame {
  const frame = useContext(ReportFrameContext);
  if (!frame) throw new Error('There is no report around this component.');
  return frame;
}

/**
 * What the report holds now. The component renders again when that changes: for several values at once,
 * select a record of them, which counts as the same while its values are.
 */
export function useReport<Value>(select: (state: ReportState) => Value): Value {
  const { getState, listen } = useOwnedReport();
  const last = useRef<{ value: Value }>(undefined);
  return useSyncExternalStore(listen, () => {
    const value = select(getState());
    if (!last.current || !holdsSame(last.current.value, value)) last.current = { value };
    return last.current.value;
  });
}
