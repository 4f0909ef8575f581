/*
 * Turns a host's few choices into the options with which an embedded report runs. Navigation, the
 * title and the full-screen button are off whatever the host passes, and charts are displayed only
 * in single chart mode. State is saved only if the host brings a state service other than
 * `PageStateService`, which keeps the report's state apart from that of the page around it.
 */
import { PageStateService } from '../../../core/pageState/PageStateService';
import { wrapper } from '../../../core/react/wrapper';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { limitButtons, type PageHeaderButtonLists } from './pageHeaderButtons';

interface EmbeddedProps
  extends Pick<
    ReportApiInputProps,
    'dirtyCheckPluginRef' | 'externalStateService' | 'isSingleChartMode'
  > {
  isEmbeddedReportDirtyCheckEnabled?: boolean;
  /**
   * Passes through `limitButtons` if given; otherwise the report gets `undefined`.
   */
  pageHeaderButtons?: PageHeaderButtonLists;
}

/** For a report that is part of something else, such as a lookup: the page around it keeps its own state. */
export const withEmbeddedReportPresets = wrapper(
  'withEmbeddedReportPresets',
  ({
    isSingleChartMode = false,
    isEmbeddedReportDirtyCheckEnabled = false,
    dirtyCheckPluginRef,
    externalStateService,
    pageHeaderButtons,
  }: EmbeddedProps) => ({
    isNavigationApiEnabled: false,
    isBlendedUxAware: false,
    isShowReportTitle: false,
    isDisplayChart: isSingleChartMode,
    isDisplayViewSubViewSwitcher: false,
    isDisplaySavedViewsSwitcher: true,
    isShowFullScreenButton: false,
    isEnabledDirtyChecking: isEmbeddedReportDirtyCheckEnabled,
    dirtyCheckPluginRef,
    isSaveStateEnabled:
      externalStateService !== undefined && externalStateService !== PageStateService,
    isEmbeddedReport: true,
    isSecondaryButtons: true,
    isSkipInitialFiltersUponDirtyCheck: false,
    pageHeaderButtons: pageHeaderButtons && limitButtons(pageHeaderButtons),
  }),
);
