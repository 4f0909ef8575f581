import type { ReportActionProps } from '../../api/ReportActionProps';
import type { ReportApiProps } from '../../api/ReportApiProps';
import { isLoading, ReportLoadingState } from '../../model/ReportState';
import { type ManagedReport, showManageViewsPopup } from '../showManageViewsPopup';

type Computed =
  | ('reportId' | 'groupsCount' | 'isExecuting' | 'isLoadingPrevented' | 'onApplySelectors')
  | ('isBackgroundExportInProcess' | 'isScheduleEnabled' | 'isDeliverWithPayrollEnabled')
  | 'onShowManageViewsPopup';

type ReportParts = Omit<ReportActionProps, Computed> &
  ManagedReport &
  Pick<
    ReportApiProps,
    'reportKey' | 'loadingState' | 'schedule' | 'filters' | 'onApplyGlobalFilters'
  >;

/** What the actions read of a report. */
export const toActionProps = (props: ReportParts): ReportActionProps => ({
  ...props,
  reportId: props.reportKey,
  groupsCount: props.groups?.length ?? 0,
  isExecuting: isLoading(props.loadingState),
  isLoadingPrevented: props.loadingState === ReportLoadingState.LOADING_PREVENTED,
  isBackgroundExportInProcess: props.loadingState === ReportLoadingState.BACKGROUND_EXPORT,
  isScheduleEnabled: Boolean(props.schedule?.enabled),
  isDeliverWithPayrollEnabled: Boolean(props.deliverWithPayrollSettings?.enabled),
  onApplySelectors: (selectors) =>
    props.onApplyGlobalFilters({ selectors, filters: props.filters }),
  onShowManageViewsPopup: () => showManageViewsPopup(props),
});
