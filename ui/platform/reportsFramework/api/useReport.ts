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

/** The interface of one report for the components inside it. Stays the same until the report unmounts. */
export interface OwnedReport {
  /** Returns the report's state, for event handlers. To render from the state, use `useReport`. */
  getState: () => ReportState;
  /** Notifies a listener of changes of the report's state. Returns a function that removes it. */
  listen: (onChange: () => void) => () => void;
  actions: ReportApiHandlers;
  /** The latest props that the page around the report has passed. */
  getHost: () => ReportApiInputProps;
  /** The report's interface for the page around it, row actions, and code that other teams build. */
  reportContext: ReportContext;
  events: ReportApiEvents;
  scrollPosition: ScrollPositionKeeper;
  dataTableScrollableRef: RefObject<HTMLElement | null>;
  /** The element around the whole report. */
  reportsFrameworkRef: RefObject<HTMLElement | null>;
}

/** For pages that show one chart of a report at a time, and store which one. */
export interface SingleChart {
  /** The view mode that the page around the report shows, if it differs from that of the view. */
  viewMode?: ReportDataMode;
  /** The charts that the user can choose from. */
  chartSettings: readonly { id: string; chart_title: string }[];
  selectedChartId?: string;
  onSingleChartChange: (id: string) => void;
  onShowCreateChartPanel: () => void;
  /** Called when the user has copied a chart, to show the copy. */
  onChartSettingsClone: (copy: ReportChartSetting) => void;
  /** Called when the user has changed a chart, to update its title. */
  onUpdateChartTitle: (chart: ReportChartSetting) => void;
}

/** The settings with which a report is rendered, such as its title and whether it may show charts. */
export interface ReportFrame {
  /** Identifies the report: the text of its `ReportKey`. */
  reportKey: string;
  uniqueReportInstanceId: string;
  /** Replaces the report's own title. */
  reportTitle?: string;
  /** Replaces the general title of a table without rows. */
  noRowsTitle?: string;
  isEmbeddedReport: boolean;
  isRenderMobileVersion: boolean;
  /** Whether the table shows its rows in a smaller height, so that more of them are visible. */
  isCompactView: boolean;
  onChangeReportDataDensity: (isCompact: boolean) => void;
  isDisplayChart: boolean;
  singleChart?: SingleChart;
  isDisplaySavedViewsSwitcher: boolean;
  /** Whether the report is the main part of its page, with a switcher to neighbouring reports. */
  isDisplayViewSubViewSwitcher: boolean;
  reportRowSelectionMode: RowSelectionMode;
  /** The maximum number of visible columns. If it is missing, all columns are visible. */
  visibleColumnLimit?: number;
  /** Finds the converter that renders a cell. */
  convert: ConvertersFactory;
  filtersAppliedChecker: FiltersAppliedChecker;
  resizeObserver?: ReportResizeObserver;
  onShowFiltersPanel: ShowFiltersPanel;
  /** Announces the change of a column to screen readers. */
  onColumnOperationAnnounce?: (message: string) => void;
}

export const OwnedReportContext = createContext<OwnedReport | undefined>(undefined);
export const ReportFrameContext = createContext<ReportFrame | undefined>(undefined);

/** The report that contains the component, for event handlers. Popups get the report as a prop instead. */
export function useOwnedReport(): OwnedReport {
  const report = useContext(OwnedReportContext);
  if (!report) throw new Error('There is no report around this component.');
  return report;
}

/** The actions with which a report's parts change it. */
export const useReportActions = () => useOwnedReport().actions;

export function useReportFrame(): ReportFrame {
  const frame = useContext(ReportFrameContext);
  if (!frame) throw new Error('There is no report around this component.');
  return frame;
}

/**
 * A value from the report's latest state. The component renders again when the value changes. To select
 * several values, return an object of them: it counts as changed only if one of them has changed.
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
