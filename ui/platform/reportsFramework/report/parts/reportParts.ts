import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { isLoading, type ReportState } from '../../model/ReportState';
import { reportToggles } from '../../model/reportToggles';

/**
 * The layout directly around a report: that of a page, or a compact one for an embedded report.
 * `OuterLayoutType` says whether the report has a page of its own.
 */
export const InnerPageLayoutType = { PAGE: 'PAGE', EMBEDDED_REPORT: 'EMBEDDED_REPORT' } as const;
export type InnerPageLayoutType = keyof typeof InnerPageLayoutType;
export const OuterLayoutType = { PAGE: 'PAGE' } as const;
export type OuterLayoutType = keyof typeof OuterLayoutType;

export interface ReportPlace {
  innerPageLayoutType?: InnerPageLayoutType;
  outerLayoutType?: OuterLayoutType;
  isContentScrollingEnabled?: boolean;
  isHeaderHidden?: boolean;
  /** Whether the charts fill the whole window, without the report's header and table. */
  isChartFullScreen?: boolean;
  className?: string;
}

/** Options that determine which parts of a report are shown. */
type Place = ReportPlace &
  Pick<
    ReportApiInputProps,
    | 'isBlendedUxAware'
    | 'isDisplayChart'
    | 'isEmbeddedReport'
    | 'isRenderMobileVersion'
    | 'isSingleChartMode'
  >;

type Shown = Place &
  Pick<
    ReportState,
    'chartable' | 'isDataSpinnerHidden' | 'layoutImpl' | 'loadingState' | 'summary' | 'view_mode'
  >;

/** Determines which parts of a report are visible, such as its header, table and charts. */
export function getReportParts(props: Shown) {
  const { view_mode: viewMode, isChartFullScreen, isDisplayChart = true, isEmbeddedReport } = props;
  const hasBoth = viewMode === 'DATA_CHARTS';
  const isDataMode = !viewMode || viewMode === 'DATA' || hasBoth;
  const hasRows = !isChartFullScreen && (!isDisplayChart || isDataMode);
  const hasOwnSpinner = reportToggles.isModern() && (viewMode === 'DATA' || hasBoth);
  return {
    hasHeader: !isChartFullScreen && !props.isHeaderHidden,
    hasTable: hasRows && !props.layoutImpl,
    hasSummary: hasRows && Boolean(props.summary),
    hasResizer: hasRows && hasBoth && !props.isRenderMobileVersion,
    hasCharts:
      !isEmbeddedReport &&
      isDisplayChart &&
      Boolean(props.chartable) &&
      (viewMode === 'CHARTS' || hasBoth),
    hasSingleChart: Boolean(props.isSingleChartMode) && viewMode === 'CHARTS',
    hasSpinner: !props.isDataSpinnerHidden && !hasOwnSpinner && isLoading(props.loadingState),
  };
}

/** The classes of the element around the whole report. */
export function getReportClasses(props: Shown) {
  const { hasResizer, hasSingleChart } = getReportParts(props);
  const { innerPageLayoutType, outerLayoutType, isEmbeddedReport, isBlendedUxAware } = props;
  const isOnPage = outerLayoutType === 'PAGE';
  return [
    'reports-framework',
    !props.layoutImpl && props.isRenderMobileVersion && 'reports-overflow',
    !innerPageLayoutType && 'm-generic-report-layout',
    hasSingleChart && 'm-single-chart',
    hasResizer && 'm-table-and-charts',
    isTableWholePage(props) && 'm-table-is-page',
    isBlendedUxAware && 'blended',
    isEmbeddedReport && 'm-embedded-report',
    isEmbeddedReport && isOnPage && 'm-embedded-report-full-page',
    props.layoutImpl && 'm-custom-layout-impl',
    isEmbeddedReport && !props.isContentScrollingEnabled && 'm-relative-pos',
    props.className,
    getIndents(props),
    !reportToggles.isModern() && 'm-reports-visual-refresh-disabled',
  ];
}

/** Whether the page contains nothing below the report's header but a table that scrolls by itself. */
function isTableWholePage(props: Shown) {
  const { hasTable, hasSummary, hasCharts } = getReportParts(props);
  const isOnPage = props.innerPageLayoutType === 'PAGE' || props.outerLayoutType === 'PAGE';
  const isOnlyTable = hasTable && !hasSummary && !hasCharts && !props.isRenderMobileVersion;
  return isOnlyTable && isOnPage && !props.isEmbeddedReport;
}

function getIndents(props: Shown) {
  const { innerPageLayoutType, outerLayoutType, isEmbeddedReport } = props;
  if (isEmbeddedReport) {
    return outerLayoutType === 'PAGE' ? 'm-desktop-h-indents-none' : 'm-desktop-indents-none';
  }
  if (innerPageLayoutType === 'PAGE') return 'm-desktop-h-indents-none';
  return props.isBlendedUxAware ? 'm-desktop-indents-small' : 'm-desktop-indents-medium';
}
