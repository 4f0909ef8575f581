import { localize } from '@tovu/i18n';
import { useCallback } from 'react';
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import type { ReportSchedule } from '../../../services/reports/reportViewRecords';
import { DeliveryDestinationsService } from '../export/DeliveryDestinationsService';
import { LoadingPopup } from '../LoadingPopup';
import { ScheduleReportPopup } from './ScheduleReportPopup';
import type { readSchedule } from './scheduleRecords';
import './texts';

export { readSchedule } from './scheduleRecords';

export type ScheduleReportPopupProps = EditedPopupProps &
  ReturnType<typeof readSchedule> & {
    reportId: string;
    /** The popup closes when the promise resolves. When it rejects, the popup shows the reason. */
    onSaveScheduleSettings: (schedule: ReportSchedule) => Promise<unknown>;
  };

/** Sets when a view runs by itself, and where its rows go. */
export function ScheduleReportPopupContainer(props: ScheduleReportPopupProps) {
  const { reportId, isScheduleEnabled } = props;
  const { isAvailable: hasDestinations } = props.deliveryDestinationConfig;
  const load = useCallback(async () => {
    const [isLimitExceeded, destinations, info] = await Promise.all([
      // The limit on the number of schedules doesn't apply to a schedule that is already enabled.
      !isScheduleEnabled && ScheduleReportService.getIsScheduleLimited(reportId),
      hasDestinations ? DeliveryDestinationsService.getDeliveryDestinations() : undefined,
      ScheduleReportService.getScheduleInfo(reportId),
    ]);
    return {
      isLimitExceeded,
      isNeverExpireAllowed: info.show_never_expire_option === true,
      ...DeliveryDestinationsService.transformDeliveryDestinationsToOptions(destinations?.items),
    };
  }, [reportId, isScheduleEnabled, hasDestinations]);
  const loading = useAsync(load);
  if (loading.data) return <ScheduleReportPopup {...props} {...loading.data} />;
  return (
    <LoadingPopup
      title={localize('reports.scheduleReport')}
      failureTitle={localize('reports.scheduleNotLoaded')}
      loading={loading}
      close={props.close}
    />
  );
}

/** Requests what the user may do with the background schedules of a report. */
class ScheduleReportServiceClass extends DataService {
  /** Whether the user has as many schedules as are allowed. */
  async getIsScheduleLimited(reportId: string) {
    const answer = await this.ask<{ limit_exceeded: boolean }>(reportId, 'schedule-report-limit');
    return answer.limit_exceeded;
  }

  getScheduleInfo(reportId: string) {
    return this.ask<{ show_never_expire_option?: boolean }>(reportId, 'schedule-info');
  }

  private ask<Answer>(reportId: string, question: string) {
    const path = `/ui/reports/${encodeURIComponent(reportId)}/settings/${question}`;
    return this.read<Answer>(path, undefined, undefined, EXPLAINED_IN_PLACE);
  }
}

const ScheduleReportService = new ScheduleReportServiceClass();
