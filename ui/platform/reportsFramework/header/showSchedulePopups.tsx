/*
 * Opens the popups for a report's email schedules and for its own schedule. Each exported function
 * lets `openPart` load the popup's module, then reads the report's state and hands the finished
 * element to `show`.
 */
import type { ReactElement } from 'react';
import { openPart } from '../../components/popups/openPart';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import type { OwnedReport } from '../api/useReport';

/** Opens a popup whose id contains that of the report, since a page may have several reports. */
const show = ({ getHost }: OwnedReport, name: string, componentElement: ReactElement) =>
  ViewPopupService.showPopup({
    id: `${getHost().uniqueReportInstanceId}_${name}`,
    componentElement,
  });

/**
 * The state is read once the module is there, so the popup gets the view that is current then, not
 * the one at the click.
 */
export const showManageEmailSchedules = (report: OwnedReport) =>
  openPart(
    import('../popups/emailSchedules/ManageEmailSchedulesPopupContainer'),
    ({ ManageEmailSchedulesPopupContainer }) => {
      const { settingsId, settingsName, emailSettings } = report.getState();
      show(
        report,
        'manage-email-schedules-popup',
        <ManageEmailSchedulesPopupContainer
          reportId={report.getHost().reportKey}
          settingsId={settingsId}
          viewName={settingsName}
          emailSettings={emailSettings}
          onActiveEmailConfigChange={report.actions.onActiveEmailConfigChange}
          onReadView={report.actions.onGetCurrentSettingsPersisted}
        />,
      );
    },
  );

/**
 * `readSchedule` arrives with the popup's module and turns the state into props. The callback
 * stands after the spread, so it wins over a prop of the same name.
 */
export const showScheduleReport = (report: OwnedReport) =>
  openPart(
    import('../popups/schedule/ScheduleReportPopupContainer'),
    ({ ScheduleReportPopupContainer, readSchedule }) =>
      show(
        report,
        'schedule-report-popup',
        <ScheduleReportPopupContainer
          reportId={report.getHost().reportKey}
          {...readSchedule(report.getState())}
          onSaveScheduleSettings={report.actions.onSaveScheduleSettings}
        />,
      ),
  );
