/*
 * Shows the days of the week and a fixed number of time inputs for a schedule that the parent
 * holds. Changing one time reports a whole new array made by with, so the old array stays
 * unaltered and the other times keep their places.
 */
import { localize } from '@tovu/i18n';
import { TimeInputControl } from '../../../components/formControls/time/TimeInputControl';
import { NUMBER_SIGN } from '../../../core/text/punctuation';
import { WeekControl } from '../emailSchedules/WeekControl';
import { labelTime } from './labelTime';
import { SCHEDULE_TIME_FIELDS } from './scheduleConstants';
import type { MyCompletedReportsSchedule } from './scheduleRecords';
import './texts';

interface MyCompletedReportsFormProps {
  schedule: MyCompletedReportsSchedule;
  onChange: (changes: Partial<MyCompletedReportsSchedule>) => void;
}

/**
 * Only the input at TIME_FIELD_REQUIRED_INDEX must be filled, and an emptied one is stored as
 * null. The array of times needs an entry for every input, since with throws on an index beyond
 * its end.
 */
const { TIME_FIELD_NUMBER, TIME_FIELD_REQUIRED_INDEX } = SCHEDULE_TIME_FIELDS;

/** Sets the days on which the view runs, and up to three times of day. */
export const MyCompletedReportsForm = ({
  schedule: { days, times },
  onChange,
}: MyCompletedReportsFormProps) => (
  <>
    <div className="c-schedule-report-popup__schedule-form-field e-required-days">
      <WeekControl
        name="days"
        label={localize('reports.days')}
        required
        value={days}
        onChange={(chosen) => onChange({ days: chosen })}
      />
    </div>
    <ul className="c-schedule-report-popup__schedule-mcr-form-time-list">
      {Array.from({ length: TIME_FIELD_NUMBER }, (_, index) => (
        <li key={index} className="c-schedule-report-popup__schedule-mcr-form-time-item">
          <TimeInputControl
            name="times"
            label={labelTime('reports.emailScheduleLabel', ` ${NUMBER_SIGN}${index + 1}`)}
            required={index === TIME_FIELD_REQUIRED_INDEX}
            value={times[index] ?? ''}
            onChange={(time) => onChange({ times: times.with(index, time || null) })}
          />
        </li>
      ))}
    </ul>
  </>
);
