import { PageStateService } from '../../core/pageState/PageStateService';
import { FramedReport } from './FramedReport';
import {
  type EmbeddedReportProps,
  HostedReport,
  type HostedReportProps,
} from './layers/HostedReport';
import { limitButtons } from './layers/pageHeaderButtons';
import { useViewInPage } from './layers/useViewInPage';

/** A report to choose from. The page around it knows nothing of it. */
export const LookupReport = (props: EmbeddedReportProps) => (
  <HostedReport {...props}>{(report) => <ReportInPart {...report} />}</HostedReport>
);

/** The page keeps its own state, so the report keeps none there. */
function ReportInPart({ isEmbeddedReportDirtyCheckEnabled, ...props }: HostedReportProps) {
  const { externalStateService, pageHeaderButtons } = props;
  const isSaveStateEnabled =
    externalStateService !== undefined && externalStateService !== PageStateService;
  const view = useViewInPage({ ...props, isSaveStateEnabled }, { isAwareOfRouter: false });
  if (!view) return null;
  const report = (
    <FramedReport
      {...props}
      {...view}
      isSaveStateEnabled={isSaveStateEnabled}
      isEmbeddedReport
      isEnabledDirtyChecking={isEmbeddedReportDirtyCheckEnabled ?? false}
      isBlendedUxAware={false}
      isDisplayChart={props.isSingleChartMode ?? false}
      isDisplaySavedViewsSwitcher
      isDisplayViewSubViewSwitcher={false}
      isShowFullScreenButton={false}
      isShowReportTitle={false}
      isSkipInitialFiltersUponDirtyCheck={false}
      isSecondaryButtons
      pageHeaderButtons={pageHeaderButtons && limitButtons(pageHeaderButtons)}
    />
  );
  if (props.outerLayoutType !== 'PAGE') return report;
  // A report that is embedded in a page of its own has the room of that page.
  return <div className="c-outer-layout-settings m-outer-layout-type-page">{report}</div>;
}
