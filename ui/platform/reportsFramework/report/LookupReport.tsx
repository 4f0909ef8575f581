import { PageStateService } from '../../core/pageState/PageStateService';
import { FramedReport } from './FramedReport';
import {
  type EmbeddedReportProps,
  HostedReport,
  type HostedReportProps,
} from './layers/HostedReport';
import { limitButtons } from './layers/pageHeaderButtons';
import { useViewInPage } from './layers/useViewInPage';

/** A report from which the user selects rows. It neither uses nor changes the page's address. */
export const LookupReport = (props: EmbeddedReportProps) => (
  <HostedReport {...props}>{(report) => <ReportInPart {...report} />}</HostedReport>
);

/** A report inside a page. Its state is only stored if the page provides a service of its own for that. */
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
  // Marks a report that is embedded in a page of its own, so that it can use the space of that page.
  return <div className="c-outer-layout-settings m-outer-layout-type-page">{report}</div>;
}
