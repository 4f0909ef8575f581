import type { ReportActionProps } from '../../api/ReportActionProps';
import type { ReportApiObjects, ReportApiProps } from '../../api/ReportApiProps';
import { isLoading, ReportLoadingState } from '../../model/ReportState';

type ReportParts = Omit<ReportApiProps, keyof ReportApiObjects> &
  Pick<ReportApiObjects, 'reportContext'> & { isCompactView: boolean };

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
});
