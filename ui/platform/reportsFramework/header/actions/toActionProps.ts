/*
 * Turns the props of a report's header into the flat record that actions read: the props
 * themselves, plus flags derived from the loading state and callbacks that open popups. The flags
 * are worked out once per call, so a change of the props needs a new record.
 */
import type { ReportActionProps } from '../../api/ReportActionProps';
import { isLoading, ReportLoadingState } from '../../model/ReportState';
import type { ReportHeaderProps } from '../ReportHeaderProps';
import { showManageViewsPopup } from '../showManageViewsPopup';
import { showManageEmailSchedules, showScheduleReport } from '../showSchedulePopups';

/** What the actions read of a report, be it one without a head. */
export const toActionProps = (
  props: Omit<ReportHeaderProps, 'onShowFiltersPanel'>,
): ReportActionProps => ({
  ...props,
  reportId: props.reportKey,
  groupsCount: props.groups?.length ?? 0,
  isExecuting: isLoading(props.loadingState),
  isLoadingPrevented: props.loadingState === ReportLoadingState.LOADING_PREVENTED,
  isBackgroundExportInProcess: props.loadingState === ReportLoadingState.BACKGROUND_EXPORT,
  isScheduleEnabled: Boolean(props.schedule?.enabled),
  isDeliverWithPayrollEnabled: Boolean(props.deliverWithPayrollSettings?.enabled),
  // Sends the current filters along, so that applying new selectors doesn't lose them.
  onApplySelectors: (selectors) =>
    props.onApplyGlobalFilters({ selectors, filters: props.filters }),
  // The popups get the original props, not the record built here.
  onShowManageViewsPopup: () => showManageViewsPopup(props),
  onShowManageEmailSchedulesPopup: () => showManageEmailSchedules(props),
  onShowScheduleReportPopup: () => showScheduleReport(props),
});
