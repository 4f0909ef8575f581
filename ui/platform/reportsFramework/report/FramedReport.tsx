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
  /** By this, openings are counted. */
  usageType?: string;
};

export type FramedReportProps = ReportSource & ReportLook & HostFrame;

/** A report with its owner, measured, and in the frame that its host asks for. */
export function FramedReport({ reportId, reportURI, subId, ...props }: FramedReportProps) {
  // The version for phones, where there is need, or where the host wants it.
  const isRenderMobileVersion = props.isRenderMobileVersion || isMobileLayout();
  const given = { ...props, isRenderMobileVersion };
  return (
    <ReportProvider {...given} reportId={reportId} reportURI={reportURI} subId={subId}>
      <MeasuredReport {...given} />
    </ReportProvider>
  );
}

function MeasuredReport({ usageType, ...props }: ReportProps & HostFrame) {
  const [{ setWidth, resizeObserver }] = useState(createResizeObserver);
  const report = useOwnedReport();
  const { reportContext } = report;
  useUsageLog(usageType, report.getHost().reportKey);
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
