/*
 * Builds the frame shared by reports on different kinds of pages. FramedReport settles whether the
 * mobile version is shown and provides the report's state, and MeasuredReport, rendered below the
 * provider, reads that state. The measured width goes to a resize observer, which both the page
 * layout and the report inside it receive.
 */
import { useState } from 'react';
import { AutoSizer } from '../../components/display/AutoSizer';
import { isMobileLayout } from '../../core/shell/isMobileLayout';
import { useOwnedReport, useReport } from '../api/useReport';
import { hasSelectedRows } from '../model/selection/rowSelection';
import { ReportProvider, type ReportSource } from '../owner/ReportProvider';
import { createResizeObserver } from './layers/createResizeObserver';
import { InnerPageLayout, type InnerPageLayoutProps } from './layers/InnerPageLayout';
import { useUsageLog } from './layers/useUsageLog';
import type { ReportLook, ReportProps } from './ReportProps';
import { ReportWrapper } from './ReportWrapper';

type HostFrame = Pick<
  InnerPageLayoutProps,
  'pageHeaderButtons' | 'isPageHeaderVisible' | 'isSecondaryButtons' | 'externalContextData'
> & {
  /** The type under which openings of the report are logged. */
  usageType?: string;
};

export type FramedReportProps = ReportSource & ReportLook & HostFrame;

/** Provides a report's state, measures its width, and renders the layout that suits its page. */
export function FramedReport({ reportId, reportURI, subId, ...props }: FramedReportProps) {
  // The version for phones is also shown in narrow windows, or if the report's page requests it.
  const isRenderMobileVersion = props.isRenderMobileVersion || isMobileLayout();
  // The computed flag comes after the spread, so it replaces the one in the props. The provider
  // and the layout get the same object and can't disagree about the mobile version.
  const given = { ...props, isRenderMobileVersion };
  return (
    <ReportProvider {...given} reportId={reportId} reportURI={reportURI} subId={subId}>
      <MeasuredReport {...given} />
    </ReportProvider>
  );
}

/**
 * A component of its own, because its hooks read the report that ReportProvider supplies and so
 * have to run below it.
 */
function MeasuredReport({ usageType, ...props }: ReportProps & HostFrame) {
  // The function itself is passed, not its result, so React calls it only for the first render.
  // The setter and its observer stay the same pair as long as the component is mounted.
  const [{ setWidth, resizeObserver }] = useState(createResizeObserver);
  const report = useOwnedReport();
  const { reportContext } = report;
  useUsageLog(usageType, report.getHost().reportKey);
  // Used if the page passes no title or an empty one. If both are empty, the layout gets undefined
  // rather than an empty string.
  const ownTitle = useReport((state) => state.reportTitle);
  const isAnyRowSelected = useReport(hasSelectedRows);
  return (
    <>
      <AutoSizer
        isHeightDisabled
        DEPRECATED_isMakeParentRelative
        onResize={({ width }) => setWidth(width)}
      />
      <InnerPageLayout
        {...props}
        reportTitle={props.reportTitle || ownTitle || undefined}
        hasSelectedRows={isAnyRowSelected}
        reportContext={reportContext}
        resizeObserver={resizeObserver}
      >
        {(place) => <ReportWrapper {...props} {...place} resizeObserver={resizeObserver} />}
      </InnerPageLayout>
    </>
  );
}
