/*
 * Shows buttons that open the schedule popups for one sample view, and separately a text area with
 * tags. Each button builds its popup element on click and hands it to `ViewPopupService`. The
 * popup for running a report on a schedule saves into component state and reads from it when
 * opened again, so a saved schedule lasts until the component unmounts. The email and payroll
 * popups get callbacks that do nothing here.
 */
import { type ReactElement, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import type { ReportSchedule } from '../../services/reports/reportViewRecords';
import { TextAreaWithTags } from '../widgets/tags/TextAreaWithTags';
import { ManageEmailSchedulesPopupContainer } from './emailSchedules/ManageEmailSchedulesPopupContainer';
import { DeliverWithPayrollPopupContainer } from './payroll/DeliverWithPayrollPopupContainer';
import {
  readSchedule,
  ScheduleReportPopupContainer,
} from './schedule/ScheduleReportPopupContainer';

/**
 * The same two formats are offered as export types of the scheduled run and as format types of the
 * emails.
 */
const FILES = [
  { type: 'PDF', display_name: 'PDF' },
  { type: 'CSV', display_name: 'CSV' },
];
/** A view that belongs to the user. */
const VIEW = { reportId: 'PEOPLE', settingsId: 104 };

const show = (componentElement: ReactElement) => ViewPopupService.showPopup({ componentElement });

export function Popups() {
  // Stays null until the first save. A popup that is already open keeps the props from its click,
  // and the next click passes the saved schedule.
  const [schedule, setSchedule] = useState<ReportSchedule | null>(null);
  const nothing = () => {};
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8 }}>
      <StyledButton
        label="Run on a schedule"
        onClick={() =>
          show(
            <ScheduleReportPopupContainer
              reportId={VIEW.reportId}
              {...readSchedule({
                schedule,
                name: 'Overtime',
                exportSettings: { exportable: true, export_types: FILES },
                isMyCompletedReportsSchedulable: true,
                isDeliveryDestinationsSchedulable: true,
              })}
              onSaveScheduleSettings={async (changed) => setSchedule(changed)}
            />,
          )
        }
      />
      <StyledButton
        label="Email on a schedule"
        onClick={() =>
          show(
            <ManageEmailSchedulesPopupContainer
              {...VIEW}
              emailSettings={{ emailable: true, format_types: FILES }}
              onActiveEmailConfigChange={nothing}
              onReadView={async () => {}}
            />,
          )
        }
      />
      <StyledButton
        label="Deliver with payroll"
        onClick={() =>
          show(
            <DeliverWithPayrollPopupContainer
              {...VIEW}
              onSetIsDeliverWithPayrollEnabled={nothing}
              onReadView={async () => {}}
            />,
          )
        }
      />
    </div>
  );
}

export function TextWithTags() {
  // The initial text takes up 14 of the 30 characters in `maxlength`, so little typing is needed
  // to reach the limit.
  const [value, setValue] = useState('Your hours of ');
  return (
    <TextAreaWithTags
      textAreaProps={{ name: 'text', label: 'Text', value, maxlength: 30, onChange: setValue }}
    />
  );
}
