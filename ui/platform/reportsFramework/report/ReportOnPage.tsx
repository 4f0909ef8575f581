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
  /** Leads to the neighbours of the report, and back to the list of them. */
  isNavigationApiEnabled?: boolean;
}

export interface ReportOnPageProps extends PageReportProps {
  /** With its view, it names a report that is explored in place of this one. The address can do the same. */
  exploreReportKey?: string;
  exploreSettingsId?: number | string;
}

/** A report of a page that people came for: it can be explored, and lead elsewhere. */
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

/** Others on the page stay. */
function findInAddress(ownKey: string) {
  const { exploreReportKey, exploreSettingsId } = Router.getParams();
  return exploreReportKey === ownKey ? toView(exploreReportKey, exploreSettingsId) : undefined;
}

function PageReport({ isNavigationApiEnabled, ...props }: PageReportProps) {
  // A page of the older site has a title and a way back of its own.
  const isBlendedUxAware = classicHost.isInClassicHost();
  const look = { ...props, ...useNavigation(isNavigationApiEnabled), ...useChartArea() };
  return (
    <FramedReport
      {...look}
      isBlendedUxAware={isBlendedUxAware}
      isShowReportTitle={!isBlendedUxAware}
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
    // The app's own frame leads back.
    onBack: Device.hybrid ? null : leaveToList,
  };
}

type ChartArea = Required<
  Pick<
    ReportLook,
    'isChartFullScreen' | 'chartsViewMode' | 'onChartsViewModeChange' | 'setIsChartFullScreen'
  >
>;

/** How the charts of a report stand, and whether one of them fills it. */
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
