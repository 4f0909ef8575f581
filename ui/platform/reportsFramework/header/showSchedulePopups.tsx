import type { ReactElement } from 'react';
import { openPart } from '../../components/popups/openPart';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import type { ReportApiProps } from '../api/ReportApiProps';

type Report<Name extends keyof ReportApiProps> = Pick<
  ReportApiProps,
  Name | 'uniqueReportInstanceId' | 'reportKey' | 'settingsId'
>;

/** Each report on a page has popups of its own. */
const show = (report: Report<never>, name: string, componentElement: ReactElement) =>
  ViewPopupService.showPopup({ id: `${report.uniqueReportInstanceId}_${name}`, componentElement });

export const showManageEmailSchedules = (
  report: Report<'emailSettings' | 'onActiveEmailConfigChange' | 'onGetCurrentSettingsPersisted'>,
) =>
  openPart(
    import('../popups/emailSchedules/ManageEmailSchedulesPopupContainer'),
    ({ ManageEmailSchedulesPopupContainer }) =>
      show(
        report,
        'manage-email-schedules-popup',
        <ManageEmailSchedulesPopupContainer
          reportId={report.reportKey}
          settingsId={report.settingsId}
          emailSettings={report.emailSettings}
          onActiveEmailConfigChange={report.onActiveEmailConfigChange}
          onReadView={report.onGetCurrentSettingsPersisted}
        />,
      ),
  );

export const showScheduleReport = (
  report: Report<
    | 'schedule'
    | 'reportViewName'
    | 'exportSettings'
    | 'onSaveScheduleSettings'
    | 'isMyCompletedReportsSchedulable'
    | 'isDeliveryDestinationsSchedulable'
  >,
) =>
  openPart(
    import('../popups/schedule/ScheduleReportPopupContainer'),
    ({ ScheduleReportPopupContainer, readSchedule }) =>
      show(
        report,
        'schedule-report-popup',
        <ScheduleReportPopupContainer
          reportId={report.reportKey}
          {...readSchedule(report)}
          onSaveScheduleSettings={report.onSaveScheduleSettings}
        />,
      ),
  );
