import { Event, emitter } from '@tovu/runtime';
import { memo, useEffect, useRef, useState } from 'react';
import { DesktopCompactOn } from '../../components/density/Density';
import { Spinner } from '../../components/display/Spinner';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { type ReportFrame, ReportFrameContext } from '../api/useReport';
import { useStable } from '../api/useStable';
import { drawOnDemand } from '../boundComponents/drawOnDemand';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { ReportHeader } from '../header/ReportHeader';
import { pickHeaderProps } from '../header/ReportHeaderProps';
import { canLoadData, ReportLoadingState } from '../model/ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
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

const ReportChartContainer = drawOnDemand(() =>
  import('../reportCharts/ReportChartContainer').then((part) => part.ReportChartContainer),
);
const ReportSingleChartContainer = drawOnDemand(() =>
  import('../reportCharts/ReportSingleChartContainer').then(
    (part) => part.ReportSingleChartContainer,
  ),
);

/** A report as it is shown: its head, its rows, its figures and its charts, as far as its view has them. */
export const Report = memo(function Report(props: ReportProps) {
  const convert = useCellConverters(props);
  return convert && <ConvertedReport {...props} convert={convert} />;
});

function ConvertedReport({ convert, ...props }: ReportProps & { convert: ConvertersFactory }) {
  const [operation, setOperation] = useState<{ text: string }>();
  const density = useRowDensity();
  const filters = useFiltersPanel(props);
  const singleChart = useSingleChart(props);
  const frame: ReportFrame = useStable({
    reportKey: props.reportKey,
    uniqueReportInstanceId: props.uniqueReportInstanceId,
    isEmbeddedReport: Boolean(props.isEmbeddedReport),
    isRenderMobileVersion: Boolean(props.isRenderMobileVersion),
    isCompactView: density.isCompactView,
    reportRowSelectionMode: props.reportRowSelectionMode,
    visibleColumnLimit: props.visibleColumnLimit,
    convert,
    ...filters,
    resizeObserver: props.resizeObserver,
    onColumnOperationAnnounce: useEvent((text) => setOperation({ text })),
  });
  useSkeleton(props);
  return (
    <DesktopCompactOn>
      {props.loadingState === ReportLoadingState.INITIAL ? (
        <Spinner />
      ) : (
        <ReportFrameContext value={frame}>
          <ReportContent {...props} {...density} {...filters} {...singleChart} />
        </ReportFrameContext>
      )}
      <ReportScreenReaderData
        reportViewLabel={props.reportViewName}
        columnOperationMessage={operation}
      />
    </DesktopCompactOn>
  );
}

type ContentProps = ReportProps &
  ReturnType<typeof useRowDensity> &
  ReturnType<typeof useFiltersPanel> &
  ReturnType<typeof useSingleChart>;

function ReportContent(props: ContentProps) {
  const { reportsFrameworkRef, layoutImpl, summary } = props;
  const gridTableTopRef = useRef<HTMLElement>(null);
  const parts = getReportParts(props);
  const charts = {
    ...props,
    reportId: props.reportKey,
    fields: props.selectedFields,
    isReadyToLoadData: canLoadData(props.loadingState),
  };
  return (
    <div
      ref={(element) => {
        reportsFrameworkRef.current = element;
      }}
      className={classNames(getReportClasses(props))}
      aria-busy={props.isViewLoading || undefined}
    >
      {parts.hasHeader && (
        <ReportHeader
          {...pickHeaderProps(props)}
          title={props.navigationStructure?.groupLabel || props.reportTitle}
          hasData={props.data.length > 0}
          isDisplayModeSwitcher={props.isDisplayChart ?? true}
        />
      )}
      {props.aboveRows}
      {layoutImpl && (
        <LayoutImpl
          type={layoutImpl}
          data={props.customData ?? NO_DATA}
          selectors={props.selectors}
          isLoadingPrevented={props.loadingState === ReportLoadingState.LOADING_PREVENTED}
          onRunReport={props.onRunReport}
          isEmbeddedReport={props.isEmbeddedReport}
          reportResizeObserver={props.resizeObserver}
        />
      )}
      {parts.hasTable &&
        (props.isRenderMobileVersion ? (
          <NarrowTable gridTableTopRef={gridTableTopRef} className={props.className} />
        ) : (
          <GridTable gridTableTopRef={gridTableTopRef} />
        ))}
      {parts.hasSummary && summary && <SummaryContainer summary={summary} />}
      {parts.hasResizer && (
        <HorizontalResizer
          topRef={gridTableTopRef}
          containerRef={reportsFrameworkRef}
          topPercent={props.reportTableHeightPercent}
          onTopPercentChange={props.onReportTableHeightPercentChange}
        />
      )}
      {parts.hasCharts && (
        <ReportChartContainer
          {...charts}
          // What is shown of a deleted view has the charts of the report's own one.
          isViewLocked={props.locked || props.isViewDeleted}
          canEditChart={
            props.settingsId === SYSTEM_DEFAULT_VIEW_ID || Boolean(props.currentSettingsLinks?.edit)
          }
          isRecommendedChartsEnabled
        />
      )}
      {parts.hasSingleChart && (
        <ReportSingleChartContainer
          {...charts}
          chartContainerRef={props.singleChartModeSettings?.chartContainerRef}
        />
      )}
      {parts.hasSpinner && <Spinner />}
    </div>
  );
}
const NO_DATA = {};

/** The page around a report holds the place of its content until there is something to see. */
function useSkeleton({ isEmbeddedReport, loadingState, viewMode }: ReportProps) {
  const isSeen = loadingState !== ReportLoadingState.INITIAL || viewMode === 'CHARTS';
  const isReady = !isEmbeddedReport && isSeen;
  useEffect(() => {
    if (isReady) emitter.emit(Event.HideContentSkeletonByView);
  }, [isReady]);
}
