import { useState } from 'react';
import { ChartsViewMode } from '../../charts/cards/ChartsViewMode';
import { Spinner } from '../../components/display/Spinner';
import { PartFailure } from '../../components/messages/PartFailure';
import { FullscreenService } from '../../core/dom/FullscreenService';
import { classicHost } from '../../core/navigation/classicHost';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useIsFullScreen } from '../../core/react/hooks/useIsFullScreen';
import { onDemand } from '../../core/react/onDemand';
import { Router } from '../../core/router/Router';
import { Device } from '../../core/shell/Device';
import { loadPart } from '../../runtime/loaders/loadPart';
import { ReportNavigationService } from '../model/navigation/ReportNavigationService';
import { ReportKey } from '../model/ReportKey';
import { FramedReport, type FramedReportProps } from './FramedReport';
import type { ReportLook } from './ReportProps';

const InsightsExplorer = onDemand(
  async () => (await loadPart(import('../insightsExplorer/InsightsExplorer'))).InsightsExplorer,
  () => <Spinner />,
  PartFailure,
);

interface PageReportProps extends FramedReportProps {
  /** Whether the header leads to other reports of the same category, and back to their list. */
  isNavigationApiEnabled?: boolean;
}

export interface ReportOnPageProps extends PageReportProps {
  /** The report whose view `exploreSettingsId` the pivot explorer shows. The default is in the address. */
  exploreReportKey?: string;
  exploreSettingsId?: number | string;
}

/** A report on a page, or the pivot explorer if the props or the address name a view for it. */
export function ReportOnPage({ exploreReportKey, exploreSettingsId, ...props }: ReportOnPageProps) {
  const { reportId, reportURI, subId } = props;
  const [explored] = useState(
    () =>
      toView(exploreReportKey, exploreSettingsId) ??
      findInAddress(new ReportKey({ reportId, reportURI, subId }).toString()),
  );
  if (!explored) return <PageReport {...props} />;
  return (
    <InsightsExplorer
      {...explored}
      reportTitle={props.reportTitle}
      reportParameters={props.parameters}
      additionalFields={props.additionalFields}
    />
  );
}

const toView = (reportKey?: string, settingsId?: number | string) =>
  reportKey && settingsId ? { reportKey, settingsId: Number(settingsId) } : undefined;

/** The view that the address names for the pivot explorer, if it is a view of this report. */
function findInAddress(ownKey: string) {
  const { exploreReportKey, exploreSettingsId } = Router.getParams();
  return exploreReportKey === ownKey ? toView(exploreReportKey, exploreSettingsId) : undefined;
}

function PageReport({ isNavigationApiEnabled, ...props }: PageReportProps) {
  // A classic page has its own title and back button, so the report shows neither.
  const isBlendedUxAware = classicHost.isInClassicHost();
  const look = { ...props, ...useNavigation(isNavigationApiEnabled), ...useChartArea() };
  return (
    <FramedReport
      {...look}
      isBlendedUxAware={isBlendedUxAware}
      isShowReportTitle={!isBlendedUxAware && props.isShowReportTitle !== false}
      onBack={isBlendedUxAware ? null : look.onBack}
    />
  );
}

type Navigation = Pick<
  FramedReportProps,
  'isDisplayViewSubViewSwitcher' | 'onViewChange' | 'onBack'
>;

function useNavigation(isEnabled = false): Navigation {
  const isFullScreenApplied = useIsFullScreen();
  const leaveToList = useEvent(() => {
    if (isFullScreenApplied) void FullscreenService.close();
    ReportNavigationService.backToList();
  });
  if (!isEnabled) return {};
  return {
    isDisplayViewSubViewSwitcher: true,
    onViewChange: ReportNavigationService.navigateToView,
    // In the phone app, the app's own header has the back button.
    onBack: Device.hybrid ? null : leaveToList,
  };
}

type ChartArea = Required<
  Pick<
    ReportLook,
    'isChartFullScreen' | 'chartsViewMode' | 'onChartsViewModeChange' | 'setIsChartFullScreen'
  >
>;

/** The layout of a report's charts, and whether the charts fill the whole window. */
function useChartArea(): ChartArea {
  const [isChartFullScreen, setIsFullScreen] = useState(false);
  const [chartsViewMode, onChartsViewModeChange] = useState<ChartsViewMode>(ChartsViewMode.GRID);
  const setIsChartFullScreen = useEvent((isFull: boolean) => {
    if (isFull === isChartFullScreen) return;
    setIsFullScreen(isFull);
    if (!isFull) onChartsViewModeChange(ChartsViewMode.GRID);
  });
  return { isChartFullScreen, chartsViewMode, onChartsViewModeChange, setIsChartFullScreen };
}
