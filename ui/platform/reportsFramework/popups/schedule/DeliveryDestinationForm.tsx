/*
 * Shows the fields of one delivery schedule and holds no state of its own: the values come from
 * the schedule, and a change goes to the parent as an object with just the changed field.
 * Depending on scheduleBy, the form asks either for one time of day or for an interval in hours
 * with a start and an end. The selects' choices are converted before they are passed on, so that
 * the ID of the destination, the copies and the hours are numbers and the file type is a string.
 */
import { localize } from '@tovu/i18n';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { TimeInputControl } from '../../../components/formControls/time/TimeInputControl';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import type { ReportExportSettings } from '../../../services/reports/reportViewRecords';
import { DaysProfilesSelectLookup } from '../emailSchedules/DaysProfilesSelectLookup';
import type { DeliveryDestinationGroup } from '../export/DeliveryDestinationsService';
import { NUMBER_OF_COPIES_OPTIONS } from '../export/exportConstants';
import { labelTime } from './labelTime';
import { checkFileName } from './scheduleChecks';
import {
  buildScheduleByOptions,
  INTERVAL_HOURS_OPTIONS,
  SCHEDULE_BY,
  SCHEDULE_FILE_NAME_LIMITS,
  type ScheduleBy,
} from './scheduleConstants';
import type { DeliveryDestinationSchedule } from './scheduleRecords';
import './texts';

interface DeliveryDestinationFormProps {
  /**
   * The values to show. Nothing here clears the fields that a change of scheduleBy hides, so a
   * time entered earlier appears again when the user goes to hour intervals and back, as long as
   * the parent keeps it.
   */
  schedule: DeliveryDestinationSchedule;
  /**
   * The user sees the display_name of a destination, and its id is what the schedule stores as
   * destinationId.
   */
  destinationOptions: readonly DeliveryDestinationGroup[];
  /**
   * The file formats on offer. The type of the chosen one becomes fileExtension.
   */
  exportTypes: ReportExportSettings['export_types'];
  /**
   * Receives a partial schedule, such as numCopies alone when the number of copies changes. The
   * parent must merge it into the schedule it holds, since replacing the schedule would lose the
   * other fields.
   */
  onChange: (changes: Partial<DeliveryDestinationSchedule>) => void;
}

/** Sets which file a schedule delivers, to which destination, and when. */
export function DeliveryDestinationForm({
  schedule,
  destinationOptions,
  exportTypes,
  onChange,
}: DeliveryDestinationFormProps) {
  // Decides which timing controls are rendered. HOUR_INTERVALS brings the interval, its start and
  // its end, and any other value brings the single time. All four are marked as required, so
  // rendering only those that apply keeps the user from being asked for an interval when the
  // schedule uses a time of day.
  const isByHours = schedule.scheduleBy === SCHEDULE_BY.HOUR_INTERVALS;
  return (
    <LayoutColumns layout={2} isForm noPadding>
      <TextInputControl
        name="fileName"
        label={localize('reports.fileName')}
        required
        maxlength={SCHEDULE_FILE_NAME_LIMITS.FILE_NAME_FIELD_MAX_LENGTH}
        value={schedule.fileName}
        validate={checkFileName}
        onChange={(fileName) => onChange({ fileName })}
      />
      <SelectUnifiedControl
        name="fileExtension"
        label={localize('reports.fileFormat')}
        required
        labelFieldName="display_name"
        valueFieldName="type"
        options={exportTypes}
        value={schedule.fileExtension}
        onChange={(type) => onChange({ fileExtension: String(type) })}
      />
      <SelectUnifiedControl
        name="destinationId"
        label={localize('core.deliveryDestination')}
        required
        labelFieldName="display_name"
        valueFieldName="id"
        options={destinationOptions}
        value={schedule.destinationId}
        onChange={(id) => onChange({ destinationId: Number(id) })}
      />
      <SelectUnifiedControl
        name="numCopies"
        label={localize('reports.numberOfCopies')}
        options={NUMBER_OF_COPIES_OPTIONS}
        value={schedule.numCopies}
        onChange={(count) => onChange({ numCopies: Number(count) })}
      />
      <DaysProfilesSelectLookup
        name="daysProfile"
        label={localize('reports.daysInDaysProfileLabel')}
        daysProfile={schedule.daysProfile}
        onChange={(daysProfile) => onChange({ daysProfile })}
      />
      <SelectUnifiedControl
        name="scheduleBy"
        label={localize('reports.scheduleBy')}
        options={buildScheduleByOptions()}
        value={schedule.scheduleBy}
        onChange={(kind) => onChange({ scheduleBy: kind as ScheduleBy })}
      />
      {!isByHours && (
        <TimeInputControl
          name="time"
          label={labelTime('reports.scheduleTime')}
          required
          value={schedule.time}
          onChange={(time) => onChange({ time })}
        />
      )}
      {isByHours && (
        <SelectUnifiedControl
          name="intervalHours"
          label={localize('reports.intervalHours')}
          required
          options={INTERVAL_HOURS_OPTIONS}
          value={schedule.intervalHours}
          onChange={(hours) => onChange({ intervalHours: Number(hours) })}
        />
      )}
      {isByHours && (
        <TimeInputControl
          name="intervalStartTime"
          label={labelTime('reports.intervalStartTime')}
          required
          value={schedule.intervalStartTime}
          onChange={(intervalStartTime) => onChange({ intervalStartTime })}
        />
      )}
      {isByHours && (
        <TimeInputControl
          name="intervalEndTime"
          label={labelTime('reports.intervalEndTime')}
          required
          value={schedule.intervalEndTime}
          onChange={(intervalEndTime) => onChange({ intervalEndTime })}
        />
      )}
      <CheckBox
        name="isShowHeaderFooter"
        label={localize('reports.displayHeaderFooter')}
        checked={schedule.isShowHeaderFooter}
        onChange={(isShowHeaderFooter) => onChange({ isShowHeaderFooter })}
      />
    </LayoutColumns>
  );
}
