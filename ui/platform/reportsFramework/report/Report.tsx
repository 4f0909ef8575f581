/*
 * Draws a report from the state of its owner and the props of its page. Report waits for the cell
 * converters, ConvertedReport then gathers the settings that nested parts share into one frame,
 * and ReportContent reads that frame and the state to decide which parts to show. While the
 * loading state is INITIAL, a spinner stands in for the content, but the texts for screen readers
 * are rendered all the same.
 */
import { Event, emitter } from '@tovu/runtime';
import { memo, useEffect, useRef, useState } from 'react';
import { DesktopCompactOn } from '../../components/density/Density';
import { Spinner } from '../../components/display/Spinner';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import {
  type ReportFrame,
  ReportFrameContext,
  useOwnedReport,
  useReport,
  useReportFrame,
} from '../api/useReport';
import { useStable } from '../api/useStable';
import { renderOnDemand } from '../boundComponents/renderOnDemand';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { ReportHeader } from '../header/ReportHeader';
import { ReportLoadingState } from '../model/ReportState';
import { RowSelectionMode } from '../model/reportRecords';
import { SummaryContainer } from '../reportTable/summary/SummaryContainer';
import { ReportScreenReaderData } from '../widgets/ReportScreenReaderData';
import { HorizontalResizer } from './parts/HorizontalResizer';
import { LayoutImpl } from './parts/LayoutImpl';
import { getReportClasses, getReportParts } from './parts/reportParts';
import { GridTable, NarrowTable } from './parts/reportTables';
import { useCellConverters } from './parts/useCellConverters';
import { useFiltersPanel } from './parts/useFiltersPanel';
import { useRowDensity } from './parts/useRowDensity';
import { useSingleChart } from './parts/useSingleChart';
import type { ReportProps } from './ReportProps';
import './Report.css';

/**
 * The chart code is loaded through a dynamic import. A static import of the same module here would
 * put it back into the code that every report loads.
 */
const ReportChartContainer = renderOnDemand(() =>
  import('../reportCharts/ReportChartContainer').then((part) => part.ReportChartContainer),
);
const ReportSingleChartContainer = renderOnDemand(() =>
  import('../reportCharts/ReportSingleChartContainer').then(
    (part) => part.ReportSingleChartContainer,
  ),
);

/** A report with the parts that its view contains: header, table, summary and charts. */
export const Report = memo(function Report(props: ReportProps) {
  const convert = useCellConverters(props.externalDataCellConverters);
  // Nothing is rendered until the converters exist, so ConvertedReport and the parts below it can
  // rely on having them.
  return convert && <ConvertedReport {...props} convert={convert} />;
});

function ConvertedReport({ convert, ...props }: ReportProps & { convert: ConvertersFactory }) {
  // The text is wrapped in a new object for each announcement. If the same text comes twice in a
  // row, the state still changes and the message is passed on again, which a plain string would
  // not do.
  const [operation, setOperation] = useState<{ text: string }>();
  const { reportKey, uniqueReportInstanceId } = useOwnedReport().getHost();
  const name = useReport((state) => state.name);
  const isInitial = useReport(({ loadingState }) => loadingState === ReportLoadingState.INITIAL);
  // A missing isDisplayChart or isDisplaySavedViewsSwitcher counts as true, the flags wrapped in
  // Boolean count as false, and a missing selection mode means MULTI_SELECT. Several values come
  // from hooks called inside this object, so it has to be built on each render and can't move
  // behind a condition. Fields from the two spread hooks replace earlier fields of the same name.
  const frame: ReportFrame = useStable({
    reportKey,
    uniqueReportInstanceId,
    reportTitle: props.reportTitle,
    noRowsTitle: props.noRowsTitle,
    isEmbeddedReport: Boolean(props.isEmbeddedReport),
    isRenderMobileVersion: Boolean(props.isRenderMobileVersion),
    isDisplayChart: props.isDisplayChart ?? true,
    isDisplaySavedViewsSwitcher: props.isDisplaySavedViewsSwitcher ?? true,
    isDisplayViewSubViewSwitcher: Boolean(props.isDisplayViewSubViewSwitcher),
    reportRowSelectionMode: props.rowSelectionSettings?.mode ?? RowSelectionMode.MULTI_SELECT,
    singleChart: useSingleChart(props),
    convert,
    ...useRowDensity(),
    ...useFiltersPanel(),
    resizeObserver: props.resizeObserver,
    onColumnOperationAnnounce: useEvent((text) => setOperation({ text })),
  });
  // Called here because ReportContent isn't mounted during the INITIAL state, while a view in
  // CHARTS mode has to hide the placeholder even then.
  useSkeleton(props);
  return (
    <DesktopCompactOn>
      {isInitial ? (
        <Spinner />
      ) : (
        <ReportFrameContext value={frame}>
          <ReportContent {...props} />
        </ReportFrameContext>
      )}
      <ReportScreenReaderData reportViewLabel={name} columnOperationMessage={operation} />
    </DesktopCompactOn>
  );
}

