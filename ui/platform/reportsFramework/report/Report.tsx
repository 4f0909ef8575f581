import { Event, emitter } from '@tovu/runtime';
import { memo, useEffect, useRef, useState } from 'react';
import { DesktopCompactOn } from '../../components/density/Density';
import { Spinner } from '../../components/display/Spinner';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import { drawOnDemand } from '../boundComponents/drawOnDemand';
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
import { toTableProps } from './parts/toTableProps';
import { WithDataCellConverters } from './parts/WithDataCellConverters';
import { WithShowAddChartPanel } from './parts/WithShowAddChartPanel';
import { WithViewModeState } from './parts/WithViewModeState';
import { withShowGlobalFiltersPanel } from './parts/withShowGlobalFiltersPanel';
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

interface ContentProps extends ReportProps {
  onColumnOperationAnnounce: (message: string) => void;
}

/** A report as it is shown: its head, its rows, its figures and its charts, as far as its view has them. */
const DrawnReport = memo(function Report(props: ReportProps) {
  const [operation, setOperation] = useState<{ text: string }>();
  const announce = useEvent((text: string) => setOperation({ text }));
  useSkeleton(props);
  return (
    <DesktopCompactOn>
      {props.loadingState === ReportLoadingState.INITIAL ? (
        <Spinner />
      ) : (
        <ReportContent {...props} onColumnOperationAnnounce={announce} />
      )}
      <ReportScreenReaderData
        reportViewLabel={props.reportViewName}
        columnOperationMessage={operation}
      />
    </DesktopCompactOn>
  );
});

function ReportContent({ onColumnOperationAnnounce, ...props }: ContentProps) {
  const { reportsFrameworkRef, dataTableScrollableRef, layoutImpl, summary } = props;
  const gridTableTopRef = useRef<HTMLElement>(null);
  const turnPage = useEvent<Parameters<ReportApiHandlers['onPaginationChange']>, void>((page) => {
    props.onPaginationChange(page);
    if (!props.isRenderMobileVersion) dataTableScrollableRef.current?.scrollTo({ top: 0 });
  });
  const parts = getReportParts(props);
  const table = toTableProps(props);
  const Table = props.isRenderMobileVersion ? NarrowTable : GridTable;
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
          isLoadingPrevented={table.isLoadingPrevented}
          onRunReport={props.onRunReport}
          isEmbeddedReport={props.isEmbeddedReport}
          reportResizeObserver={props.resizeObserver}
        />
      )}
      {parts.hasTable && (
        <Table
          {...table}
          {...{ gridTableTopRef, onColumnOperationAnnounce }}
          onPaginationChange={turnPage}
        />
      )}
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
          isViewLocked={props.locked}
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

export const Report = withShowGlobalFiltersPanel(
  WithViewModeState(WithShowAddChartPanel(WithDataCellConverters(DrawnReport))),
);
