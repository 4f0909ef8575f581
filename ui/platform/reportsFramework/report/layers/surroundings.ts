import { createElement, type FunctionComponent, useState } from 'react';
import { ChartsViewMode } from '../../../charts/cards/ChartsViewMode';
import { FullscreenService } from '../../../core/dom/FullscreenService';
import { classicHost } from '../../../core/navigation/classicHost';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import { type AnyComponent, wrapper } from '../../../core/react/wrapper';
import { Device } from '../../../core/shell/Device';
import { isMobileLayout } from '../../../core/shell/isMobileLayout';
import { ReportNavigationService } from '../../model/navigation/ReportNavigationService';

/** The version for phones, where there is need, or where the host wants it. */
export const withMobileVersion = wrapper(
  'withMobileVersion',
  ({ isRenderMobileVersion }: { isRenderMobileVersion?: boolean }) => ({
    isRenderMobileVersion: isRenderMobileVersion || isMobileLayout(),
  }),
);

/** A page of the older site has a title and a way back of its own. */
export const withBlendedUX = wrapper('withBlendedUX', ({ onBack }: { onBack?: unknown }) => {
  const isBlendedUxAware = classicHost.isInClassicHost();
  return {
    onBack: isBlendedUxAware ? null : onBack,
    isBlendedUxAware,
    isShowReportTitle: !isBlendedUxAware,
  };
});

/** Marks a page that an older one shows in a frame. */
export const WithDotHcmFrameSettings = wrapper('WithDotHcmFrameSettings', () => {
  useEffectOnce(() => {
    const page = classicHost.isInClassicHost() ? document.getElementById('_main') : null;
    page?.classList.add('iframe-view');
    return () => page?.classList.remove('iframe-view');
  });
  return {};
});

const leaveToList = (isFullScreenApplied?: boolean) => {
  if (isFullScreenApplied) void FullscreenService.close();
  ReportNavigationService.backToList();
};

/** Leads from a report to its neighbours, and back to the list of them. */
export const withNavigationAPI = wrapper(
  'withNavigationAPI',
  ({ isFullScreenApplied }: { isFullScreenApplied?: boolean }) => {
    const onBack = useEvent(() => leaveToList(isFullScreenApplied));
    return {
      isDisplayViewSubViewSwitcher: true,
      onViewChange: ReportNavigationService.navigateToView,
      onBack: Device.hybrid ? null : onBack,
    };
  },
);

/** The same where the host wants it. */
export function withConditionalNavigation(component: AnyComponent) {
  const Plain = component as unknown as FunctionComponent<object>;
  const Navigating = withNavigationAPI(component) as unknown as FunctionComponent<object>;
  const Outer = ({ isNavigationApiEnabled, ...props }: { isNavigationApiEnabled?: boolean }) =>
    createElement(isNavigationApiEnabled ? Navigating : Plain, props);
  Outer.displayName = 'withConditionalNavigation';
  return Outer;
}

/** How the charts of a report stand, and whether one of them fills it. */
export const withChartAPI = wrapper('withChartAPI', () => {
  const [isChartFullScreen, setIsFullScreen] = useState(false);
  const [chartsViewMode, onChartsViewModeChange] = useState<ChartsViewMode>(ChartsViewMode.GRID);
  const setIsChartFullScreen = useEvent((isFull: boolean) => {
    if (isFull === isChartFullScreen) return;
    setIsFullScreen(isFull);
    if (!isFull) onChartsViewModeChange(ChartsViewMode.GRID);
  });
  return { isChartFullScreen, chartsViewMode, onChartsViewModeChange, setIsChartFullScreen };
});