function ReportContent(props: ReportProps) {
  const { reportsFrameworkRef, actions } = useOwnedReport();
  const { singleChart } = useReportFrame();
  const gridTableTopRef = useRef<HTMLElement>(null);
  // Only the fields picked here reach the choice of parts and classes below, so a new condition on
  // the state needs its field added. The view mode of a single chart wins over the stored one: if
  // the chart says CHARTS, the report is laid out as CHARTS whatever the state holds. Without a
  // single chart, or if it has no mode, the stored one applies.
  const state = useReport((newest) => ({
    chartable: newest.chartable,
    isDataSpinnerHidden: newest.isDataSpinnerHidden,
    isViewLoading: newest.isViewLoading,
    layoutImpl: newest.layoutImpl,
    loadingState: newest.loadingState,
    report_height: newest.report_height,
    summary: newest.summary,
    view_mode: singleChart?.viewMode ?? newest.view_mode,
  }));
  // The state is spread last, so it wins over a prop of the same name.
  const shown = { ...props, ...state };
  const parts = getReportParts(shown);
  // The content of aboveRows appears with or without a header: ReportHeader places it if there is
  // one, and otherwise it is rendered directly. When the view isn't loading, aria-busy is
  // undefined, which leaves the attribute out.
  return (
    <div
      ref={(element) => {
        // The element is stored in the ref that belongs to the report's owner, and
        // HorizontalResizer gets the same ref as its container. The braces keep the callback from
        // returning the element, since React treats a returned value as a cleanup function.
        reportsFrameworkRef.current = element;
      }}
      className={classNames(getReportClasses(shown))}
      aria-busy={state.isViewLoading || undefined}
    >
      {parts.hasHeader ? (
        <ReportHeader
          isShowReportTitle={props.isShowReportTitle}
          isShowFullScreenButton={props.isShowFullScreenButton}
          hasCompactLayoutContentTopIndent={props.hasCompactLayoutContentTopIndent}
          onBack={props.onBack}
          onViewChange={props.onViewChange}
          aboveRows={props.aboveRows}
          parametersAboveRows={props.parametersAboveRows}
        />
      ) : (
        props.aboveRows
      )}
      {state.layoutImpl && <LayoutImpl type={state.layoutImpl} />}
      {parts.hasTable &&
        (props.isRenderMobileVersion ? (
          <NarrowTable gridTableTopRef={gridTableTopRef} className={props.className} />
        ) : (
          <GridTable gridTableTopRef={gridTableTopRef} />
        ))}
      {parts.hasSummary && state.summary && <SummaryContainer summary={state.summary} />}
      {parts.hasResizer && (
        <HorizontalResizer
          topRef={gridTableTopRef}
          containerRef={reportsFrameworkRef}
          topPercent={state.report_height}
          onTopPercentChange={actions.onReportTableHeightPercentChange}
        />
      )}
      {parts.hasCharts && (
        <ReportChartContainer
          isRecommendedChartsEnabled
          isChartFullScreen={props.isChartFullScreen}
          setIsChartFullScreen={props.setIsChartFullScreen}
          chartsViewMode={props.chartsViewMode}
          onChartsViewModeChange={props.onChartsViewModeChange}
        />
      )}
      {parts.hasSingleChart && (
        <ReportSingleChartContainer
          {...singleChart}
          chartContainerRef={props.singleChartModeSettings?.chartContainerRef}
        />
      )}
      {parts.hasSpinner && <Spinner />}
    </div>
  );
}

/** Hides the placeholder that the page shows until the report has content. */
function useSkeleton({ isEmbeddedReport }: ReportProps) {
  // In the INITIAL state this is true only for CHARTS. Once that state is left, it is true for any
  // view mode.
  const isSeen = useReport(
    ({ loadingState, view_mode }) =>
      loadingState !== ReportLoadingState.INITIAL || view_mode === 'CHARTS',
  );
  // An embedded report leaves the placeholder alone, since it belongs to the page around it.
  const isReady = !isEmbeddedReport && isSeen;
  // The event is sent after the render in which the report becomes ready, and not again while it
  // stays ready. If readiness is lost and returns, it is sent once more.
  useEffect(() => {
    if (isReady) emitter.emit(Event.HideContentSkeletonByView);
  }, [isReady]);
}
